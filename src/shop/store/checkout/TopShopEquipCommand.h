#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/equipment/EquipmentOption.h"

struct TopShopData;

// Opens the equipment screen where the new item belongs, for the player to place it by hand.
class TopShopEquipCommand final : public TypedBaseCommand<TopShopEquipCommand> {
 public:
  static Ref<TopShopEquipCommand> Create(BaseCommand* parent, const TopShopData& shopData);

 private:
  Routine RunInternal() override;

  EquipmentOption::OptionType optionType = EquipmentOption::OptionType::Driver;
};
