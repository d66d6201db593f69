#pragma once
#include "avatar/ApparelItem.h"
#include "core/commands/TypedBaseCommand.h"

// Raises a piece of gear to its next level, for coins and cards. The server decides whether they are enough.
class UpgradeGearCommand final : public TypedBaseCommand<UpgradeGearCommand> {
 public:
  enum class CommandResult { Failed, Success };

  static Ref<UpgradeGearCommand> Create(BaseCommand* parent, const ApparelItem& item);

  ApparelItem item;  // after a success: at its new level
  CommandResult result = CommandResult::Failed;

 private:
  Routine RunInternal() override;
};
