#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class NoClickPanel;
struct TopShopData;

// Rents the selection: for a day when it costs credits, for a week when it costs coins.
class TopShopRentingCommand final : public TypedBaseCommand<TopShopRentingCommand> {
 public:
  enum class Result { Failed, Success, Recommend };
  Result result = Result::Failed;

  static Ref<TopShopRentingCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                           NoClickPanel* noClickPanel);

 private:
  Routine RunInternal() override;
  Routine Rent();

  std::shared_ptr<TopShopData> shopData;
  Weak<NoClickPanel> noClickPanel;
};
