/*
 * Turns a reply of the server into entries that can be listed and filtered. The constructor adds
 * clubs, then iron sets, then balls and bags; each entry goes into `inventory`, and an equipped
 * one also takes its place in `equippedClubs`. Irons are first gathered by key in `clubSets`, and
 * each group then gets an entry of its own. The queries at the end read these lists and change
 * nothing.
 */
#include "shop/equipment/inventory/PlayerInventory.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "shop/equipment/BagDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentLogic.h"

PlayerInventory::PlayerInventory(const GetInventoryResponse& reply) : bagItemData(reply.bagItems) {
  for (const ClubItemData& club : reply.clubItems) AddClub(club);
  // Has to follow the loop over the clubs, because only then is each group complete.
  for (const ClubSet& members : clubSets) CreateClubSet(members);
  for (const BallItemData& ball : reply.ballItems) AddBall(ball);
  for (const BagItemData& bag : reply.bagItems) AddBag(bag);
}

void PlayerInventory::AddClub(const ClubItemData& data) {
  // Expired clubs don't become entries. One in the bag sets the flag whatever its kind, but only
  // an optional club with a known definition is remembered as an ended rental.
  if (data.isExpired) {
    containsExpiredClubs |= data.isInBag;
    const auto def = data.isInBag ? EquipmentDefRepository::Find<ClubDef>(data.clubId) : nullptr;
    if (def && EquipmentLogic::IsOptionalClub(EquipLogic::GetCategoryForClub(*def))) {
      equippedClubs.endedRentals.push_back(def);
    }
    return;
  }
  const auto club = std::make_shared<ClubData>();
  club->clubDef = EquipmentDefRepository::Find<ClubDef>(data.clubId);
  // Each club entry made here thus has a definition, which the filters below read without a test.
  if (!club->clubDef) return DebugUtils::LogWarning("The inventory lists a club without a definition: " + data.clubId);
  club->type = EquipmentType::Club;
  club->id = data.clubId;
  club->isRented = data.isRented;
  club->expiredOn = data.utcRentalExpired;
  club->isEquipped = data.isInBag;
  inventory.push_back(club);

  const OptionType kind = EquipLogic::GetCategoryForClub(*club->clubDef);
  // Such a club stays in `inventory` with the default option type, but takes no place in the bag
  // even if the reply marks it as equipped.
  if (kind == OptionType::Invalid) return;
  club->optionType = kind;
  // Irons are grouped whether equipped or not. The set takes the place in the bag, not the single
  // iron.
  if (kind == OptionType::IronSet) return PackToSet(club);
  if (!club->isEquipped) return;
  if (kind == OptionType::Putter) {
    equippedClubs.equippedPutter = club;
  } else {
    equippedClubs.optionalClubs.push_back(club);
  }
}

void PlayerInventory::PackToSet(const std::shared_ptr<ClubData>& club) {
  const std::string& key = club->clubDef->inventoryDisplay.subSetDefId;
  // A group is created together with its first club and is therefore not empty, which
  // `CreateClubSet` relies on. The search below is needed because adding to the vector may move
  // its elements.
  if (!FindClubSet(key)) clubSets.push_back({key, {}});
  std::ranges::find(clubSets, key, &ClubSet::key)->clubs.push_back(club);
}

void PlayerInventory::CreateClubSet(const ClubSet& members) {
  // The first iron speaks for the set: if it isn't equipped, the set counts as not equipped,
  // whatever the others say.
  const ClubData& first = *members.clubs.front();
  const auto set = std::make_shared<ClubSetData>();
  set->id = set->setId = members.key;
  set->type = EquipmentType::Club;
  set->optionType = OptionType::IronSet;
  set->clubDef = first.clubDef;
  set->isEquipped = first.isEquipped;
  set->isRented = first.isRented;
  // If several sets are marked as equipped, the last one counts; the putter, the ball and the bag
  // follow the same rule.
  if (set->isEquipped) equippedClubs.equippedIronSet = set;
  inventory.push_back(set);
}

void PlayerInventory::AddBall(const BallItemData& data) {
  const auto ball = std::make_shared<BallData>();
  ball->type = EquipmentType::Ball;
  ball->optionType = OptionType::Ball;
  ball->id = data.ballId;
  // Null if the definition is unknown; unlike a club, the ball is listed all the same.
  ball->ballSetDef = EquipmentDefRepository::Find<BallSetDef>(data.ballId);
  ball->count = data.count;
  ball->degradation = data.degradation;
  ball->revision = data.revision;
  ball->isEquipped = data.isEquipped;
  if (ball->isEquipped) equippedClubs.equippedBall = ball;
  inventory.push_back(ball);
}

void PlayerInventory::AddBag(const BagItemData& data) {
  const auto bag = std::make_shared<BagData>();
  bag->type = EquipmentType::Bag;
  bag->optionType = OptionType::Bag;
  bag->id = data.bagId;
  bag->bagItemData = data;
  // May be null as well, so test it before use, as `BagSetup` does.
  bag->bagDef = EquipmentDefRepository::Find<BagDef>(data.bagId);
  bag->isEquipped = data.isEquipped;
  if (bag->isEquipped) equippedClubs.equippedBag = bag;
  inventory.push_back(bag);
}

// The entries of a type; of clubs only those that pass the test.
template <class ClubTest>
static auto EntriesOf(std::vector<PlayerInventory::Entry> entries, PlayerInventory::EquipmentType type,
                      const ClubTest& passes) {
  // `entries` is a copy, so the inventory itself keeps its entries. The cast also succeeds for
  // club sets, which derive from clubs and must pass the same test; balls and bags are judged by
  // type alone.
  std::erase_if(entries, [&](const PlayerInventory::Entry& entry) {
    const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(entry.get());
    return entry->type != type || (club && !passes(*club));
  });
  return entries;
}

std::vector<PlayerInventory::Entry> PlayerInventory::AllInventoryOfSelectedType() const {
  return EntriesOf(inventory, selectedType, [&](const ClubData& club) { return ClubForSelectedTab(club); });
}

std::vector<PlayerInventory::Entry> PlayerInventory::InventoryForEquipmentType(EquipmentType type,
                                                                               std::string_view clubClass) const {
  // Single irons and their set are both listed if the class fits, since a set has the definition
  // of its first iron.
  return EntriesOf(inventory, type, [&](const ClubData& club) { return club.clubDef->clubClass == clubClass; });
}

bool PlayerInventory::ClubForSelectedTab(const ClubData& club) const {
  const std::string& clubClass = club.clubDef->clubClass;
  // A class named like the tab passes at once, for single clubs and sets alike.
  if (clubClass == NameOf(selectedTab)) return true;
  if (EquipmentLogic::FindOptionType(clubClass) != selectedTab) return false;
  // Under the tab of the iron sets, a single iron that gets this far is left out, while the set
  // formed from it is shown.
  return selectedTab != OptionType::IronSet || dynamic_cast<const ClubSetData*>(&club);
}

const BagItemData* PlayerInventory::BagDataForBagId(std::string_view bagId) const {
  return FindFirst(bagItemData, &BagItemData::bagId, bagId);
}

// Null if there is no such set. The result points into `clubSets`, so don't keep it beyond this
// object or a change to that list.
const PlayerInventory::ClubSet* PlayerInventory::FindClubSet(std::string_view key) const {
  return FindFirst(clubSets, &ClubSet::key, key);
}

// Optional clubs and the bag may be missing.
bool PlayerInventory::RequiredClubsEquipped(const EquippedClubs& equipped) {
  return equipped.equippedBall && equipped.equippedIronSet && equipped.equippedPutter;
}
