#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells the server which one-time facts have come true. What it doesn't hear of now it hears the next time.
class SetPlayerMobileProgressionCommand final : public TypedBaseCommand<SetPlayerMobileProgressionCommand> {
 public:
  static Ref<SetPlayerMobileProgressionCommand> Create(BaseCommand* parent, std::vector<std::string> names);
  static Routine TryPersistLocal(Ref<BaseCommand> parent);  // those noted here since the last time, if any
  static Routine TryPersistInSilence(Ref<BaseCommand> parent);

 private:
  Routine RunInternal() override;

  std::vector<std::string> names;
  bool isUnasked = false;  // nothing is said, whatever becomes of it
};
