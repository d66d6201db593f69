#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ShopOption.h"

class NoClickPanel;
class TopShopDetailCardPanel;
class TopShopMainPanel;
class TopShopMyOffersPanel;
struct TopShopData;

// Asks on the item's card who is to get the selection and with what words, and sends it at the player's cost.
class TopShopGiftingCommand final : public TypedBaseCommand<TopShopGiftingCommand> {
 public:
  enum class Result { Failure, Back, Gifted };
  Result result = Result::Failure;  // the player can't pay it

  static Ref<TopShopGiftingCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                           TopShopMainPanel* mainPanel, TopShopMyOffersPanel* offersPanel,
                                           TopShopDetailCardPanel* cardPanel, NoClickPanel* noClickPanel);

 private:
  Routine RunInternal() override;
  Routine FindRecipient(bool amongFriends);
  Routine FitToRecipient();
  RoutineOf<bool> SendGift();
  RoutineOf<bool> CanPay();

  std::shared_ptr<TopShopData> shopData;
  ShopOption gift;  // what the button names the price of
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopMyOffersPanel> offersPanel;
  Weak<TopShopDetailCardPanel> cardPanel;
  Weak<NoClickPanel> noClickPanel;
};
