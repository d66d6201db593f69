#pragma once
#include <optional>
#include <string_view>

#include "engine/draw/Mesh.h"

// Simple meshes, one unit wide and centred on the origin unless stated otherwise.
namespace Shapes {
MeshData Quad();        // upright, seen from -z
MeshData ScreenQuad();  // the same, from (0, 0) to (1, 1)
MeshData Ground();      // a flat square, seen from above
MeshData Sphere();
MeshData Cylinder();  // two units high

std::optional<MeshData> Find(std::string_view name);  // "quad", "screenQuad", "ground", "sphere", "cylinder"

// The triangles of a grid of `columns` x `rows` cells whose corners are stored row by row. They face up if columns run
// along x and rows along z.
MeshData::Part GridTriangles(int columns, int rows);
}  // namespace Shapes
