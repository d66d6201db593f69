#pragma once
#include <string_view>

#include "engine/draw/Shader.h"

inline constexpr int MeshLampCount = 3;

// Returns the mesh shader of this name, or the plain one if the name is unknown. Most of the world uses the variant
// without lamps, because a loop over them is slow on software renderers even if there are none.
Shader& MeshShader(std::string_view name, bool hasLamps = false);
// Draws the depths of the shadow map.
Shader& ShadowShader();
