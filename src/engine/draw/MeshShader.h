#pragma once
#include <string_view>

#include "engine/draw/Shader.h"

inline constexpr int MeshLampCount = 3;

// Draws meshes with the colour that a material's shader gives them. An unknown name gives the plain one. Most of the
// world has no light but the sun's, and a software card works through a loop over lamps also where there are none.
Shader& MeshShader(std::string_view name, bool hasLamps = false);
// For the depths that the sun sees.
Shader& ShadowShader();
