#pragma once
#include <string_view>

#include "engine/draw/Shader.h"

// Draws everything on panels. A material's shader is the same but for the colour that a shape has before its edges.
// An unknown name is logged once and gives the plain one.
Shader& UiShader(std::string_view name = {});

inline constexpr int UiPictureCount = 8;  // that one draw call can use; the glyphs come behind them
