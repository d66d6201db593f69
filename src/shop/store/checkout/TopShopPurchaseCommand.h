#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class BoughtPacks;
class NoClickPanel;
struct BaseEvent;
struct GearItemPurchaseEvent;
struct TopShopData;

// Buys the selection, and shows its receipt or opens its packs.
class TopShopPurchaseCommand final : public TypedBaseCommand<TopShopPurchaseCommand> {
 public:
  enum class Result { Back, Success, Recommendation };
  Result result = Result::Back;  // also after a pack, so that the player can buy the next one

  static Ref<TopShopPurchaseCommand> Create(BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData,
                                            NoClickPanel* noClickPanel);

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Buy();
  Routine ShowReceipt();

  // The game server announces the gear that the store has sold.
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnPiecesArrived(const GearItemPurchaseEvent& event);
  Routine OpenPacks();

  std::shared_ptr<TopShopData> shopData;
  Weak<NoClickPanel> noClickPanel;
  Ref<BoughtPacks> packs;
};
