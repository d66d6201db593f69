#pragma once
#include <imgui/imgui.h>
#include <string>

// A debug window of the lobby or the game's settings, for the current scope. Sizes are in pixels, from the top left.
class DebugWindow {
 public:
  // Two windows may have the same title, but not the same id.
  DebugWindow(int id, const std::string& title, ImVec2 place, ImVec2 size, ImGuiWindowFlags more = 0) {
    ImGui::SetNextWindowPos(place);
    ImGui::SetNextWindowSize(size);
    ImGui::Begin((title + "###" + std::to_string(id)).c_str(), nullptr,
                 ImGuiWindowFlags_NoResize | ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoCollapse | more);
  }
  ~DebugWindow() { ImGui::End(); }
  DebugWindow(const DebugWindow&) = delete;
  DebugWindow& operator=(const DebugWindow&) = delete;

  static ImVec2 Screen() { return ImGui::GetIO().DisplaySize; }
};
