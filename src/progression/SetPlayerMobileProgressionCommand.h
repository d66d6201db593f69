#pragma once
#include "core/commands/TypedBaseCommand.h"

// Sends completed one-time facts to the server. After a failure they are sent again the next time.
class SetPlayerMobileProgressionCommand final : public TypedBaseCommand<SetPlayerMobileProgressionCommand> {
 public:
  static Ref<SetPlayerMobileProgressionCommand> Create(BaseCommand* parent, std::vector<std::string> names);
  // Both send the facts that were completed since the last time, if any.
  static Routine TryPersistLocal(Ref<BaseCommand> parent) { return PersistLocal(std::move(parent), false); }
  static Routine TryPersistInSilence(Ref<BaseCommand> parent) { return PersistLocal(std::move(parent), true); }

 private:
  Routine RunInternal() override;
  static Routine PersistLocal(Ref<BaseCommand> parent, bool isUnasked);

  std::vector<std::string> names;
  bool isUnasked = false;  // shows neither progress nor errors
};
