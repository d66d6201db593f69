/*
 * Draws two debug windows with ImGui and resizes UI objects found below the root of the world.
 * `Toggle` adds or removes the `Draw` handler, and the buttons in `Draw` parse the ratio text
 * before they call the setters. Labels and sprites are computed from their current size, so
 * repeated presses add up, while grids, tables and buttons get the ratio itself as their scale.
 */
#include "debug/panels/UISizePanel.h"

#include "core/logging/DebugUtils.h"
#include "debug/console/DebugGui.h"
#include "debug/console/DebugInput.h"
#include "engine/object/World.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/layout/Table.h"

bool UISizePanel::ShouldToggle() { return DebugInput::WasPressed(KeyCode::U); }
void UISizePanel::Update() {
  if (ShouldToggle()) Toggle();
}
void UISizePanel::Toggle() {
  isOpen = !isOpen;
  // Removing first, also when the window opens, prevents a second registration that would draw it
  // twice.
  DebugPass::OnDraw().RemoveAll(this);
  if (isOpen) DebugPass::OnDraw().Add(this, &UISizePanel::Draw);
}

void UISizePanel::Draw() {
  constexpr float height = 50;
  const Vector2 screen = DebugGui::ScreenSize();
  ImGui::SetNextWindowPos({0.1F * screen.x, 0.2F * screen.y}, ImGuiCond_Appearing);
  ImGui::SetNextWindowSize({500, 400}, ImGuiCond_Appearing);
  ImGui::SetNextWindowBgAlpha(1);
  ImGui::Begin("UI Size");
  // The font is chosen before the toggle below can change the flag, so a click takes effect at the
  // next draw.
  DebugGui::PushFont(guiBigFont);
  DebugGui::StartRow();
  DebugGui::Toggle("Big Font?", guiBigFont, height);
  ImGui::TextUnformatted("Aspect Ratio: ");
  ImGui::SameLine(0, 50);
  ImGui::SetNextItemWidth(300);
  DebugGui::TextField("##ratio", inputAspectRatio);
  DebugGui::StartRow();
  DebugGui::Toggle("Labels?", includeLabels, height);

  float ratio = 1;
  // The text is parsed in the frame of the click. If it isn't a number, the result is false and
  // the setter isn't called.
  const auto button = [&](const char* label) {
    if (!ImGui::Button(label, {0, height})) return false;
    const bool isNumber = ReadText(inputAspectRatio, ratio);
    if (!isNumber) DebugUtils::LogError("ASPECT RATIO IS NOT A NUMBER!!");
    return isNumber;
  };
  if (button("Set Labels")) SetLabels(ratio);
  if (button("Set Grids")) SetGrids(ratio);
  if (button("Set Tables")) SetTables(ratio);
  if (button("Set Buttons")) SetButtons(ratio);
  ImGui::PopFont();
  ImGui::End();
}

template <class T>
static std::vector<T*> AllActive() {
  return World::Now().Root()->FindAllInChildren<T>();
}

void UISizePanel::SetLabels(float ratio) const {
  if (includeSprites) {
    for (Sprite* sprite : AllActive<Sprite>()) {
      const int height = int(std::nearbyint(float(sprite->Height()) * ratio));  // rounds halves to even
      // The width follows from the rounded height: 30 x 20 at ratio 1.5 gives height 30, shape 1.5
      // and width 45. The lower bound of 1 avoids a division by zero; a sprite of height 0 ends
      // with width 0.
      const float shape = float(sprite->Width()) / float(std::max(sprite->Height(), 1));
      sprite->SetSize(int(std::lround(shape * float(height))), height);
    }
  }
  if (!includeLabels) return;
  // Fractions are cut off: size 15 at ratio 1.5 becomes 22.
  for (Label* label : AllActive<Label>()) label->SetFontSize(int(std::floor(float(label->FontSize()) * ratio)));
}

template <class T>
static void SetScaleOfAll(float ratio) {
  // Local scales multiply along the hierarchy, so at ratio 2 a grid inside another grid appears
  // four times as large.
  for (const T* one : AllActive<T>()) one->gameObject->transform.SetLocalScale({ratio, ratio, 1});
}
void UISizePanel::SetGrids(float ratio) { SetScaleOfAll<Grid>(ratio); }
void UISizePanel::SetTables(float ratio) { SetScaleOfAll<Table>(ratio); }
void UISizePanel::SetButtons(float ratio) { SetScaleOfAll<Button>(ratio); }

void UISizer::Enabled() { DebugPass::OnDraw().Add(this, &UISizer::Draw); }
void UISizer::Disabled() { DebugPass::OnDraw().RemoveAll(this); }
void UISizer::Draw() {
  ImGui::SetNextWindowPos({50, 400});
  ImGui::Begin("Sizer", nullptr, ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_AlwaysAutoResize);
  if (ImGui::Button("X", {50, 50})) DebugUtils::LogError(ToText(AllActive<Sprite>().size()));
  ImGui::End();
}
