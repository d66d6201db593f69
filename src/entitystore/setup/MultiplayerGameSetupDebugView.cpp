/*
 * Draws the setup entities as an immediate-mode window and turns clicks into trigger entities; it
 * changes no selection itself. Render goes through the groups, RenderOptionGroup compares a
 * group's options with the selected one, and a press is handed to the view model. The drawing code
 * is compiled only if the debug pass is built.
 */
#include "entitystore/setup/MultiplayerGameSetupDebugView.h"

#include "engine/ui/DebugPass.h"
#include "entitystore/DebugWindow.h"

using MultiplayerGameSetupComponents::ActionType, MultiplayerGameSetupComponents::OptionGroupType;

void MultiplayerGameSetupDebugView::Render(LobbyDataViewContext& context) {
  if constexpr (DebugPass::isBuilt) {
    const LobbyDataViewContextBlock block(context);
    const ImVec2 screen = DebugWindow::Screen();
    const DebugWindow window(0, "Multiplayer game", {0, screen.y * 0.15f}, {screen.x, screen.y * 0.85f});
    // Iterates over a copy of the query's result, because drawing a row runs further queries and
    // may create an entity.
    for (const auto& group : std::vector(MultiplayerGameSetupQuery::GetOptionGroup.Many())) {
      // Items of a locked group are still shown, but ImGui reports no press for them, so they
      // trigger nothing.
      ImGui::BeginDisabled(group.IsLocked());
      RenderOptionGroup(group.Type());
      ImGui::EndDisabled();
    }
    RenderButton("Create Game", ActionType::CreateGame);
    RenderButton("Quit", ActionType::Quit);
  }
}

// The actions don't exist until the courses have been loaded.
void MultiplayerGameSetupDebugView::RenderButton(const char* label, ActionType type) {
  if constexpr (DebugPass::isBuilt) {
    if (!ImGui::Button(label)) return;
    const auto& actions = MultiplayerGameSetupQuery::GetActionByType.Many(type);
    if (!actions.empty()) viewModel.Trigger(actions.front().lobbyEntity);
  }
}

void MultiplayerGameSetupDebugView::RenderOptionGroup(OptionGroupType type) {
  if constexpr (DebugPass::isBuilt) {
    constexpr int columns = 5;
    constexpr float labelWidth = 140;
    const std::string name = NameOf(type);
    ImGui::PushID(name.c_str());
    ImGui::AlignTextToFramePadding();
    ImGui::TextUnformatted(name.c_str());
    ImGui::SameLine(labelWidth);

    using namespace MultiplayerGameSetupQuery;
    const auto& texts = GetOrderedOptionsDisplayValueByType.Many(type);
    const auto& selected = GetSelectedOptionArchetype.Many(type);
    const auto shown = selected.empty() ? texts.end() : std::ranges::find(texts, selected.front().DisplayValue());
    // -1 means that no button is lit. With the texts Easy, Medium and Hard, and Medium selected,
    // it is 1.
    const int chosen = shown == texts.end() ? -1 : int(shown - texts.begin());
    int pressed = chosen;
    if (ImGui::BeginTable("options", columns)) {
      for (int i = 0; i < int(texts.size()); ++i) {
        ImGui::TableNextColumn();
        // The index keeps buttons with equal texts apart, and the group's name, pushed above,
        // keeps equal indexes of different groups apart.
        ImGui::PushID(i);
        if (ImGui::RadioButton(texts[std::size_t(i)].c_str(), i == chosen)) pressed = i;
        ImGui::PopID();
      }
      ImGui::EndTable();
    }
    // Pressing the lit button changes nothing and triggers nothing. The index fits this query too,
    // since both queries sort the same options by index.
    if (pressed != chosen) viewModel.Trigger(GetOrderedOptionsByType.Many(type)[std::size_t(pressed)].lobbyEntity);
    ImGui::PopID();
  }
}
