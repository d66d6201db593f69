#pragma once
#include <imgui/imgui.h>
#include <string>

#include "engine/object/Transform.h"

// What the developers' windows are made of, beside what Dear ImGui has.
namespace DebugGui {
Vector2 ScreenSize();  // in pixels

// The two sizes of writing: for a desk, and for a handset's dense screen.
void PushFont(bool isBig);

// A row of controls, each as wide as its label. What doesn't fit goes on below.
void StartRow();
bool Button(const char* label, float height = 0);
bool Toggle(const char* label, bool& value, float height = 0);
float WidthOfButton(const char* label);  // with the gap beside it

// True when Return was pressed in it.
bool TextField(const char* label, std::string& text, const char* hint = "");
}  // namespace DebugGui
