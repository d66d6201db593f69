/*
 * Turns a view into what the player sees by means of one table, which holds the picture, text key
 * and button labels of each view. Show applies a whole row, so nothing of the previous view
 * remains. ShowConnected and SetFirmwareUpdateRate add the details that the table can't hold, and
 * ShowConnected calls Show itself. Clicks aren't interpreted here; they go to the listener's
 * owner.
 */
#include "devices/PhigolfConnectPanel.h"

#include "core/strings/StringTable.h"
#include "devices/GivingUpDevice.h"
#include "engine/data/Format.h"
#include "state/devices/SwingDeviceLogic.h"
#include "ui/ClickListener.h"

PANEL(CreatePhigolfConnectPanel, PhigolfConnectPanel, "Phigolf/PhigolfConnectPanel", FixedSize)

const PhigolfConnectPanel::Look& PhigolfConnectPanel::LookOf(View view) {
  using Panel = PhigolfConnectPanel;
  static constexpr const char *cancel = "button.cancel", *retry = "button.retry", *skip = "button.skip",
                              *ok = "button.ok", *none = nullptr;
  // Built at the first call and kept, so the returned reference stays valid. Several views share a
  // picture: firmwareFail also serves for an available update and for both handset requirements.
  static const std::map<View, Look> looks{
      {View::Searching, {&Panel::searchingParent, "phigolf.searchingForDevice", cancel, none}},
      {View::Connecting, {&Panel::connectingParent, "phigolf.connectingToDevice", cancel, none}},
      {View::Connected, {&Panel::connectedParent, "phigolf.connectedToDevice", none, none}},
      {View::NotFound, {&Panel::noSensorFound, "phigolf.unableToConnectMessage", skip, retry}},
      {View::LostConnection, {&Panel::noSensorFound, "phigolf.lostConnection", skip, retry}},
      {View::FirmwareAvailable, {&Panel::firmwareFail, "phigolf.firmwareAvailable", skip, "button.connect"}},
      {View::FirmwareUpdate, {&Panel::firmwareUpdate, "phigolf.firmwareUpdate", none, none}},
      {View::FirmwareSuccess, {&Panel::firmwareComplete, "phigolf.firmwareComplete", ok, none}},
      {View::FirmwareFailed, {&Panel::firmwareFail, "phigolf.firmwareFailed", cancel, retry}},
      {View::Sleeping, {&Panel::deviceSleeping, "phigolf.deviceSleeping", cancel, none}},
      {View::DeviceCharging, {&Panel::deviceChargingParent, "phigolf.sensorCharging", cancel, retry}},
      {View::CheckingPermissions, {&Panel::checkingPermissionsParent, "phigolf.checkingPermissions", none, none}},
      {View::AndroidPermissionFailure, {&Panel::androidPermissionParent, "phigolf.permissionFailureNoRetry", ok, none}},
      {View::MinimumAPI, {&Panel::firmwareFail, "phigolf.failsAPILevel", ok, none}},
      {View::MinimumSpec, {&Panel::firmwareFail, "phigolf.failsMinimumSpec", ok, none}},
  };
  // Throws std::out_of_range if a view has no row.
  return looks.at(view);
}

void PhigolfConnectPanel::Show(View view) {
  const Look& look = LookOf(view);
  // Goes through all pictures and activates just the one in the row. A picture missing from this
  // list would never be switched on or off.
  for (const Picture picture :
       {&PhigolfConnectPanel::searchingParent, &PhigolfConnectPanel::connectingParent,
        &PhigolfConnectPanel::connectedParent, &PhigolfConnectPanel::noSensorFound,
        &PhigolfConnectPanel::firmwareUpdate, &PhigolfConnectPanel::firmwareFail,
        &PhigolfConnectPanel::firmwareComplete, &PhigolfConnectPanel::deviceSleeping,
        &PhigolfConnectPanel::deviceChargingParent, &PhigolfConnectPanel::androidPermissionParent,
        &PhigolfConnectPanel::checkingPermissionsParent}) {
    (this->*picture)->SetActive(picture == look.picture);
  }
  // The minimum API level is passed for every view, so any text may refer to it as {0}.
  const std::string text = Format(StringTable::GetString(look.text), {SwingDeviceLogic::phigolfMinimumAPILevel});
  // A first button other than ok offers to cancel or skip, so the text also says what happens to
  // the round. The null check must come first, because a string_view can't be made from null.
  const bool canGiveUp = look.first && std::string_view(look.first) != "button.ok";
  infoLabel->SetText(canGiveUp ? GivingUpDevice::WithQuitWarning(text) : text);
  const auto label = [](const char* key) { return key ? StringTable::GetString(key) : ""; };
  // A null key hides the button, and its label becomes empty.
  button1->gameObject->SetActive(look.first);
  button1Label->SetText(label(look.first));
  button2->gameObject->SetActive(look.second);
  button2Label->SetText(label(look.second));
  // Replaces the number left from an earlier update until the first progress value arrives.
  if (view == View::FirmwareUpdate) firmwareUpdatePercent->SetText("0 %");
}
void PhigolfConnectPanel::ShowConnected(const std::string& model) {
  Show(View::Connected);
  // Any model other than PHIGOLF2, even an unknown one, gets the original sensor's image.
  deviceSprite->SetName(model == "PHIGOLF2" ? "phigolf_plus_device" : "phigolf_device");
}
void PhigolfConnectPanel::SetFirmwareUpdateRate(int percent) {
  firmwareUpdatePercent->SetText(Format("{0}%", {percent}));
}
Ref<ClickListener> PhigolfConnectPanel::CreateClickListener() const { return ListenTo(button1, button2); }
