#pragma once
#include "clubs/PassType.h"
#include "core/commands/TypedBaseCommand.h"

struct CountryClubData;
struct FeaturePurchase;

// Offers a club pass for the game, or uses one automatically if the player has chosen that option.
class CountryClubUsePassCommand final : public TypedBaseCommand<CountryClubUsePassCommand> {
 public:
  enum class Result { NotUsed, PassUsed };

  // `secondsToAnswer` only limits the time in multiplayer games.
  static Ref<CountryClubUsePassCommand> Create(BaseCommand* parent, double secondsToAnswer);
  static bool CanUsePass();  // only for club members before the first shot

  Result result = Result::NotUsed;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> FindBattle(std::shared_ptr<const CountryClubData> club);
  RoutineOf<bool> UseAutomatically();
  Routine CountDown();
  Routine Ask(std::shared_ptr<const CountryClubData> club);
  Routine Use(PassType type);
  Routine BuyAndUse();
  FeaturePurchase PurchaseCountryClubPassInGame();

  double secondsToAnswer = 0, endsAt = 0;  // game time; only used in multiplayer games
  bool isUsingPass = false;                // a request is running
  bool isBattleOver = false;               // too late to use a pass
  bool purchaseComplete = false;
};
