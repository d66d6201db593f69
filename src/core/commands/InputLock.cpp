/*
 * Adds one lock to each given command and takes it back on destruction, unless the command is gone
 * or disabled by then.
 */
#include "core/commands/InputLock.h"

#include "engine/object/Guard.h"

InputLock::InputLock(const BaseCommand::Commands& commands) {
  for (BaseCommand* command : commands) {
    if (!command) continue;
    locked.emplace_back(command);
    command->ChangeInputLocks(1);
  }
}
InputLock::~InputLock() {
  for (BaseCommand* command : locked) {
    if (IsThere(command)) RunGuarded(command, [command] { command->ChangeInputLocks(-1); });
  }
}
