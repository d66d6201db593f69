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
  std::string text = StringTable::GetString(textKey);
  const bool isPractice = SessionLogic::InGame() && GameLogic::Game().GetGameMode() == GameMode::Practice;
  if (isPractice) text += "\n" + StringTable::GetString("device.practiceEnds");  // Nobody keeps one.
  co_await Call(ErrorDialogCommand::Create(parent, StringTable::GetString(titleKey), text));
}
