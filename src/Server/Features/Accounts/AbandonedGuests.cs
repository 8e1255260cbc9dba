using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>
/// Removes the guest accounts that an interrupted first login leaves behind. An account is removed only if it has never been used and no
/// device holds a key for it. The server cannot see whether a key has arrived, so a key counts until its device withdraws it.
/// </summary>
public sealed class AbandonedGuests(World world) : IRules
{
    /// <summary>The guest that each open connection has registered last, and for which it may still ask for a key.</summary>
    readonly Dictionary<Session, Player> newGuests = [];

    internal void OnRegistered(Session session, Player guest)
    {
        guest.Login.IsUnused = true;
        OnDisconnected(session); // the guest before is out of reach
        newGuests[session] = guest;
        if (session.IsClosed) OnDisconnected(session);
    }

    internal void OnDisconnected(Session session)
    {
        if (newGuests.Remove(session, out var guest) && IsKeyless(guest)) world.Players.Remove(guest);
    }

    /// <summary>The caller is logged in to another account; knowing the random platform id shows that it asked for that key.</summary>
    internal void OnKeyWithdrawn(Player caller, string platformId) =>
        RemoveAll(player => player != caller && IsUnused(player) && player.Login.Keys is [var key] && key.PlatformId == platformId);

    /// <summary>Removes the guests that were saved without a key just before a crash. Called once, before the server listens.</summary>
    internal void RemoveSaved() => RemoveAll(IsKeyless);

    void RemoveAll(Func<Player, bool> isAbandoned) => world.Players.Where(isAbandoned).ToList().ForEach(world.Players.Remove);

    static bool IsKeyless(Player player) => IsUnused(player) && player.Login.Keys is [];

    static bool IsUnused(Player player) => player is { Data.Guest: true, Login.IsUnused: true };
}

/// <summary>
/// Clears <see cref="Login.IsUnused"/>, and ends the player's absence, after any successful call that neither belongs to a guest's first login
/// nor only asks for something, as the client does by itself.
/// </summary>
sealed class AccountUseFilter(World world, TimeProvider time) : IHubFilter
{
    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        var result = await next(call);
        if (call.HubMethodName is nameof(IServer.RegisterGuestAccount) or nameof(IServer.RegisterKey) or nameof(IServer.WhoAmI)
                or nameof(IServer.RegisterPushNotificationToken)
            || call.HubMethodName.StartsWith("Get", StringComparison.Ordinal)
            || call.HubMethodName.StartsWith("Is", StringComparison.Ordinal)) return result;
        lock (world.Lock)
        {
            if (((GameHub)call.Hub).Session.Player is not { } player) return result;
            player.Login.IsUnused = false;
            player.Absence = new() { Since = time.GetUtcNow() };
        }
        return result;
    }
}
