#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ShopOption.h"

class NoClickPanel;
class TopShopDetailCardPanel;
class TopShopMainPanel;
class TopShopMyOffersPanel;
struct TopShopData;

// Asks for a recipient and a message on the item's card, and sends the selected item as a gift.
class TopShopGiftingCommand final : public TypedBaseCommand<TopShopGiftingCommand> {
 public:
  enum class Result { Failure, Back, Gifted };
  Result result = Result::Failure;  // stays Failure if the player can't pay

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
  ShopOption gift;  // the option whose price the button shows
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopMyOffersPanel> offersPanel;
  Weak<TopShopDetailCardPanel> cardPanel;
  Weak<NoClickPanel> noClickPanel;
};
