#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

// Fetches the signed-in player's profile whenever balances, level or equipment may have changed, and shows the levels
// that it tells of.
class LoadProfileCommand final : public TypedBaseCommand<LoadProfileCommand> {
 public:
  enum class Result { Success, Failed };

  // After a purchase or a reward: with what the player owns, and without interrupting them for new levels.
  static Ref<LoadProfileCommand> CreateWithInventory(BaseCommand* parent);

  bool suppressEvents = false, includeInventory = false, cancelOpenGames = false;
  bool showImmediateLevelUp = true;  // otherwise the notices wait for a later screen
  bool includeMultiPlayerResults = true;
  bool isQuiet = false;  // Nobody has asked for it: neither progress nor failures are shown.

  Result result = Result::Success;

  // The notices that wait, in their order. None while the player signs in.
  std::vector<DeepLinkPtr> GetLevelUpSequence() const;

 private:
  Routine RunInternal() override;
  Routine ShowLevelUps();
};
