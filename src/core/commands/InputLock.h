#pragma once
#include "core/commands/BaseCommand.h"
#include "core/commands/FlowGuard.h"

// Locks the input of commands; null entries are ignored. A command is unlocked when its last lock is gone.
//   const InputLock others({hudCommand, minimapCommand});
class InputLock final : public FlowGuard {
 public:
  explicit InputLock(const BaseCommand::Commands& commands);
  InputLock(InputLock&&) = default;
  ~InputLock();

 private:
  std::vector<Weak<BaseCommand>> locked;
};
