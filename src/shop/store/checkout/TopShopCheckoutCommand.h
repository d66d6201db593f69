#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class NoClickPanel;
class TopShopDetailCardPanel;
class TopShopMainPanel;
class TopShopMyOffersPanel;
struct TopShopData;

enum class CheckoutAisle;

// Turns an item's card into its checkout: the player chooses style, loft and quantity, and then buys, rents or gives
// the item. After a failure the checkout stays open.
class TopShopCheckoutCommand final : public TypedBaseCommand<TopShopCheckoutCommand> {
 public:
  enum class Result { Back, Purchased, PurchasedLimitedApparel, Gifted, Rented, Recommendation };
  Result result = Result::Back;

  // `mainPanel` and `offersPanel` may be null.
  static Ref<TopShopCheckoutCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                            TopShopDetailCardPanel* cardPanel, TopShopMainPanel* mainPanel,
                                            NoClickPanel* noClickPanel, TopShopMyOffersPanel* offersPanel,
                                            CheckoutAisle aisle);
  void SuccessfulPurchase();  // ends the command as after a purchase

 private:
  Routine RunInternal() override;
  void OnExit() override;
  void SetUpAisle();
  void OnQuantityChanged(std::int32_t quantity);
  void ApplyChoice(const GameObject& clicked);

  // These return the checkout's result, or Back if the player didn't get the item.
  RoutineOf<Result> Proceed();
  RoutineOf<Result> Purchase();
  RoutineOf<Result> Rent();
  RoutineOf<Result> Gift();
  RoutineOf<Result> PurchaseLimitedApparel();
  RoutineOf<bool> OrderLimitedApparel();
  Routine CelebrateApparel();
  Routine ReloadLimitedApparel();

  std::shared_ptr<TopShopData> shopData;
  CheckoutAisle aisle{};
  Weak<TopShopDetailCardPanel> cardPanel;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopMyOffersPanel> offersPanel;
  Weak<NoClickPanel> noClickPanel;
};
