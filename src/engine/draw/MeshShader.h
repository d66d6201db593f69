#pragma once
#include <string_view>

#include "engine/draw/Shader.h"

inline constexpr int MeshLightCount = 4;

// Draws meshes with the colour that a material's shader gives them. An unknown name gives the plain one.
Shader& MeshShader(std::string_view name);
// For the depths that the sun sees.
Shader& ShadowShader();
