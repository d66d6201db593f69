#pragma once
#include <imgui/imgui.h>
#include <string>

#include "menu/header/HeaderCommand.h"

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

  // Debug windows lie above all screens, so a flow should only draw its own while no other screen is in front.
  static bool IsInFront(const BaseCommand* flow) {
    const HeaderCommand* header = HeaderCommand::Instance();
    return flow->IsRunning() && !(header && header->HasScreen());
  }
};
