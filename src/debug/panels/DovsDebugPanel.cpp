/*
 * Draws an ImGui window for tuning scroll views while the game runs. ToggleVisibility adds Draw to
 * the debug pass or removes it, and on opening has Reconnect collect the scroll views below the
 * world's root. On each pass Draw drops closed views, lets the user step through the rest and
 * edits the fields of the selected one in place.
 */
#include "debug/panels/DovsDebugPanel.h"

#include "debug/console/DebugGui.h"
#include "engine/data/Text.h"
#include "engine/object/World.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/scrolling/ScrollView.h"

void DovsDebugPanel::Created() {
  CommandHook::onCommand->Add(this, [this](const CommandHook::Words& words) {
    if (ToLower(words[0]) == "dov") ToggleVisibility();
  });
}

void DovsDebugPanel::ToggleVisibility() {
  show = !show;
  // Removing first serves both directions: it closes the window, and it keeps Draw from being
  // registered twice.
  DebugPass::OnDraw().RemoveAll(this);
  if (!show) return;
  DebugPass::OnDraw().Add(this, &DovsDebugPanel::Draw);
  Reconnect();
}
void DovsDebugPanel::Reconnect() {
  const auto found = World::Now().Root()->FindAllInChildren<ScrollView>();
  allScrollViews.assign(found.begin(), found.end());
  // The old index referred to the list just replaced.
  currentScrollViewIndex = 0;
}

void DovsDebugPanel::Draw() {
  const Vector2 screen = DebugGui::ScreenSize();
  // Applies only when the window appears, so it can be moved afterwards.
  ImGui::SetNextWindowPos({0.1F * screen.x, 0.2F * screen.y}, ImGuiCond_Appearing);
  // Equal minimum and maximum widths fix the width, while the height follows the content: on a
  // 1000 by 2000 screen, 500 wide and 600 to 2000 high.
  ImGui::SetNextWindowSizeConstraints({0.5F * screen.x, 0.3F * screen.y}, {0.5F * screen.x, screen.y});
  ImGui::SetNextWindowBgAlpha(1);
  ImGui::Begin("Dov's Debug Panel", nullptr, ImGuiWindowFlags_AlwaysAutoResize);
  // Must come before DrawChoice, which dereferences every entry.
  std::erase_if(allScrollViews, [](ScrollView* view) { return !view; });  // their screens have closed
  if (allScrollViews.empty()) {
    ImGui::TextUnformatted("No Panel(s) With ScrollView(s) Found");
  } else {
    DrawChoice();
  }
  ImGui::Dummy({0, 20});
  if (ImGui::Button("Reconnect")) Reconnect();
  ImGui::End();
}

// Shows "<", the selected name and ">". The selection wraps around.
static void Stepper(const char* caption, const char* const* names, int count, int& index) {
  // ImGui identifies buttons by label, so the caption's ID keeps the "<" and ">" of different rows
  // apart.
  ImGui::PushID(caption);
  ImGui::AlignTextToFramePadding();
  ImGui::TextUnformatted(caption);
  ImGui::SameLine(220);
  // Adding count keeps the remainder from going negative: with 3 names, index 0 goes to (0 + 3 -
  // 1) % 3 = 2. The count must not be 0.
  if (ImGui::Button("<")) index = (index + count - 1) % count;
  ImGui::SameLine();
  ImGui::TextUnformatted(names[index]);
  ImGui::SameLine(420);
  if (ImGui::Button(">")) index = (index + 1) % count;
  ImGui::PopID();
}
template <class Choice, std::size_t count>
static void Stepper(const char* caption, const char* const (&names)[count], Choice& choice) {
  // The names must follow the order of the enum's values, starting at 0, because the index is
  // converted directly.
  int index = int(choice);
  Stepper(caption, names, int(count), index);
  choice = Choice(index);
}

void DovsDebugPanel::DrawChoice() {
  const int count = int(allScrollViews.size());
  // The list may have shrunk since the last pass: index 3 with 3 views left becomes 2.
  currentScrollViewIndex = std::min(currentScrollViewIndex, count - 1);
  std::vector<const char*> names;
  // These pointers borrow the objects' own strings and are used only within this call.
  for (const auto& view : allScrollViews) names.push_back(view->gameObject->name.c_str());
  Stepper("ScrollView:", names.data(), count, currentScrollViewIndex);
  DrawSettings(*allScrollViews[std::size_t(currentScrollViewIndex)]);
}

void DovsDebugPanel::DrawSettings(ScrollView& view) {
  Stepper("Movement:", {"Horizontal", "Vertical", "Unrestricted", "Custom"}, view.movement);
  if (view.movement == ScrollView::Movement::Custom) {
    // Writes two floats starting at x, so y must directly follow it in memory.
    ImGui::InputFloat2("Custom Movement Values:", &view.customMovement.x, "%g");
  }
  Stepper("Drag Effect:", {"None", "Momentum", "MomentumAndSpring"}, view.dragEffect);
  ImGui::InputFloat("Momentum Drag Amount", &view.momentumAmount, 0, 0, "%g");
  ImGui::Checkbox("Disable Drag If Fits", &view.disableDragIfFits);
  ImGui::Checkbox("Smooth Drag Start", &view.smoothDragStart);
  ImGui::Checkbox("iOS Drag Emulation", &view.iOSDragEmulation);
}
