namespace Game;

/// <summary>Says that the server is being repaired.</summary>
public sealed class TechnicalMaintenanceWindow() : EventWindow<TechincalMaintenanceWindowEvents>(
    (events, open) => events.OpenTechnicalMaintenanceWindow += open, (events, close) => events.CloseTechnicalMaintenanceWindow += close);
