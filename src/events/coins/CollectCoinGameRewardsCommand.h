#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/equipment/RerollSponsorPack.h"
#include "net/api/events/CollectCoinGameEogRewardsRequest.h"

// Collects what a finished coin game has brought besides the prize. Shows the bonuses from sets of apparel one after
// the other, then opens the packs.
class CollectCoinGameRewardsCommand final : public TypedBaseCommand<CollectCoinGameRewardsCommand> {
 public:
  enum class Result { None, Success, Failure };

  // Without a `gameId`, the rewards are those of the current game.
  static Ref<CollectCoinGameRewardsCommand> Create(BaseCommand* parent, const std::string& gameId = {});

  Result result = Result::None;

  // Exchanges the won pack for another one, for coins. Returns null if the request fails.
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
