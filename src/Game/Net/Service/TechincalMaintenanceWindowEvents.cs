/*
 * Carries requests to open or close the window that reports maintenance.
 */
namespace Game;

public sealed class TechincalMaintenanceWindowEvents : IEventProvider
{
    public EVEvent? OpenTechnicalMaintenanceWindow;
    public EVEvent? CloseTechnicalMaintenanceWindow;
}
