namespace Game;

/// <summary>The vertices of a grid cell: its corners and its centre.</summary>
public enum VertexDirection { NW, NE, SE, SW, C }

/// <summary>The triangles of a grid cell, named by the side of the cell that each one touches.</summary>
public enum TriangleDirection { N, E, S, W }

/// <summary>Where a triangle's neighbour lies.</summary>
public enum ElementDirection { W, NW, N, NE, E, SE, S, SW }
