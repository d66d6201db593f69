/*
 * Loads the present bag, lets `BagSetup` work out one that also holds the new items, sends it and
 * then updates the local record. The `Create` overloads differ only in how they fill `items`,
 * which `RunInternal` and `FindReplaced` read. Before each step that can fail, `result` is set to
 * what its failure means, so an early return leaves the right answer behind.
 */
#include "shop/equipment/inventory/AutoEquipCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Send.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/inventory/PlayerInventory.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

Ref<AutoEquipCommand> AutoEquipCommand::Create(BaseCommand* parent,
                                               const std::vector<std::shared_ptr<ItemWrapper>>& wrappers) {
  const auto command = TypedBaseCommand::Create(parent);
  for (const auto& wrapper : wrappers) {
    if (!wrapper) continue;
    // The id of the group's first item becomes `ballSetId`, which `BagSetup` prefers to the item's
    // own id when it places a ball.
    const auto firstOfGroup = wrapper->itemGroupItems.empty() ? nullptr : wrapper->itemGroupItems.front().item;
    command->items.push_back({wrapper->item, firstOfGroup ? firstOfGroup->gameObjectId : ""});
  }
  return command;
}

Ref<AutoEquipCommand> AutoEquipCommand::Create(BaseCommand* parent, const std::vector<std::shared_ptr<Item>>& items) {
  const auto command = TypedBaseCommand::Create(parent);
  for (const auto& item : items) command->items.push_back({item, ""});
  return command;
}

Ref<AutoEquipCommand> AutoEquipCommand::Create(BaseCommand* parent, const std::shared_ptr<const Item>& item) {
  const auto command = TypedBaseCommand::Create(parent);
  command->items.push_back({item, ""});
  return command;
}

// Returns the name of a club replaced by one of another class, which the player may not expect.
std::string AutoEquipCommand::FindReplaced(const PlayerInventory& before, const SaveBagRequest& save) const {
  // A club is reported if no new item shares its class and the saved bag lacks its id. For
  // example, if an "AW" club was obtained and an "LW" club had to leave for it, the name of the
  // "LW" club is returned. Only the first such club is named.
  for (const auto& club : before.equippedClubs.optionalClubs) {
    const bool hasSameClass = std::ranges::any_of(items, [&](const BagSetup::NewItem& obtained) {
      const auto def = obtained.item ? EquipmentDefRepository::Find<ClubDef>(obtained.item->gameObjectId) : nullptr;
      // An item without a club definition, such as a ball, matches each club, so one of them in
      // `items` makes the result empty.
      return !def || def->clubClass == club->clubDef->clubClass;
    });
    if (!hasSameClass && !std::ranges::count(save.clubIds, club->id)) return club->clubDef->Name();
  }
  return "";
}

Routine AutoEquipCommand::RunInternal() {
  const auto bag =
      co_await LoadBag(Ref<BaseCommand>(this), {.message = StringTable::GetString("webrequest.getinventory")});
  if (!bag) co_return;

  result = Result::NoPlace;
  // Stays as it was when the player's record is updated below, so that `FindReplaced` can compare
  // old and new.
  const PlayerInventory before(*bag);
  const auto save = BagSetup::With(before, items, PlayerLogic::IsSimpleEquipment());
  if (!save) co_return;
  result = Result::FailToEquip;
  if (!co_await Send(this, save, StringTable::GetString("rentalNotice.Equipping"))) co_return;
  // Comes only after the server has accepted the bag; a failed request leaves the local record
  // unchanged.
  PlayerLogic::UpdatePlayerEquipped(*save);
  replaced = FindReplaced(before, *save);
  result = Result::ItemEquipped;
}
