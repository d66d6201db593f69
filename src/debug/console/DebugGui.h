#pragma once
#include <imgui/imgui.h>
#include <string>

#include "engine/object/Transform.h"

// Controls for the developer windows, in addition to those of Dear ImGui.
namespace DebugGui {
Vector2 ScreenSize();  // in pixels

// The small font for desktops, or the big one for dense handset screens.
void PushFont(bool isBig);

// Controls in a row that wraps when the window is too narrow.
void StartRow();
bool Button(const char* label, float height = 0);
bool Toggle(const char* label, bool& value, float height = 0);
float WidthOfButton(const char* label);  // including the gap next to it

// Returns true when the user presses Return.
bool TextField(const char* label, std::string& text, const char* hint = "");
}  // namespace DebugGui
