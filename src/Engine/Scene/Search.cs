namespace Engine;

/// <summary>Finds components by type and objects by name.</summary>
public static class Search
{
    extension(SceneObject item)
    {
        /// <summary>The first component of this type on the object itself. Throws if there is none.</summary>
        public T Get<T>() where T : class =>
            item.Find<T>() ?? throw new InvalidOperationException($"'{item.Name}' has no {typeof(T).Name}");

        /// <summary>The first component of this type on the object itself, or null.</summary>
        public T? Find<T>() where T : class
        {
            foreach (var component in item.ComponentList)
                if (component is T found) return found;
            return null;
        }

        /// <summary>The first component of this type on the object itself, which is added if missing.</summary>
        internal T GetOrAdd<T>() where T : Component, new()
        {
            if (item.Find<T>() is { } there) return there;
            var made = new T();
            _ = item[made];
            return made;
        }

        /// <summary>The nearest component of this type on the object or its ancestors, or null.</summary>
        public T? FindUpwards<T>() where T : class => item.Find<T>() ?? item.Parent?.FindUpwards<T>();

        /// <summary>The first object with this name among the object and its descendants, or null.</summary>
        public SceneObject? Find(string name)
        {
            if (item.Name == name) return item;
            foreach (var child in item.ChildList)
                if (child.Find(name) is { } found) return found;
            return null;
        }

        /// <summary>All components of this type on the object and its descendants, in tree order.</summary>
        public List<T> All<T>() where T : class => item.AddTo<T>([], onlyActive: false);

        /// <summary>All components of this type on the object and its descendants, skipping inactive objects.</summary>
        public List<T> AllActive<T>() where T : class => item.AddTo<T>([], onlyActive: true);

        List<T> AddTo<T>(List<T> found, bool onlyActive) where T : class
        {
            if (onlyActive && !item.ActiveInHierarchy) return found;
            foreach (var component in item.ComponentList)
                if (component is T match) found.Add(match);
            foreach (var child in item.ChildList) child.AddTo(found, onlyActive);
            return found;
        }
    }
}
