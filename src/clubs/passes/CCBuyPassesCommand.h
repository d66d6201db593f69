#pragma once
#include "core/commands/TypedBaseCommand.h"

struct CountryClubData;

// Gives passes to every other member who has played today, at the player's cost.
class CCBuyPassesCommand final : public TypedBaseCommand<CCBuyPassesCommand> {
 public:
  static Ref<CCBuyPassesCommand> Create(BaseCommand* parent, std::shared_ptr<const CountryClubData> club,
                                        const std::string& purchaseSource);

 private:
  Routine RunInternal() override;
  Routine Buy(int passes, int totalCost);

  std::shared_ptr<const CountryClubData> club;
  std::string purchaseSource;  // for reports
};
