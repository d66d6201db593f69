/*
 * Asks whether to use the launch monitor and stores the answer as the startup device.
 */
#include "devices/SkyTrakDeviceFoundCommand.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Routine SkyTrakDeviceFoundCommand::RunInternal() {
  const auto question = ConfirmDialogCommand::Create(this, StringTable::GetString("skytrak.devicefoundtitle"),
                                                     StringTable::GetString("skytrak.devicefoundbody"),
                                                     ZuzuStrings::Yes(), ZuzuStrings::No());
  question->displayType = DialogDisplayType::SkyTrak;
  co_await Call(question);
  // Set after either answer, so it records that the question was answered, not that the player
  // agreed.
  PlayerPrefsHelper::SetInt(PlayerPrefsKey::SkyTrakUserStartUpOptIn, 1);
  const bool isWanted = question->result == ConfirmDialogAction::Confirm;
  const SwingDeviceType device = isWanted ? SwingDeviceType::SkyTrak : SwingDeviceType::None;
  SwingDeviceLogic::SetStartupSwingDevice(device);
  // A refusal stores None for the next start but leaves the currently selected device as it is.
  if (isWanted) SwingDeviceManager::SelectDevice(device);
}
