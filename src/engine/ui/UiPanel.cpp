#include "engine/ui/UiPanel.h"

#include "engine/ui/Layout.h"
#include "engine/ui/UiRoot.h"

UiPanel* UiPanel::Of(const GameObject* object) { return object ? object->FindInParents<UiPanel>() : nullptr; }

void UiPanel::SetAlpha(float to) { alpha = to; }
void UiPanel::SetDepth(int to) { depth = to; }
float UiPanel::AlphaOnScreen() const {
  const auto* widget = gameObject->Find<Widget>();
  if (widget) return widget->AlphaOnScreen();
  float all = 1;
  for (const UiPanel* panel = this; panel; panel = Of(panel->gameObject->Parent())) all *= panel->alpha;
  return all;
}

void UiPanel::MarkChanged() { ++version; }
void UiPanel::Refresh() {
  Layout::Run();
  MarkChanged();
}

void UiPanel::SetClipping(bool on) { clips = on; }
void UiPanel::SetClipRegion(const Vector4& centerAndSize) {
  clips = true;
  clipRegion = centerAndSize;
}
void UiPanel::SetClipOffset(const Vector2& to) { clipOffset = to; }
void UiPanel::SetClipSoftness(const Vector2& to) { clipSoftness = to; }
Vector4 UiPanel::FinalClipRegion() const {
  if (clips) return clipRegion + Vector4(clipOffset, 0, 0);
  const UiRoot* root = UiRoot::Above(gameObject);
  return root ? Vector4(0, 0, root->Width(), root->Height()) : Vector4(0);
}
Vector2 UiPanel::ViewSize() const {
  const Vector4 region = FinalClipRegion();
  return {region.z, region.w};
}
