#pragma once
#include "core/commands/BaseCommand.h"
#include "core/commands/FlowGuard.h"

// Locks the input of commands, some of which may be absent. Each is free again once the last lock on it has gone.
//   const InputLock others({hudCommand, minimapCommand});
class InputLock final : public FlowGuard {
 public:
  explicit InputLock(const BaseCommand::Commands& commands);
  InputLock(InputLock&&) = default;
  ~InputLock();

 private:
  std::vector<Weak<BaseCommand>> locked;
};
