#include "ui/UIRootSwitch.h"

#include <imgui/imgui.h>

#include "engine/ui/DebugPass.h"
#include "ui/PanelFactory.h"
#include "ui/UIRootAdjustment.h"

static constexpr Rect normalCameraRect{{0, 0}, {1, 1}};
static constexpr Rect phoneCameraRect{{0.025F, 0.05F}, {0.975F, 0.95F}};

void UIRootSwitch::SwitchRoots() {
  const auto* factory = PanelFactory::Instance();
  if (!factory) return;
  isIphoneX = !isIphoneX;
  using enum UiRoot::Scaling;
  UiRoot* fixedSize = factory->GetFixedSizeRoot();
  if (auto* adjustment = fixedSize->gameObject->Find<UIRootAdjustment>()) adjustment->SetEnabled(!isIphoneX);
  fixedSize->scaling = isIphoneX ? FixedWidth : FixedHeight;
  factory->GetFixedSizeBaseWidthRoot()->scaling = isIphoneX ? FixedHeight : FixedWidth;
  factory->FixedSizeCamera()->viewport = isIphoneX ? phoneCameraRect : normalCameraRect;
}

void UIRootSwitch::Enabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().Add(this, &UIRootSwitch::DrawButton);
}
void UIRootSwitch::Disabled() {
  if constexpr (DebugPass::isBuilt) DebugPass::OnDraw().RemoveAll(this);
}
void UIRootSwitch::DrawButton() {
  if constexpr (DebugPass::isBuilt) {
    ImGui::PushStyleVar(ImGuiStyleVar_WindowPadding, {0, 0});
    ImGui::SetNextWindowPos({50, 50});
    ImGui::Begin("Roots", nullptr, ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_AlwaysAutoResize);
    if (ImGui::Button("S", {50, 50})) SwitchRoots();
    ImGui::End();
    ImGui::PopStyleVar();
  }
}
