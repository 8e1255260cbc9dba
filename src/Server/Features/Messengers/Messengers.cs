using System.Security.Cryptography;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Server;

/// <summary>Links accounts with outside messengers. <see cref="MessengerPage"/> stands in for the messenger's own program.</summary>
public sealed class Messengers(
    MessengerTable table, World world, BotRewards rewards, Push push, TimeProvider time, Microsoft.AspNetCore.Hosting.Server.IServer web)
    : ITimed
{
    static readonly TimeSpan PageLifetime = TimeSpan.FromSeconds(20);

    public MessengerInfo[] GetMessengers(Player player) =>
        [.. table.Select(row => new MessengerInfo { Name = row.Name, Status = FindLink(player, row.Name)?.Status ?? MessengerStatus.Empty })];

    /// <summary>Returns the address of a page that works once; empty if there is nothing to link.</summary>
    public string GenerateUrlByType(Player player, string messengerName)
    {
        if (Row(messengerName) is not { } row) return "";
        var link = FindLink(player, row.Name);
        if (link is null) player.Messengers.Add(link = new(row.Name));
        if (link.Status is MessengerStatus.Empty or MessengerStatus.AwaitReceive)
        {
            (link.Status, link.Token) = (MessengerStatus.AwaitReceive, RandomNumberGenerator.GetHexString(32, lowercase: true));
            link.CompletesAt = time.GetUtcNow() + PageLifetime;
        }
        PushStatus(player, link);
        var server = new Uri(web.Features.Get<IServerAddressesFeature>()!.Addresses.First());
        return link.Token is null ? "" : $"{new Uri(server, $"messenger/{link.Token}")}";
    }

    public bool AcceptByType(Player player, string messengerName)
    {
        if (Row(messengerName) is not { } row || FindLink(player, row.Name) is not { } link) return false;
        if (link.Status == MessengerStatus.AwaitApprove) Approve(player, link);
        else PushStatus(player, link);
        return link.Status == MessengerStatus.Approved;
    }

    public bool CancelByType(Player player, string messengerName)
    {
        if (Row(messengerName) is not { } row || FindLink(player, row.Name) is not { } link) return false;
        (link.Status, link.Token) = (MessengerStatus.Empty, null);
        PushStatus(player, link);
        return true;
    }

    void ITimed.Beat(Player player)
    {
        foreach (var link in player.Messengers)
            if (link.Token is not null && link.CompletesAt <= time.GetUtcNow()) Complete(player, link);
    }

    /// <summary>The player and the link that a page belongs to; null if its address is wrong or has been used.</summary>
    internal (Player Player, MessengerLink Link)? Find(string token)
    {
        foreach (var player in world.Players)
            if (player.Messengers.Find(link => link.Token == token) is { } link) return (player, link);
        return null;
    }

    internal void Complete(Player player, MessengerLink link)
    {
        link.Token = null;
        if (Row(link.Messenger) is { AsksForConsent: false }) Approve(player, link);
        else
        {
            link.Status = MessengerStatus.AwaitApprove;
            PushStatus(player, link);
        }
    }

    void Approve(Player player, MessengerLink link)
    {
        link.Status = MessengerStatus.Approved;
        PushStatus(player, link);
        rewards.Earn(player);
    }

    void PushStatus(Player player, MessengerLink link) => push.To(player).OnMessengerStatusChanged(link.Messenger, link.Status);

    MessengerRow? Row(string name) => table.Find(row => row.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    static MessengerLink? FindLink(Player player, string messenger) => player.Messengers.Find(link => link.Messenger == messenger);
}
