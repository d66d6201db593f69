#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/equipment/inventory/BagSetup.h"

// Puts what the player has just got into the bag, and saves the bag.
class AutoEquipCommand final : public TypedBaseCommand<AutoEquipCommand> {
 public:
  enum class Result { Init, ItemEquipped, FailToEquip, NoPlace };
  Result result = Result::Init;  // It stays so when the bag couldn't be fetched.
  std::string replaced;          // The club that has made room for one of another kind; empty for none.

  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::vector<std::shared_ptr<ItemWrapper>>& wrappers);
  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::vector<std::shared_ptr<Item>>& items);
  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::shared_ptr<const Item>& item);

 private:
  Routine RunInternal() override;
  std::string FindReplaced(const PlayerInventory& before, const SaveBagRequest& save) const;

  std::vector<BagSetup::NewItem> items;
};
