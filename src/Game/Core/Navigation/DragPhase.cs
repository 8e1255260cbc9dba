namespace Game;

public enum DragPhase { None, Begin, Drag, End, Drop }
