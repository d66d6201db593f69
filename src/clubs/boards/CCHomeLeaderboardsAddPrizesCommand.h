#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct CountryClubData;

// Lets the player add credits to the prize of the week's leader in their club.
class CCHomeLeaderboardsAddPrizesCommand final : public TypedBaseCommand<CCHomeLeaderboardsAddPrizesCommand> {
 public:
  enum class PurchaseSource { Goal, XP };  // which board gets the prize
  enum class Result { Exit, Success };

  static Ref<CCHomeLeaderboardsAddPrizesCommand> Create(BaseCommand* parent,
                                                        std::shared_ptr<const CountryClubData> club,
                                                        PurchaseSource purchaseSource);

  Result result = Result::Exit;

 private:
  Routine RunInternal() override;

  std::shared_ptr<const CountryClubData> club;
  PurchaseSource purchaseSource = PurchaseSource::Goal;
};
