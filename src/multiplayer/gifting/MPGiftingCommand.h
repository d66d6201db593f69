#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/PlayerEquippedBall.h"
#include "shop/catalogue/Item.h"
#include "social/gifts/GiftingRecipient.h"

class MPGiftingPanel;
class PurchaseFlowCommand;
struct CountryClubData;
struct FeaturePurchase;

// Gives a ball, passes or another item to a player or a club.
class MPGiftingCommand : public TypedBaseCommand<MPGiftingCommand> {
 public:
  enum class DisplayMode { Ball, Pass, IndividualPass, Item };
  struct GiftingAction {
    DisplayMode giftType = DisplayMode::Ball;
    Guid itemId;
    std::string groupItemId;
    std::int32_t quantity = 1;
    std::string userName;
    std::int32_t totalPrice = 0;  // credits
  };

  DisplayMode mode = DisplayMode::Ball;
  GiftingRecipient player;                              // a ball goes to the opponent when nobody is named
  std::shared_ptr<const CountryClubData> club;          // whose active members get a pass each
  std::vector<PlayerEquippedBall> playerEquippedBalls;  // the gift is the ball that the recipient uses
  std::string gameItemId;                               // only needed for items
  bool showError = false;                               // tells the player if the item isn't sold
  GiftingAction giftingAction;                          // what the player pays for

 private:
  struct Gift {
    std::shared_ptr<const Item> item;
    std::int32_t price = 0;
    Guid id;               // of the item, or of the group that it is sold in
    std::string groupKey;  // key of the item within the group
  };

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void ChooseGift();
  RoutineOf<std::int32_t> CountActiveMembers();  // 0: no active members, or the request failed
  RoutineOf<std::optional<Gift>> FindGift();
  Routine Offer(Gift gift);
  Routine Purchase();
  FeaturePurchase PurchaseGiftForRemotePlayer() const;
  Routine Tell(std::string message);

  std::int32_t activePlayers = 0;  // of the club
  Ref<MPGiftingPanel> giftingPanel;
  Ref<PurchaseFlowCommand> purchaseFlowCommand;
};
