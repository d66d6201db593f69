#pragma once
#include "clubs/PassType.h"
#include "core/commands/TypedBaseCommand.h"

struct CountryClubData;
struct FeaturePurchase;

// Offers to play the game with a pass, for the player's club. Who has asked for it gets one used without asking.
class CountryClubUsePassCommand final : public TypedBaseCommand<CountryClubUsePassCommand> {
 public:
  enum class Result { NotUsed, PassUsed };

  static Ref<CountryClubUsePassCommand> Create(BaseCommand* parent, double secondsToAnswer);  // while others wait
  static bool CanUsePass();  // by a member of a club, before the game's first shot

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

  double secondsToAnswer = 0, endsAt = 0;  // of the game's time, while other players wait
  bool isUsingPass = false;                // The server is being told.
  bool isBattleOver = false;               // A pass would count for nothing.
  bool purchaseComplete = false;
};
