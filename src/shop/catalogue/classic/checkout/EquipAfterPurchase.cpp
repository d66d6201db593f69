/*
 * Turns a shop item into the inventory entry that the player will own, and works out which ids the
 * bag should hold once that entry is equipped. Describe picks one of three builders, which look up
 * a definition and copy its class into a fresh entry. BallToSave and ClubsToSave then combine such
 * an entry with an inventory reply. Nothing is sent or stored here, so the caller has to save the
 * returned ids.
 */
#include "shop/catalogue/classic/checkout/EquipAfterPurchase.h"

#include <algorithm>

#include "net/api/equipment/GetInventoryRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentLogic.h"

namespace EquipAfterPurchase {
namespace {
using EquipmentDefRepository::Find;
using EquipmentType = PlayerInventory::EquipmentType;
using OptionType = PlayerInventory::OptionType;

// Fills only the fields that the entry types share. The pointer stays mutable so that the caller
// can add its own definition before the entry becomes part of a Bought.
template <class Data>
std::shared_ptr<Data> NewEntry(std::string id, EquipmentType type, OptionType optionType) {
  const auto entry = std::make_shared<Data>();
  entry->id = std::move(id);
  entry->type = type;
  entry->optionType = optionType;
  return entry;
}

Bought DescribeBall(const Item& item) {
  const auto balls = Find<BallSetDef>(item.gameObjectId);
  if (!balls) return {};
  const auto entry = NewEntry<PlayerInventory::BallData>(item.gameObjectId, EquipmentType::Ball, OptionType::Ball);
  entry->ballSetDef = balls;
  return {entry, balls};
}

Bought DescribeClub(const Item& item) {
  const auto club = Find<ClubDef>(item.gameObjectId);
  if (!club) return {};
  const auto entry = NewEntry<PlayerInventory::ClubData>(item.gameObjectId, EquipmentType::Club,
                                                         EquipmentLogic::ClubClassToOptionType(club->clubClass));
  entry->clubDef = club;
  return {entry, club};
}

Bought DescribeSet(const Item& item, EquipmentType type) {
  // Sets are found by the item's name, whereas balls and single clubs are found by gameObjectId.
  const auto set = Find<ClubSetDef>(item.name);
  if (!set) return {};
  // The id is the set's display name, because WithSet looks the definition up again by this id.
  const auto entry = NewEntry<PlayerInventory::ClubSetData>(set->inventoryDisplay.name, type,
                                                            EquipmentLogic::ClubClassToOptionType(set->clubClass));
  entry->setId = set->id;
  return {entry, set};
}

// A club belongs to a set if its display name is the key of one. Single clubs and clubs without a
// definition give null.
std::shared_ptr<const ClubSetDef> SetOf(const ClubItemData& owned) {
  const auto club = Find<ClubDef>(owned.clubId);
  return club ? Find<ClubSetDef>(club->inventoryDisplay.name) : nullptr;
}

// Returns the bag's clubs with the bought one first, in place of the first club of its class.
std::vector<std::string> WithClub(const PlayerInventory::ClubData& bought, const std::vector<ClubItemData>& owned) {
  const auto replaced = std::ranges::find_if(owned, [&](const ClubItemData& other) {
    const auto club = Find<ClubDef>(other.clubId);
    return other.isInBag && club && club->clubClass == bought.clubDef->clubClass;
  });
  std::vector<std::string> ids{bought.id};
  for (const ClubItemData& club : owned) {
    // With a driver D and a putter P in the bag, buying putter Q gives {Q, D}. If no club of that
    // class is in the bag, nothing is dropped; the test for end() must come first, since replaced
    // can't be dereferenced then.
    if (club.isInBag && (replaced == owned.end() || club.clubId != replaced->clubId)) ids.push_back(club.clubId);
  }
  return ids;
}

// Replaces the first set of the same class in the bag, unless that is the bought set itself, as a former rental.
std::vector<std::string> WithSet(const PlayerInventory::ClubSetData& bought, const std::vector<ClubItemData>& owned) {
  const auto boughtSet = Find<ClubSetDef>(bought.id);
  const auto replaced = std::ranges::find_if(owned, [&](const ClubItemData& club) {
    const auto set = SetOf(club);
    return club.isInBag && set && set->clubClass == boughtSet->clubClass;
  });
  const auto replacedSet = replaced == owned.end() ? nullptr : SetOf(*replaced);
  std::vector<std::string> ids;
  for (const ClubItemData& club : owned) {
    const auto set = SetOf(club);
    // Clubs of the bought set are taken even when they aren't in the bag yet. The test for a null
    // set keeps single clubs: when no set is replaced, replacedSet is null too, and the comparison
    // alone would drop them.
    if (set == boughtSet || (club.isInBag && (!set || set != replacedSet))) ids.push_back(club.clubId);
  }
  return ids;
}
}  // namespace

Bought Describe(const Item& item) {
  if (dynamic_cast<const Item::Ball*>(&item)) return DescribeBall(item);
  // Whatever is neither a ball nor a club is treated as a full set, and comes back empty if no set
  // has its name. A club item with an itemSetGuid is also a set, but keeps the type Club, which
  // ClubsToSave relies on.
  if (!dynamic_cast<const Item::Club*>(&item)) return DescribeSet(item, EquipmentType::ClubSet);
  return item.itemSetGuid ? DescribeSet(item, EquipmentType::Club) : DescribeClub(item);
}

bool HasOnePlace(const InventoryData& bought) {
  return (bought.optionType == OptionType::IronSet && bought.type == EquipmentType::Club) ||
         bought.optionType == OptionType::Putter || bought.optionType == OptionType::Ball;
}

std::string BallToSave(const InventoryData& bought, const ItemWrapper& wrapper, const GetInventoryResponse& inventory) {
  if (bought.type == EquipmentType::Ball) {
    // The first option, if it has an item, stands for the chosen colour and has its own id, which
    // takes precedence over the id of the base ball.
    const auto color = wrapper.itemGroupItems.empty() ? nullptr : wrapper.itemGroupItems.front().item;
    return color ? color->gameObjectId : bought.id;
  }
  // Buying clubs leaves the ball as it is, so the equipped one is returned, or an empty id if
  // there is none.
  const auto equipped = std::ranges::find_if(inventory.ballItems, &BallItemData::isEquipped);
  return equipped == inventory.ballItems.end() ? "" : equipped->ballId;
}

std::vector<std::string> ClubsToSave(const InventoryData& bought, const GetInventoryResponse& inventory) {
  if (bought.type == EquipmentType::Club) {
    // Both sets and single clubs can have the type Club, so the dynamic type decides. The cast
    // below holds because Describe builds only these two kinds of entry with that type.
    if (const auto* set = dynamic_cast<const PlayerInventory::ClubSetData*>(&bought)) {
      return WithSet(*set, inventory.clubItems);
    }
    return WithClub(static_cast<const PlayerInventory::ClubData&>(bought), inventory.clubItems);
  }
  // For a ball or an entry of type ClubSet, the clubs in the bag stay unchanged.
  std::vector<std::string> ids;
  for (const ClubItemData& club : inventory.clubItems) {
    if (club.isInBag) ids.push_back(club.clubId);
  }
  return ids;
}
}  // namespace EquipAfterPurchase
