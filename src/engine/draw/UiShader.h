#pragma once
#include <string_view>

#include "engine/draw/Shader.h"
#include "engine/draw/UiShapes.h"

// Returns the shader for shapes of one kind. For `Other`, a material's shader gives the shape its colour; an unknown
// name is logged once and gives the plain shader. A soft clip fades shapes towards the edges of the panel's view.
enum class UiClip { Hard, Soft };
Shader& UiShader(UiKind kind, UiClip clip = UiClip::Hard, std::string_view material = {});
