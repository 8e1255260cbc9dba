namespace Game;

/// <summary>The window that reports server maintenance.</summary>
public sealed class TechnicalMaintenanceWindow() : EventWindow<TechincalMaintenanceWindowEvents>(
    (events, open) => events.OpenTechnicalMaintenanceWindow += open, (events, close) => events.CloseTechnicalMaintenanceWindow += close);
