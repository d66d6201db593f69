#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class NoClickPanel;
class TopShopDetailCardPanel;
class TopShopMainPanel;
class TopShopMyOffersPanel;
struct TopShopData;

enum class CheckoutAisle;

// Turns an item's card into its checkout, lets the player choose style, loft and quantity, and hands what they confirm
// to the flow that pays for it. After a flow that fails, the player is on the checkout again.
class TopShopCheckoutCommand final : public TypedBaseCommand<TopShopCheckoutCommand> {
 public:
  enum class Result { Back, Purchased, PurchasedLimitedApparel, Gifted, Rented, Recommendation };
  Result result = Result::Back;

  // The store's own two panels may be absent.
  static Ref<TopShopCheckoutCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                            TopShopDetailCardPanel* cardPanel, TopShopMainPanel* mainPanel,
                                            NoClickPanel* noClickPanel, TopShopMyOffersPanel* offersPanel,
                                            CheckoutAisle aisle);
  void SuccessfulPurchase();  // ends it as a purchase does

 private:
  Routine RunInternal() override;
  void OnExit() override;
  void SetUpAisle();
  void OnQuantityChanged(std::int32_t quantity);
  void ApplyChoice(const GameObject& clicked);

  // Each of these answers the checkout's result, or Back when nothing was had.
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
