#pragma once
#include "engine/scene/Shapes.h"

namespace MeshFactory {
// Makes the mesh a square from (0, 0) to (1, 1) that faces a camera: a picture on the painted view.
inline void CreateScreenQuad(Mesh& mesh) { mesh.Change() = Shapes::ScreenQuad(); }
}  // namespace MeshFactory
