/*
 * Gives fields and properties one common way to be read, set and carried from one object to
 * another. Each constructor fills either plain or property, and the methods branch on which of
 * them is there. Fields go through reflection; properties go through a PropertyAccess, which calls
 * bound delegates for classes and reflection for structs. Whether a copy must go deep is settled
 * once, when the member is made, by asking Copying about its type.
 */
using System.Reflection;

namespace Engine;

/// <summary>One field or property that data sets and copies take over.</summary>
internal sealed class DataMember
{
    private readonly FieldInfo? plain;
    private readonly PropertyAccess? property;

    public DataMember(FieldInfo field)
    {
        plain = field;
        (Name, Type, IsCopiedDeep) = (field.Name, field.FieldType, Copying.HasOwnParts(field.FieldType));
    }

    /// <summary>
    /// For a property of a class both a getter and a setter must exist, as both are bound at once.
    /// </summary>
    public DataMember(PropertyInfo property)
    {
        this.property = PropertyAccess.To(property);
        (Name, Type, IsCopiedDeep) = (property.Name, property.PropertyType, Copying.HasOwnParts(property.PropertyType));
    }

    public string Name { get; }
    public Type Type { get; }
    /// <summary>A copy needs a value of its own: one that can be changed or that points at objects.</summary>
    public bool IsCopiedDeep { get; }
    public MemberInfo Info => plain ?? (MemberInfo)property!.Info;

    public object? Get(object owner) => plain is not null ? plain.GetValue(owner) : property!.Get(owner);

    /// <summary>
    /// A struct must come in boxed: the change lands in that box, and the caller has to go on using
    /// it.
    /// </summary>
    public void Set(object owner, object? value)
    {
        if (plain is not null) plain.SetValue(owner, value);
        else property!.Set(owner, value);
    }

    /// <summary>Takes a value over as it is, without looking at it.</summary>
    public void Carry(object from, object to)
    {
        if (property is not null) property.Carry(from, to);
        else plain!.SetValue(to, plain.GetValue(from));
    }

    /// <summary>Calls a property's own code, many times faster than the framework's general way.</summary>
    private abstract class PropertyAccess(PropertyInfo info)
    {
        public PropertyInfo Info => info;
        public abstract object? Get(object owner);
        public abstract void Set(object owner, object? value);
        public abstract void Carry(object from, object to);

        public static PropertyAccess To(PropertyInfo info)
        {
            // A struct's accessors take their owner by reference, which these delegates cannot
            // express, so structs get the slower way. For classes the declaring type is used, so
            // an inherited property is bound to its base class: an int property of class Box gives
            // Of<Box, int>.
            Type kind = info.DeclaringType!.IsValueType ? typeof(OfStruct) : typeof(Of<,>).MakeGenericType(info.DeclaringType, info.PropertyType);
            return (PropertyAccess)Activator.CreateInstance(kind, info)!;
        }

        private sealed class Of<TOwner, TValue>(PropertyInfo info) : PropertyAccess(info) where TOwner : class
        {
            private readonly Func<TOwner, TValue> get = info.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
            private readonly Action<TOwner, TValue> set = info.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

            public override object? Get(object owner) => get((TOwner)owner);
            /// <summary>
            /// The cast unboxes exactly: a boxed int for a float property throws, and so does null
            /// for a value type that is not nullable.
            /// </summary>
            public override void Set(object owner, object? value) => set((TOwner)owner, (TValue)value!);
            /// <summary>
            /// The value stays typed all the way, so a number or vector is carried without boxing.
            /// </summary>
            public override void Carry(object from, object to) => set((TOwner)to, get((TOwner)from));
        }

        private sealed class OfStruct(PropertyInfo info) : PropertyAccess(info)
        {
            public override object? Get(object owner) => Info.GetValue(owner);
            public override void Set(object owner, object? value) => Info.SetValue(owner, value);
            public override void Carry(object from, object to) => Set(to, Get(from));
        }
    }
}
