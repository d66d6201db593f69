#include "engine/ui/UiPanel.h"

#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/layout/Layout.h"

static ProcessWide<std::vector<UiPanel*>> allPanels;

UiPanel::UiPanel() = default;
UiPanel::~UiPanel() = default;

UiPanel* UiPanel::Of(const GameObject* object) { return object ? object->FindInParents<UiPanel>() : nullptr; }
const std::vector<UiPanel*>& UiPanel::All() { return *allPanels; }
void UiPanel::Created() { allPanels->push_back(this); }
void UiPanel::Destroyed() { std::erase(*allPanels, this); }

void UiPanel::ReleaseHidden() {
  for (UiPanel* panel : *allPanels) {
    if (!panel->IsActiveAndEnabled() || panel->AlphaOnScreen() <= 0) panel->drawing = nullptr;
  }
}

void UiPanel::SetAlpha(float to) {
  if (alpha <= 0 && to > 0) shownSince = Clock::UnscaledTime();
  alpha = to;
}
float UiPanel::AlphaOnScreen() const {
  if (const auto* widget = gameObject->Find<Widget>()) return widget->AlphaOnScreen();
  const UiPanel* above = Of(gameObject->Parent());
  return above ? alpha * above->AlphaOnScreen() : alpha;
}

void UiPanel::Refresh() {
  Layout::Run();
  MarkChanged();
}

Vector4 UiPanel::ClipRegion() const {
  if (clipRegion) return *clipRegion;
  const auto* widget = gameObject->Find<Widget>();
  const Rect rect = widget ? widget->LocalRect() : Rect();
  return {rect.Center(), rect.Size()};
}
Vector4 UiPanel::FinalClipRegion() const {
  if (clips) return ClipRegion() + Vector4(clipOffset, 0, 0);
  const UiRoot* root = UiRoot::Above(gameObject);
  return root ? Vector4(0, 0, root->Width(), root->Height()) : Vector4(0);
}
Vector2 UiPanel::ViewSize() const {
  const Vector4 region = FinalClipRegion();
  return {region.z, region.w};
}

ShownPanel UiPanel::Show(const GameObject& root, float pixelsPerUnit) {
  if (!drawing) drawing = std::make_unique<PanelDrawing>();
  return drawing->Show(*this, root, pixelsPerUnit, version);
}
