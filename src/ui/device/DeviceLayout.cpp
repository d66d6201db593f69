/*
 * Adapts objects to the device and its screen: anchors are moved inside margins and safe area, and
 * objects are shown, placed or scaled by screen ratio, device name, template values or a debug
 * command. DeviceScreenAlignment applies the margins, then the safe area, and from then on watches
 * the orientation. Its offsets come from DeviceLogic, so without a device definition that has
 * them, the anchors stay as they are.
 */
#include "ui/device/DeviceLayout.h"

#include "core/commands/CommandHook.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "engine/object/Waits.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/templates/Attributes.h"
#include "ui/device/DeviceLogic.h"

void DeviceScreenAlignment::KeepOutOfNotch(GameObject* object) {
  object->AddPrepared<DeviceScreenAlignment>([](DeviceScreenAlignment& alignment) {
    Sides& sides = alignment.useSafeArea;
    for (Value<bool>* side : {&sides.left, &sides.right, &sides.top, &sides.bottom}) *side = true;
  });
}

void DeviceScreenAlignment::Started() {
  if (!gameObject->Find<Widget>()) {
    DebugUtils::LogWarning("Attempting to align anchors to safezone/margins on '" + gameObject->name +
                           "' but Anchor Widget property is not set.");
    return;
  }
  // Has to be set before InitializeSafearea, which chooses the sides by it.
  lastScreenOrientation = Display::CurrentOrientation();
  InitializeMargins();
  // Comes after the margins because both write the same anchor offsets: for a side that uses both,
  // the later value stays.
  InitializeSafearea();
  StartRoutine(UpdateForDeviceOrientation());
}
Routine DeviceScreenAlignment::UpdateForDeviceOrientation() {
  for (;;) {
    co_await Seconds(0.5);
    if (lastScreenOrientation == Display::CurrentOrientation()) continue;
    lastScreenOrientation = Display::CurrentOrientation();
    // The margins are not repeated, as they don't depend on the orientation.
    InitializeSafearea();
  }
}

// Needs the widget that Started has checked for. Anchor offsets grow to the right and upward, so
// right and top are negated to point inward: a right inset of 40 becomes -40, a left one stays 40.
// Sides that are switched off keep their offset.
void DeviceScreenAlignment::Inset(const Sides& sides, int left, int right, int top, int bottom) {
  auto* widget = gameObject->Find<Widget>();
  if (sides.left) widget->SetAnchorOffset(Side::Left, left);
  if (sides.right) widget->SetAnchorOffset(Side::Right, -right);
  if (sides.top) widget->SetAnchorOffset(Side::Top, -top);
  if (sides.bottom) widget->SetAnchorOffset(Side::Bottom, bottom);
}
void DeviceScreenAlignment::InitializeMargins() {
  if (const auto margins = DeviceLogic::Margins()) {
    Inset(useMargin, margins->left, margins->right, margins->top, margins->bottom);
  }
}
void DeviceScreenAlignment::InitializeSafearea() {
  const auto area = DeviceLogic::Safearea();
  if (!area) return;
  const bool isDefault = IsDefaultOrientation();  // otherwise the notch is on the other side
  // With left 44 and right 0, a relative area turned to landscape-right insets the left side by 0
  // and the right by 44.
  Inset(useSafeArea, isDefault ? area->left : area->right, isDefault ? area->right : area->left, area->top,
        area->bottom);
}
bool DeviceScreenAlignment::IsDefaultOrientation() const {
  return DeviceLogic::SafeareaOrientation() == ScreenOffsetsOrientation::Static ||
         lastScreenOrientation != Display::Orientation::LandscapeRight;
}

bool AspectRatioControl::DetermineActive() {
  const float ratio = float(Screen::Width()) / float(Screen::Height());
  // The upper limit is excluded, so of two objects with the ranges 0 to 1.5 and 1.5 to 2, only the
  // second shows at 1.5.
  isActive = aspectRatioMin <= ratio && ratio < aspectRatioMax;
  gameObject->SetActive(isActive);
  return isActive;
}

void DeviceTransformOverride::Started() {
  const std::string name = DeviceLogic::CurrentDeviceName();
  // The added commas let only whole names match: "One" is not found in "Long One,Small One". A
  // space after a comma counts as part of the name.
  if (name.empty() || ("," + *deviceList + ",").find("," + name + ",") == std::string::npos) return;
  const NumberList& position = positionOverride;
  const NumberList& scale = scaleOverride;
  // A list without exactly three numbers, such as the empty default, leaves this property
  // unchanged.
  if (position.size() == 3) gameObject->transform.SetLocalPosition({position[0], position[1], position[2]});
  if (scale.size() == 3) gameObject->transform.SetLocalScale({scale[0], scale[1], scale[2]});
}
void MobileDeviceScaler::Created() { gameObject->transform.SetLocalScale({*xScale, *yScale, *zScale}); }

void PanelScaler::Created() {
  CommandHook::onCommand->Add(this, [this](const CommandHook::Words& words) {
    if (words.size() < 3 || ToLower(words[0]) != "panel" || ToLower(words[1]) != "scale") return;
    if (const auto scale = ReadNumber(words[2])) gameObject->transform.SetLocalScale(Vector3(*scale));
  });
}

void W_and_H::Started() {
  width->SetText(std::to_string(Screen::Width()));
  height->SetText(std::to_string(Screen::Height()));
}
