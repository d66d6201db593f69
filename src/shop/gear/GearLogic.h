#pragma once
#include <map>
#include <string_view>

#include "avatar/BrandLogic.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/PlayerEquippedGear.h"
#include "shop/gear/PlayerGearProgress.h"

class GearAttribute;
class Label;
struct ApparelItem;
struct Color;
struct GetAvailableShopGearResponse;
struct GetGearProgressResponse;
struct Item;
struct Player;
struct PurchaseShopGearResponse;
struct SetPlayerEquippedGearResponse;
struct ShopGearItem;
struct SponsorPackData;
struct UpgradeGearResponse;
class DateTime;
class SetPlayerEquippedGearRequest;

// The signed-in player's gear and its bonuses. Functions that return a pointer may return null.
namespace GearLogic {
using Progress = PlayerGearProgress::GearProgressData;

inline constexpr int MaxApparelItemCount = 5;  // one for each slot, which is also a full set
inline constexpr const char* GearCodes[] = {"Headwear", "Glove", "Footwear", "Shirt", "Pants"};  // the slots
inline constexpr const char* kMalePrefix = "Vovi";  // in lower case, the prefix of men's wearable ids
inline constexpr const char* kFemalePrefix = "Zori";
inline constexpr const char* kMaleDefaultIconSuffix = "male";
inline constexpr const char* kFemaleDefaultIconSuffix = "female";

// Definitions (GearLogic.cpp)
const GearDef* GearDefFor(std::string_view gearCode);
const GearDef* GearDefForSponsorAndSlot(std::string_view sponsorCode, std::string_view slot);
std::vector<const GearDef*> AllGearDefsForSponsorAndSlot(std::string_view sponsorCode, std::string_view slot);
const GearDef::GearLevel* GearLevelFor(std::string_view gearCode, std::int32_t level);
bool IsDefaultGear(std::string_view gearCode);  // every player has it from the start
std::string GetBrandMappingNameFor(std::string_view brandId);
std::string GetShortSponsorCode(std::string_view sponsorCode);  // for the analytics

// Owned gear (GearLogic.cpp)
PlayerGearProgress& AllGearProgress();
bool IsGearProgressLoaded();
const Progress* CurrentGearProgress(std::string_view gearCode);
std::int32_t CurrentLevelForGearCode(std::string_view gearCode);  // 0: not owned
inline std::int32_t CurrentGearLevel(std::string_view gearCode) { return CurrentLevelForGearCode(gearCode); }
std::int32_t CurrentGearCardCount(std::string_view gearCode);
std::vector<Progress> AllGearProgressForGearCode(std::string_view slot, bool ignoreDefaults);
int GearCountForSlotCode(std::string_view slot);  // without the default gear
int GearCountForAllSlotCodes();                   // pieces that the player hasn't looked at yet
bool DoesPlayerOwnGear(std::string_view equipmentId);
bool HasUserSeenThisItemBefore(std::string_view gearCode);
void RecordNewItemReceived(std::string_view gearCode);
const GearDef* GearToEquipForFTE();

// For profiles: the signed-in player's gear, or that of the other player last loaded by `GearProgressCommand`.
const Progress* GearProgressOf(const Player& owner, std::string_view gearCode);

const GearConfig::UpgradeCost* UpgradeCostForGearLevelAndRarity(std::int32_t level, GearRarity rarity);
const GearConfig::UpgradeCost* FindNextUpgrade(const GearDef& gear, std::int32_t level);  // null if there is none
bool CanItemBeUpgraded(const ApparelItem& item);                                          // the player has enough cards
bool IsMaxedItem(std::int32_t cardCount);

void HandleGearProgress(const GetGearProgressResponse& reply, bool updateBlip = true);
void HandleOtherPlayersGearProgress(const GetGearProgressResponse& reply, const std::string& userId);
void HandleGearUpgrade(ApparelItem& item, const UpgradeGearResponse& reply);
void HandleSponsorPackItems(const std::vector<SponsorPackData>& packs);  // adds their cards
inline ProcessWide<Event<void()>> OnBlipChange;                          // the number of unseen pieces may have changed
inline void RefreshBlips() { OnBlipChange->Raise(); }

// Worn gear (GearOutfit.cpp). Changes stay on the client until they are saved.
PlayerEquippedGear& EquippedGear();                                // gives the bonuses; empty if no player is signed in
PlayerEquippedGear& AppearanceGear();                              // only changes the avatar's look
PlayerEquippedGear& GearForView();                                 // the one of these two that the wardrobe shows
const PlayerEquippedGear& AvatarVisualGear(const Player& player);  // the one that the player's avatar shows
void SetGear(const PlayerEquippedGear& gear);
void SetAppearanceGear(const PlayerEquippedGear& gear);
Ref<SetPlayerEquippedGearRequest> CreateSaveRequest();
void HandlePlayerGearChange(const SetPlayerEquippedGearResponse& reply);
std::string GearCodeForSlot(const PlayerEquippedGear& gear, std::string_view slot);
std::string EquippedAssetIdForSlot(const PlayerEquippedGear& gear, std::string_view slot);
bool IsEquipped(const GearDef& def, const PlayerEquippedGear& gear);
bool IsAssetEquipped(std::string_view assetId, bool checkView);  // checkView: in `GearForView()`
ApparelItem EquippedItemForSlot(std::string_view slot, bool checkView);
void EquipGear(PlayerEquippedGear& gear, const std::string& gearCode, const std::string& assetId,
               std::string_view slot);
void EquipGear(PlayerEquippedGear& gear, const ApparelItem& item, const std::string& assetIdOverride = {});
inline bool DoesGearMatch(const PlayerEquippedGear& a, const PlayerEquippedGear& b) { return a == b; }
bool SwitchGearForGender(bool isMale);                // true: some slot has changed
void FitClothes(Player& player);                      // to the player's figure
std::map<std::string, std::string> PlayerGearData();  // for the analytics

// Statistics (GearStatistics.cpp)
struct Attribute {
  std::string label;  // localised
  double value = 0;
};
double GearStatsMultiplier(const GearDef& gear);  // above 1 while the gear's set is boosted
std::vector<Attribute> AllAttributesForGearLevel(const GearDef& gear, const GearDef::GearLevel* level);
double AttributeValue(const GearDef& gear, const GearDef::GearLevel* level, std::string_view label);
bool IsAttributePercentage(std::string_view label);
bool HasGearAttributes(const ApparelItem& item);
// With `showUpgrade`, updates the item first, and also shows the values of the previous level.
void SetAttributes(ApparelItem& item, const std::vector<Ref<GearAttribute>>& rows, bool showUpgrade);
// Returns the bonuses of all equipped gear. A game caches them in `GameSession::LocalPlayerGearStats`.
std::vector<GearStats> ComputeEquippedGearStats();
bool IgnoreGearBuffs();                                                    // in the game being played
float ApplyGearDistanceBuffs(float distance, std::string_view clubClass);  // a club's distance with the gear's bonuses
float EvaluateDistanceCurve(float distance, double attributeValue);

// Sets (GearSets.cpp)
BrandSetBonus MostEligibleSetBonus();
inline BrandSetBonus SetBonus() { return MostEligibleSetBonus(); }
BrandSetBonus SponsorSetBonus(const ApparelItem& item);  // as if the item were equipped
const GearConfig::SetBonus* GetSetBonusFor(std::string_view setBonusId);
std::shared_ptr<const SponsorDef> SponsorDefFromSetBonus(const BrandSetBonus& bonus);
bool IsWildcardGear(std::string_view gearCode);
int GetWildCardCount();
std::string RequiredSetBonusLevel(std::int32_t levelRequirement);
std::string SetBonusReward(const std::string& setBonusId, double value);
void SetGearBonus(const GearConfig::SetBonusEntry& entry, const std::string& setBonusId, Label* levelLabel,
                  Label* rewardLabel);

// Names, colours and pictures (GearLooks.cpp)
std::string GearName(std::string_view gearCode);  // for the signed-in player's figure
std::string GearNameFromEquipmentID(std::string_view equipmentId);
std::string GearAssetDescription(std::string_view assetId);
std::string GearShopItemDescriptionShort(const GearDef& gear);
std::string GearShopItemDescriptionLong(const GearDef& gear);
std::string Rarity(GearRarity rarity);
Color RarityColor(GearRarity rarity);
Color RarityColorWithTransparentCommon(GearRarity rarity);
// Returns the wearable for the player's figure, or an empty string.
std::string GenderAssetId(const std::vector<std::string>& assetIds, const Player& player);
std::string GenderAssetIdForGearLevel(std::int32_t level, const GearDef& gear, const Player& player);
std::string GenderAssetIdForGearLevel(std::int32_t level, std::string_view gearCode, const Player& player);
struct Variation {
  std::string assetId;
  std::int32_t position = 0;  // of the level that unlocks it, from 1
};
std::vector<Variation> AllGearVariations(const ApparelItem& item);
bool HasColorOptions(const ApparelItem& item);
std::string WearableIcon(const std::string& code, const std::string& size, const std::string& gender);
std::string WearableIconSmallUrl(const std::string& assetId, const std::string& gender = {});
std::string WearableIconLargeUrl(const std::string& assetId, const std::string& gender = {});

// In the store (GearInStore.cpp)
std::shared_ptr<Item> ConvertShopGearItemToItem(const ShopGearItem& offer, const DateTime& nextRefresh);
void HandleShopGear(const GetAvailableShopGearResponse& reply);
void RefreshShopGear(const GetAvailableShopGearResponse& reply);
void HandleShopGearPurchase(const PurchaseShopGearResponse& reply);
void ReportBoughtPacks(const std::vector<SponsorPackData>& packs, const Item* boughtAs);  // to the analytics
std::string TextureUrl(const Item& item);
std::string TextureUrlLarge(const Item& item);
std::string TextureUrlMale(const Item& item);
std::string TextureUrlFemale(const Item& item);
std::string LogoUrl(const Item& item);
std::string ModelLogoUrl(const Item& item);
bool UseCombinedLogoModelTexture(const Item& item);
bool IsSoldOutGear(const Item& item);
}  // namespace GearLogic
