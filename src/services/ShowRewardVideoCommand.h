#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

struct XpReward;

// Plays a video that the player has asked for, and is rewarded for.
class ShowRewardVideoCommand final : public TypedBaseCommand<ShowRewardVideoCommand> {
 public:
  static Ref<ShowRewardVideoCommand> CreateSingleVideoOnly(BaseCommand* parent, const std::string& /*placement*/) {
    return TypedBaseCommand::Create(parent);
  }
  static bool IsVideoAvailableForCurrentUser() {
    NotBuilt("services: rewarded videos");
    return false;
  }
  static void PrepareRewardVideoForUser(const XpReward& /*reward*/) { NotBuilt("services: rewarded videos"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("services: rewarded videos"); }
};
