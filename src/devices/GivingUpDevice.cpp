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
// Nobody keeps a practice round; a match waits for the player.
std::string GivingUpDevice::WithItsPrice(const std::string& text) {
  const bool isLost =
      SessionLogic::InGame() && !GameLogic::IsMultiplayer() && GameLogic::Game().GetGameMode() == GameMode::Practice;
  return isLost ? text + "\n" + StringTable::GetString("device.practiceEnds") : text;
}
