/*
 * Works out the content of a bag and packs it into a `SaveBagRequest`, which the caller has to
 * send. `With` and `Without` both start from the equipped items, held by place in `Places`. `With`
 * puts each new item in turn over what it replaces, so later items see the places already taken by
 * earlier ones. `Without` leaves out the removed ids. The request lists the clubs that shall be in
 * the bag, not just the changes.
 */
#include "shop/equipment/inventory/BagSetup.h"

#include "engine/data/Text.h"
#include "net/api/equipment/SaveBagRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BagDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/inventory/PlayerInventory.h"

namespace BagSetup {
namespace {
using ClubDefs = std::vector<std::shared_ptr<const ClubDef>>;
using OptionType = EquipmentOption::OptionType;

// The equipped items, by place.
struct Places {
  // `ironSetId` is the key of a club set, not the id of a club; it is resolved into single irons
  // when the request is filled.
  std::string ballSetId, putterId, ironSetId;
  ClubDefs optionalClubs;
};

// A place with nothing equipped becomes an empty id.
std::string IdOf(const std::shared_ptr<PlayerInventory::InventoryData>& entry) { return entry ? entry->id : ""; }

Places EquippedPlaces(const PlayerInventory& inventory) {
  const auto& equipped = inventory.equippedClubs;
  Places places{IdOf(equipped.equippedBall), IdOf(equipped.equippedPutter), IdOf(equipped.equippedIronSet), {}};
  // Optional clubs are kept as definitions, because their class and category decide which of them
  // a new club replaces.
  for (const auto& club : equipped.optionalClubs) places.optionalClubs.push_back(club->clubDef);
  return places;
}

// Returns whether `clubs` contains the club afterwards. In a custom bag, exactly one club must have its class, or only
// the player can say which one to replace.
bool PlaceOptionalClub(ClubDefs& clubs, const std::shared_ptr<const ClubDef>& club, bool isSimpleEquipment) {
  const auto isSameClass = [&](const auto& other) { return other->clubClass == club->clubClass; };
  const auto isSameKind = [&](const auto& other) {
    return EquipLogic::GetCategoryForClub(*other) == EquipLogic::GetCategoryForClub(*club);
  };
  // A club that is already there succeeds at once, before the rule for custom bags could refuse
  // it.
  if (std::ranges::any_of(clubs, [&](const auto& other) { return other->id == club->id; })) return true;
  // Tested before the free places: a custom bag with two "LW" clubs, or with none, refuses another
  // "LW" club even if it has room.
  if (!isSimpleEquipment && std::ranges::count_if(clubs, isSameClass) != 1) return false;
  // While there is room nothing is replaced, even if a club of the same class is present.
  if (clubs.size() < MostOptionalClubs) {
    clubs.push_back(club);
    return true;
  }
  // In a full bag a club of the same class goes first, then one of the same category. With five
  // clubs, none of the new class but two of its category, the first of these two is replaced; with
  // none of its category the club has no place.
  auto replaced = std::ranges::find_if(clubs, isSameClass);
  if (replaced == clubs.end()) replaced = std::ranges::find_if(clubs, isSameKind);
  if (replaced == clubs.end()) return false;
  *replaced = club;
  return true;
}

// The clubs of a bundle replace all clubs of the same categories.
bool PlaceBundle(Places& places, const ClubSetDef& bundle) {
  // Collected first and added after the removal below, so that two clubs of one category within
  // the bundle don't push each other out.
  ClubDefs optional;
  for (const std::string& id : Split(bundle.itemList, ",")) {
    const auto club = EquipmentDefRepository::Find<ClubDef>(id);
    const OptionType kind = EquipLogic::GetCategoryForEquipment(club.get());
    // Each iron of the bundle names its set; if they differ, the last one counts.
    if (kind == OptionType::IronSet) places.ironSetId = club->inventoryDisplay.subSetDefId;
    if (kind == OptionType::Putter) places.putterId = id;
    if (EquipmentLogic::IsOptionalClub(kind)) optional.push_back(club);
  }
  std::erase_if(places.optionalClubs, [&](const auto& club) {
    return std::ranges::any_of(optional, [&](const auto& other) {
      return EquipLogic::GetCategoryForClub(*other) == EquipLogic::GetCategoryForClub(*club);
    });
  });
  std::ranges::copy(optional, std::back_inserter(places.optionalClubs));
  // The places have been changed even if the limit is exceeded, so the caller must discard them on
  // false, as `With` does.
  return places.optionalClubs.size() <= MostOptionalClubs;
}

bool Place(Places& places, const NewItem& obtained, bool isSimpleEquipment) {
  const std::string& id = obtained.item->gameObjectId;
  const auto def = EquipmentDefRepository::Find(id);
  const auto* set = dynamic_cast<const ClubSetDef*>(def.get());
  if (set && set->isBundle) return PlaceBundle(places, *set);
  const OptionType kind = EquipLogic::GetCategoryForEquipment(def.get());
  // Irons are found by the key of their set, and for an iron set the item carries that key in its
  // name, not in its id.
  if (kind == OptionType::IronSet) places.ironSetId = obtained.item->name;
  if (kind == OptionType::Putter) places.putterId = id;
  if (kind == OptionType::Ball) places.ballSetId = obtained.ballSetId.empty() ? id : obtained.ballSetId;
  // Other kinds are finished here, also those that none of the tests above has put anywhere.
  if (!EquipmentLogic::IsOptionalClub(kind)) return true;
  return PlaceOptionalClub(places.optionalClubs, EquipmentDefRepository::Find<ClubDef>(id), isSimpleEquipment);
}

Ref<SaveBagRequest> RequestWithoutClubs(const PlayerInventory& inventory, const std::string& ballSetId) {
  const auto request = New<SaveBagRequest>();
  request->ballId = ballSetId;
  if (const auto& bag = inventory.equippedClubs.equippedBag; bag && !bag->id.empty()) {
    request->bagId = bag->id;
    // A set number is sent only for a bag whose definition allows a saved setup.
    if (bag->bagDef && bag->bagDef->isSaveSetup)
      request->bagSetNumber = EquipLogic::GetBagSetNumber(bag->id, inventory);
  }
  return request;
}
}  // namespace

Ref<SaveBagRequest> With(const PlayerInventory& inventory, const std::vector<NewItem>& items, bool isSimpleEquipment) {
  Places places = EquippedPlaces(inventory);
  const auto& ended = inventory.equippedClubs.endedRentals;
  // Ended rentals count for the class test and for the limit. Four running clubs and one ended
  // rental make a full list of five, so a new club replaces one of them instead of being added.
  std::ranges::copy(ended, std::back_inserter(places.optionalClubs));  // new clubs may take their places
  for (const NewItem& obtained : items) {
    if (obtained.item && !Place(places, obtained, isSimpleEquipment)) return nullptr;
  }
  std::erase_if(places.optionalClubs, [&](const auto& club) { return std::ranges::count(ended, club); });
  // The set must be among the clubs of this inventory, since the request needs the ids of its
  // irons. An empty or unknown key gives null, as a missing place does.
  const auto* irons = inventory.FindClubSet(places.ironSetId);
  if (!irons) return nullptr;

  const auto request = RequestWithoutClubs(inventory, places.ballSetId);
  request->clubIds.push_back(places.putterId);
  for (const auto& iron : irons->clubs) request->clubIds.push_back(iron->id);
  for (const auto& club : places.optionalClubs) request->clubIds.push_back(club->id);
  return request;
}

// Unlike `With`, this doesn't return null: a missing putter or iron set is left out of the list.
Ref<SaveBagRequest> Without(const PlayerInventory& inventory, const std::vector<std::string>& removedClubIds) {
  const Places places = EquippedPlaces(inventory);
  const auto request = RequestWithoutClubs(inventory, places.ballSetId);
  request->replacementIds = removedClubIds;
  const auto stays = [&](const std::string& id) { return !id.empty() && !std::ranges::count(removedClubIds, id); };

  if (stays(places.putterId)) request->clubIds.push_back(places.putterId);
  for (const auto& club : places.optionalClubs) {
    if (stays(club->id)) request->clubIds.push_back(club->id);
  }
  // The irons stay or go together. The key of the set is compared with the removed ids, so the id
  // of a single iron removes nothing here.
  if (const auto* irons = inventory.FindClubSet(places.ironSetId); irons && stays(places.ironSetId)) {
    for (const auto& iron : irons->clubs) request->clubIds.push_back(iron->id);
  }
  return request;
}
}  // namespace BagSetup
