#pragma once
#include <memory>
#include <vector>

#include "shop/equipment/EquipmentOption.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct BagDef;
struct BallSetDef;
struct ClubDef;
struct GetInventoryResponse;

// The player's items and the bag, as of a reply from the game server. Each reply creates a new object.
struct PlayerInventory {
  using EquipmentType = EquipmentOption::EquipmentType;
  using OptionType = EquipmentOption::OptionType;

  struct InventoryData {
    virtual ~InventoryData() = default;
    EquipmentType type = EquipmentType::Ball;
    OptionType optionType = OptionType::Driver;
    std::string id;  // id of the definition, or key of a club set
    bool isEquipped = false;
  };
  struct BagData : InventoryData {
    std::shared_ptr<const BagDef> bagDef;
    std::optional<BagItemData> bagItemData;
  };
  struct BallData : InventoryData {
    std::shared_ptr<const BallSetDef> ballSetDef;
    std::int32_t count = 0;
    std::int32_t degradation = 0;  // hits made with the present ball
    std::int32_t revision = 0;
  };
  struct ClubData : InventoryData {
    std::shared_ptr<const ClubDef> clubDef;
    bool isRented = false, isExpired = false;
    DateTime expiredOn;
  };
  struct ClubSetData : ClubData {  // with the definition of its first club
    std::string setId;
  };
  using Entry = std::shared_ptr<InventoryData>;
  using Clubs = std::vector<std::shared_ptr<ClubData>>;

  struct EquippedClubs {
    std::shared_ptr<BagData> equippedBag;
    std::shared_ptr<BallData> equippedBall;
    std::shared_ptr<ClubSetData> equippedIronSet;
    std::shared_ptr<ClubData> equippedPutter;
    Clubs optionalClubs;
    std::vector<std::shared_ptr<const ClubDef>> endedRentals;  // expired rentals that still occupy optional places
  };
  struct ClubSet {
    std::string key;
    Clubs clubs;
  };

  explicit PlayerInventory(const GetInventoryResponse& reply);

  std::vector<Entry> AllInventoryOfSelectedType() const;
  std::vector<Entry> InventoryForEquipmentType(EquipmentType type, std::string_view clubClass) const;
  const BagItemData* BagDataForBagId(std::string_view bagId) const;
  const ClubSet* FindClubSet(std::string_view key) const;
  static bool RequiredClubsEquipped(const EquippedClubs& equipped);

  std::vector<Entry> inventory;  // the clubs that haven't expired, then their sets, the balls and the bags
  EquippedClubs equippedClubs;
  std::vector<ClubSet> clubSets;
  std::vector<BagItemData> bagItemData;
  bool containsExpiredClubs = false;  // in the bag

  // The filter of `AllInventoryOfSelectedType`
  EquipmentType selectedType = EquipmentType::Club;
  OptionType selectedTab = OptionType::Driver;

 private:
  void AddClub(const ClubItemData& data);
  void PackToSet(const std::shared_ptr<ClubData>& club);
  void CreateClubSet(const ClubSet& members);
  void AddBall(const BallItemData& data);
  void AddBag(const BagItemData& data);
  bool ClubForSelectedTab(const ClubData& club) const;
};
