#pragma once
#include <string_view>

#include "engine/draw/Shader.h"
#include "engine/draw/UiShapes.h"

// Draws shapes of one kind. Those for `Other` take the colour that a shape has before its edges from a material's
// shader; an unknown name is logged once and gives the plain one. A soft clip fades towards the edges of the panel's
// view.
enum class UiClip { Hard, Soft };
Shader& UiShader(UiKind kind, UiClip clip = UiClip::Hard, std::string_view material = {});
