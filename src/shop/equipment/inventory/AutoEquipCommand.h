#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/equipment/inventory/BagSetup.h"

// Equips new items and saves the bag.
class AutoEquipCommand final : public TypedBaseCommand<AutoEquipCommand> {
 public:
  enum class Result { Init, ItemEquipped, FailToEquip, NoPlace };
  Result result = Result::Init;  // `Init` if the bag couldn't be loaded
  std::string replaced;          // name of a club that was replaced by one of another class, or empty

  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::vector<std::shared_ptr<ItemWrapper>>& wrappers);
  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::vector<std::shared_ptr<Item>>& items);
  static Ref<AutoEquipCommand> Create(BaseCommand* parent, const std::shared_ptr<const Item>& item);

 private:
  Routine RunInternal() override;
  std::string FindReplaced(const PlayerInventory& before, const SaveBagRequest& save) const;

  std::vector<BagSetup::NewItem> items;
};
