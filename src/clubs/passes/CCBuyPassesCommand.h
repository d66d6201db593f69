#pragma once
#include "core/commands/TypedBaseCommand.h"

struct CountryClubData;

// Lets the player buy passes for every other member who has played today.
class CCBuyPassesCommand final : public TypedBaseCommand<CCBuyPassesCommand> {
 public:
  static Ref<CCBuyPassesCommand> Create(BaseCommand* parent, std::shared_ptr<const CountryClubData> club,
                                        const std::string& purchaseSource);

 private:
  Routine RunInternal() override;
  Routine Buy(int passes, int totalCost);

  std::shared_ptr<const CountryClubData> club;
  std::string purchaseSource;  // for analytics
};
