#include "shop/store/checkout/TopShopEquipCommand.h"

#include "shop/catalogue/Item.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/store/TopShopData.h"

static EquipmentOption::OptionType PlaceOfSelection(const TopShopData& shopData) {
  const Item& item = *shopData.selectedItem;
  if (item.itemType == ItemType::Ball) return EquipmentOption::OptionType::Ball;
  const auto* club = dynamic_cast<const Item::Club*>(&item);
  if (club && !club->itemSetGuid) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(shopData.Chosen().item->gameObjectId);
    return EquipmentLogic::ClubClassToOptionType(def ? def->clubClass : club->clubType);
  }
  const auto set = EquipmentDefRepository::FindClubSet(item.name);
  return EquipmentLogic::FindOptionType(set ? set->clubClass : "").value_or(EquipmentOption::OptionType::Driver);
}

Ref<TopShopEquipCommand> TopShopEquipCommand::Create(BaseCommand* parent, const TopShopData& shopData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->optionType = PlaceOfSelection(shopData);
  return command;
}

Routine TopShopEquipCommand::RunInternal() {
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this, optionType));
}
