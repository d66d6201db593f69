#pragma once
#include "core/commands/TypedBaseCommand.h"

// Tells the server which one-time facts have come true. What it doesn't hear of now it hears the next time.
class SetPlayerMobileProgressionCommand final : public TypedBaseCommand<SetPlayerMobileProgressionCommand> {
 public:
  static Ref<SetPlayerMobileProgressionCommand> Create(BaseCommand* parent, std::vector<std::string> names);
  // Those noted here since the last time, if any.
  static Routine TryPersistLocal(Ref<BaseCommand> parent) { return PersistLocal(std::move(parent), false); }
  static Routine TryPersistInSilence(Ref<BaseCommand> parent) { return PersistLocal(std::move(parent), true); }

 private:
  Routine RunInternal() override;
  static Routine PersistLocal(Ref<BaseCommand> parent, bool isUnasked);

  std::vector<std::string> names;
  bool isUnasked = false;  // nothing is said, whatever becomes of it
};
