#include "play/game/flow/GameSetupSteps.h"

#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "services/ErrorTrackingManager.h"

RoutineOf<bool> TryToSetUpGame(Ref<BaseCommand> parent, std::function<void()> setUp) {
  try {
    setUp();
    co_return true;
  } catch (const std::logic_error& fault) {
    ErrorTrackingManager::LogHandledException(fault);
  }
  co_await Call(ErrorDialogCommand::Create(parent, StringTable::GetString("GameSetup.FailedTitle"),
                                           StringTable::GetString("GameSetup.FailedText")));
  co_return false;
}
