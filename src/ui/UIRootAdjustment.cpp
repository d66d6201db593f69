#include "ui/UIRootAdjustment.h"

#include "engine/ui/Screen.h"
#include "engine/ui/UiRoot.h"
#include "ui/device/DeviceLogic.h"

float UIRootAdjustment::OldWidthBasedScreenHeight() {
  return targetWidth / float(Screen::Width()) * float(Screen::Height());
}
float UIRootAdjustment::WidthBasedScreenHeight() {
  const float width = DeviceLogic::ForceWideUIRoot() ? targetWidthWideRoot : targetWidth;
  return width / float(Screen::Width()) * float(Screen::Height());
}
int UIRootAdjustment::RelativeDeviceSize(float size) { return int(targetWidth / float(Screen::Width()) * size); }
int UIRootAdjustment::ConvertPanelLocationToRelativeDeviceSize(float size) {
  return int(std::floor(size - float(RelativeDeviceSize(size)) + 0.5f));
}

void UIRootAdjustment::Update() {
  const float height = float(Screen::Height()) / float(Screen::Width()) * targetWidth;
  gameObject->Find<UiRoot>()->manualHeight = int(std::nearbyint(height));  // rounds halves to even
}
