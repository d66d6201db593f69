#pragma once
#include <map>
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class TopShopDetailCardPanel;
class UpgradeMembershipPanel;
struct Item;
struct TopShopData;

// Offers the two memberships, and sells the chosen one on the store's card.
class UpgradeMembershipCommand final : public TypedBaseCommand<UpgradeMembershipCommand> {
 public:
  enum class Subscriptions { Plus, Premier, None };

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadSubscriptions();
  RoutineOf<bool> LoadSubscription(Subscriptions type, std::shared_ptr<Item> listed);
  std::optional<std::int32_t> PriceOf(Subscriptions type) const;  // none when the store doesn't have it
  RoutineOf<Subscriptions> ChooseSubscription();
  RoutineOf<bool> ConfirmOnCard(Subscriptions type);
  Routine Buy(Subscriptions type);

  Ref<UpgradeMembershipPanel> upgradePanel;
  Ref<TopShopDetailCardPanel> itemPanel;
  std::map<Subscriptions, std::shared_ptr<TopShopData>> shopDatas;
};
