namespace Game;

/// <summary>
/// Waits for a task in a routine and then calls one of three callbacks on the main thread. If the routine is stopped first, none is called.
/// </summary>
public static class TaskCoroutine
{
    /// <param name="onFaulted">Receives the full text of the exception.</param>
    /// <param name="onCanceled">Receives the name of the task's status.</param>
    public static IEnumerator<Wait> Get(Task task, Action? onCompleted = null, Action<string>? onFaulted = null, Action<string>? onCanceled = null)
    {
        yield return Wait.Until(task);
        if (task.Exception is { } fault) onFaulted?.Invoke($"{fault}");
        else if (task.IsCanceled) onCanceled?.Invoke($"{task.Status}");
        else onCompleted?.Invoke();
    }

    public static IEnumerator<Wait> Get<T>(
        Task<T> task, Action<T>? onCompleted = null, Action<string>? onFaulted = null, Action<string>? onCanceled = null) =>
        Get(task, () => onCompleted?.Invoke(task.Result), onFaulted, onCanceled);
}
