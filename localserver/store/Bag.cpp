/*
 * Shows a player's equipment and changes it: the bag by slots, the owned items as a list,
 * equipping, and selling for credits. Each request builds its own Catalogue and passes pointers to
 * its wares around; items are compared by address, so pointers from two catalogues must not be
 * mixed. Which item lies in which slot is worked out by LayoutOf, and changes to the bag go
 * through PutInBag and PackInSlotOrder. WriteSlots turns the result into XML, both for reading the
 * bag and as the answer to Equip.
 */
#include "store/Bag.h"

#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Avatars.h"
#include "store/BagLayout.h"
#include "store/Belongings.h"
#include "store/Merit.h"
#include "store/Offers.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kResalePercent = 50;  // as the shop's settings tell the client

// The items that the player can put into this kind of slot. Items in the bag come last.
std::vector<const Ware*> UsableOfKind(const Player& player, const Catalogue& catalogue, const std::string& kind) {
  std::vector<const Ware*> usable;
  // Two passes over the catalogue, first for the items outside the bag, then for those in it;
  // within a pass the catalogue's order stays.
  for (const bool isEquipped : {false, true}) {
    for (const Ware& ware : catalogue.wares) {
      if (SlotOf(ware) == kind && IsUsable(player, ware) && IsEquipped(player, ware) == isEquipped)
        usable.push_back(&ware);
    }
  }
  return usable;
}

// The cheapest item that is at least as good in every respect as the one in the bag, unless the player owns one as
// good.
const Ware* FindRecommended(const Player& player, const Catalogue& catalogue, const std::string& kind,
                            const BagLayout& bag) {
  const auto usable = UsableOfKind(player, catalogue, kind);
  const auto isInBag = [&](const Ware* ware) {
    return std::ranges::any_of(bag, [&](const auto& place) { return place.second == ware; });
  };
  // No usable item of the kind may be as good as the candidate, and the candidate must be as good
  // as the one in the bag. With 5/5 in the bag, 6/5 is a step up, but 7/4 isn't, being worse in
  // one respect. Against items outside the bag, 7/4 would pass. If the player has nothing of the
  // kind, each ware counts as a step up.
  const auto isStepUp = [&](const Ware& ware) {
    return std::ranges::all_of(usable, [&](const Ware* owned) {
      return !IsAsGood(*owned, ware) && (IsAsGood(ware, *owned) || !isInBag(owned));
    });
  };
  const int level = player.profile.first_child().attribute("Level").as_int(1);
  const Ware* recommended = nullptr;
  for (const Ware& ware : catalogue.wares) {
    const auto data = ware.definition.child("zazUrazData");
    // Wares without parts or without a price are never recommended.
    if (SlotOf(ware) != kind || ware.parts.empty() || !ware.price || !isStepUp(ware)) continue;
    // Missing attributes read as 0 and false, so a ware without them is open to any level and
    // visible.
    if (data.attribute("minimumLevel").as_int() > level || data.attribute("isHidden").as_bool()) continue;
    if (*data.attribute("replacementId").value()) continue;
    // Of two equally cheap wares the earlier one in the catalogue stays.
    if (!recommended || ware.price < recommended->price) recommended = &ware;
  }
  return recommended;
}

// Woods and hybrids may swap slots without making the bag a custom one, and so may the two wedges.
bool IsAtHome(const Ware& ware, const std::string& slot) {
  // Maps the kinds that may be swapped to one name: a Hybrid in the Wood slot gives "Wood" on both
  // sides and is at home, a Hybrid in the SandWedge slot is not.
  const auto family = [](const std::string& kind) {
    return kind == "Hybrid" ? "Wood" : kind == "LobWedge" ? "SandWedge" : kind;
  };
  return family(SlotOf(ware)) == family(slot);
}

// Writes one InventorySlot for each name in kSlots, filled or not. The player may be someone other
// than call.player, as GetOwnedItems also uses this to show another player's bag.
void WriteSlots(const StoreCall& call, const Player& player, const Catalogue& catalogue, Reply& reply) {
  const bool equippedOnly = Find(call.query, "equipped") == "1";
  const bool isCustomMode = player.profile.first_child().attribute("CustomEquipment").as_bool();
  bool holdsCustom = false;
  pugi::xml_document document;
  auto inventory = document.append_child("Inventory");
  auto slots = inventory.append_child("Slots");
  BagLayout layout = LayoutOf(player, catalogue);
  for (const char* name : kSlots) {
    // For an empty slot this adds a null entry to the layout. FindRecommended can live with it,
    // since it only compares the entries with real wares.
    const Ware* held = layout[name];
    // With equipped=1 the list starts empty, so the held item is the only one that the slot shows.
    auto wares = equippedOnly ? std::vector<const Ware*>() : UsableOfKind(player, catalogue, name);
    // Clients take the first item for the equipped one.
    if (const Ware* first = held && (IsAtHome(*held, name) || wares.empty()) ? held : BestOf(wares)) {
      // Erasing before inserting keeps the item from appearing twice. A Hybrid held in the Wood
      // slot isn't in the list of woods; then nothing is erased and it is just put in front.
      std::erase(wares, first);
      wares.insert(wares.begin(), first);
    }
    // A club from another family doesn't lead the list if the slot has usable items of its own
    // kind. It then shows up as CustomItem in custom mode, and the flag below tells the client
    // about it in any case.
    holdsCustom |= held && !IsAtHome(*held, name);

    auto slot = slots.append_child("InventorySlot");
    AddText(slot, "SlotType", name);
    auto items = slot.append_child("Items");
    for (const Ware* ware : wares) WriteItemOf(player, *ware, items.append_child("ItemThumbnail"));
    if (held && isCustomMode) WriteItemOf(player, *held, slot.append_child("CustomItem"));
    const Ware* recommended = FindRecommended(player, catalogue, name, layout);
    if (recommended && Find(call.query, "returnRecommended") == "1") {
      WriteOffer(player, *recommended, slot.append_child("RecommendedItem"));
    }
  }
  AddText(inventory, "CustomEquipment", isCustomMode || holdsCustom ? "true" : "false");
  reply.body = ToText(document);
}

// Unknown and unowned ids give different errors. An expired rental passes: EquipOne refuses it
// itself, while Equip leaves it to the packing, which puts another item in its place.
const Ware& OwnedWare(const Player& player, const Catalogue& catalogue, const std::string& id) {
  const Ware* ware = catalogue.Find(id);
  if (!ware) throw StoreError{"ZazUraz_ItemNotFound", "There is no such item: " + id};
  if (!FindOwned(player, *ware)) throw StoreError{"ZazUraz_EquipError", "The player doesn't own " + id};
  return *ware;
}

// Only clubs with a price that the player owns outright; rentals can't be turned into credits.
bool CanBeSold(const Player& player, const Ware& ware) {
  const auto owned = FindOwned(player, ware);
  return ware.type == "Club" && ware.price > 0 && owned && !owned.attribute("IsRented").as_bool();
}

// Whole credits, rounded down but at least 1: a retail price of 45 gives 45 * 50 / 100 = 22, and a
// price of 1 gives 0, raised to 1. Multiplying first matters, as 50 / 100 alone would be 0.
int ResalePrice(const Ware& ware) { return std::max(ware.priceRetail * kResalePercent / 100, 1); }

}  // namespace

void GetSlots(StoreCall& call, Reply& reply) { WriteSlots(call, *call.player, Catalogue(call.world), reply); }

void GetOwnedItems(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  // With a csUserId the answer is that player's slots, not a list of items.
  if (Has(call.form, "csUserId")) {
    const Player* player = call.world.FindByNumber(call.Field("csUserId"));
    if (!player) throw StoreError{"User_NotFound", "There is no such player."};
    return WriteSlots(call, *player, catalogue, reply);
  }
  // The last part of the path is the wanted type: "/Club" lists clubs only, and a path that ends
  // in "/" lists all types.
  const std::string type = call.path.substr(call.path.rfind('/') + 1);
  if (type == "Avatar") return GetAvatars(call, reply);
  pugi::xml_document document;
  auto list = document.append_child("ItemList");
  auto items = list.append_child("Items");
  for (const Ware& ware : catalogue.wares) {
    const auto owned = FindOwned(*call.player, ware);
    // For an item that isn't owned the node is empty and this reads as false; the next line then
    // skips the item.
    const bool isRented = owned.attribute("IsRented").as_bool();
    if (!owned || (!type.empty() && ware.type != type) || (isRented && Find(call.query, "rentals") != "1")) continue;
    if (Find(call.query, "equipped") == "1" && !IsEquipped(*call.player, ware)) continue;
    const auto item = items.append_child("Item");
    WriteOffer(*call.player, ware, item);
    // Each part gets a copy of the whole entry with its own GameObjectID, next to the entry of the
    // set. A rented set of 8 irons thus yields 9 items, and TotalItems counts them all.
    if (!isRented || ware.parts.size() < 2) continue;
    // The game server knows a rented set only by its irons, so these are named too.
    for (const std::string& iron : ware.parts) items.append_copy(item).child("GameObjectID").text() = iron.c_str();
  }
  AddText(list, "TotalItems", std::to_string(std::distance(items.begin(), items.end())));
  AddText(list, "TotalPages", "1");
  reply.body = ToText(document);
}

void Equip(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  std::vector<const Ware*> chosen;
  for (const std::string& id : Split(call.Field("ballId") + "," + call.Field("clubIds"), ',')) {
    // An unknown or unowned id throws here, before the bag is touched, so the choice is taken as a
    // whole or not at all. Empty ids, as from a missing ballId, are skipped.
    if (!id.empty()) chosen.push_back(&OwnedWare(*call.player, catalogue, id));
  }
  // The order of clubIds is kept up to here because it can decide the slots.
  PackInSlotOrder(*call.player, catalogue, chosen);
  WriteSlots(call, *call.player, catalogue, reply);
}

void EquipOne(StoreCall& call, Reply& reply) {
  if (call.Field("itemType") == "Avatar") return EquipAvatar(call, reply);
  const Catalogue catalogue(call.world);
  const Ware& ware = OwnedWare(*call.player, catalogue, call.Field("gameObjectId"));
  if (!IsUsable(*call.player, ware)) throw StoreError{"ZazUraz_EquipError", "The rental has run out."};
  PutInBag(*call.player, catalogue, ware);
}

void GetSellableItems(StoreCall& call, Reply& reply) {
  // The comparison is exact: "true" or "1" would not leave out the equipped items.
  const bool onlyUnequipped = Find(call.query, "notEquipped") == "True";
  const Catalogue catalogue(call.world);
  pugi::xml_document document;
  auto list = document.append_child("SellableItemList");
  auto items = list.append_child("Items");
  for (const Ware& ware : catalogue.wares) {
    const bool isEquipped = IsEquipped(*call.player, ware);
    if (!CanBeSold(*call.player, ware) || (onlyUnequipped && isEquipped)) continue;
    auto entry = items.append_child("SellableItem");
    WriteItemOf(*call.player, ware, entry.append_child("Item"));
    AddText(entry, "IsEquipped", isEquipped ? "true" : "false");
    AddText(entry, "SellPrice", std::to_string(ResalePrice(ware)));
  }
  AddText(list, "TotalItems", std::to_string(std::distance(items.begin(), items.end())));
  reply.body = ToText(document);
}

// Ids that are unknown, can't be sold or are in the bag are skipped without an error. Count and
// Amount tell the client what was really sold.
void Sell(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  pugi::xml_document document;
  auto response = document.append_child("SellResponse");
  auto sold = response.append_child("SoldItems");
  int count = 0, amount = 0;
  for (const std::string& id : Split(call.Field("items"), ',')) {
    const Ware* ware = catalogue.Find(id);
    if (!ware || !CanBeSold(*call.player, *ware) || IsEquipped(*call.player, *ware)) continue;
    Take(*call.player, *ware);
    AddText(sold, "guid", ware->id);
    amount += ResalePrice(*ware);
    ++count;
  }
  // The credits are added once, as a sum: items worth 22 and 1 bring 23.
  if (amount) AddCredits(*call.player, amount);
  AddText(response, "Count", std::to_string(count));
  AddText(response, "Amount", std::to_string(amount));
  reply.body = ToText(document);
}

}  // namespace localserver
