#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

// Fetches the signed-in player's profile whenever balances, level or equipment may have changed, and shows new levels.
class LoadProfileCommand final : public TypedBaseCommand<LoadProfileCommand> {
 public:
  enum class Result { Success, Failed };

  // For use after a purchase or a reward: includes the inventory, and doesn't interrupt the player with new levels.
  static Ref<LoadProfileCommand> CreateWithInventory(BaseCommand* parent);

  bool suppressEvents = false, includeInventory = false, cancelOpenGames = false;
  bool showImmediateLevelUp = true;  // otherwise the notices wait for a later screen
  bool includeMultiPlayerResults = true;
  bool isQuiet = false;  // shows neither progress nor failures

  Result result = Result::Success;

  // Pending level-up notices in display order; empty while the player signs in.
  std::vector<DeepLinkPtr> GetLevelUpSequence() const;

 private:
  Routine RunInternal() override;
  Routine ShowLevelUps();
};
