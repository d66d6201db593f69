/*
 * Carries out the steps of leaving device play: it clears the device choice, ends the device
 * session when a check asks for it, and words the messages for the player.
 */
#include "devices/GivingUpDevice.h"

#include "core/strings/StringTable.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/session/SessionLogic.h"

void GivingUpDevice::Forget() {
  SwingDeviceManager::SelectDevice(SwingDeviceType::None);
  SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::None);
}
Routine GivingUpDevice::EndSession(Ref<BaseCommand> parent) {
  if (CheckSwingDeviceSessionCommand::ShouldRun()) co_await Call(CheckSwingDeviceSessionCommand::Create(parent));
}
Routine GivingUpDevice::Tell(Ref<BaseCommand> parent, std::string titleKey, std::string textKey) {
  co_await Call(ErrorDialogCommand::Create(parent, StringTable::GetString(titleKey), StringTable::GetString(textKey)));
}
// Practice rounds are lost, and matches continue. The server keeps other rounds.
std::string GivingUpDevice::WithQuitWarning(const std::string& text) {
  // The order of these tests matters. Outside a round there is nothing to warn about, and game
  // data is read only after that check. Multiplayer comes before the mode, so a practice game with
  // several players gets the match text.
  if (!SessionLogic::InGame()) return text;
  if (GameLogic::IsMultiplayer()) return text + "\n" + StringTable::GetString("device.matchGoesOn");
  const bool isLost = GameLogic::Game().GetGameMode() == GameMode::Practice;
  return isLost ? text + "\n" + StringTable::GetString("device.practiceEnds") : text;
}
