#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/equipment/RerollSponsorPack.h"
#include "net/api/events/CollectCoinGameEogRewardsRequest.h"

// Fetches what a finished coin game has brought beside the prize: tells which sets of apparel have helped, one after
// the other, and opens the packs.
class CollectCoinGameRewardsCommand final : public TypedBaseCommand<CollectCoinGameRewardsCommand> {
 public:
  enum class Result { None, Success, Failure };

  // Of the game being played, unless another one is named.
  static Ref<CollectCoinGameRewardsCommand> Create(BaseCommand* parent, const std::string& gameId = {});

  Result result = Result::None;

  // Another pack for coins, in place of the one won. Absent when the server doesn't give one.
  RoutineOf<std::optional<RerollSponsorPackResponse>> Reroll();

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Collect();
  Routine ShowSetBonuses(SetBonusRewards bonuses);
  Routine ShowAward(std::string sponsorCode, SetBonusRewards bonuses);
  Routine OpenPacks();

  std::string gameId;
  std::optional<CollectCoinGameEogRewardsResponse> coinGameEogRewards;
};
