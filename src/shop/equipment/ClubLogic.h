#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/terms/SwingType.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct ClubDef;
struct ClubSetDef;
struct ItemList;
struct SwingTypeDef;

// The signed-in player's clubs, and the choice of a club and a swing type for the active shot.
namespace ClubLogic {
std::vector<ClubItem> CreateClubItems(const std::vector<ClubItemData>& data);
void UpdateEquippedClubs(std::vector<ClubItem>& clubs, const std::vector<ClubItemData>& equipped);

// Rentals
bool PlayerHasEquippedExpiredClubs();
bool PlayerHasUnEquippedRentalClub();
bool PlayerHasExpiringRentalClub(TimeSpan within);
bool PlayerHasExpiredDiscountClubs();
std::string ExpiredTimerFormat(TimeSpan left);  // 2D 01H 05M, 25:02:03, 59:03

// Sets, by their names
std::shared_ptr<const ClubSetDef> GetClubSet(const ClubItem* club);
std::shared_ptr<const ClubSetDef> GetClubSetById(std::string_view name);
bool IsClubSetRented(std::string_view itemName);
const ClubItem* GetFirstRentalSetItem(std::string_view itemName);

// Return whether the store sells any of the items, or the club or its set, for coins.
bool HasCoinItem(const ItemList* items);
bool IsCoinItem(const ClubItem* club, const ItemList* items);

// The functions below are about the active shot.
using SwingDef = std::shared_ptr<const SwingTypeDef>;

std::vector<ClubItem> FilterClubsBasedOnSwingType();                    // equipped clubs that allow the swing type
std::vector<SwingType> RecommendedSwingTypesForActiveClubAndSurface();  // never empty: at least the full swing
SwingDef PickSwingTypeFromGroup(SwingType group);  // the shortest past the pin, else the longest; may be null

// Set the club or the swing type, and change the other one only if the two don't match.
void MatchSwingTypeToClub(const std::string& clubId);
void MatchClubToSwingType(SwingType wanted);

std::vector<SwingDef> ResolvePutterSwingTypeDefArray();  // the strengths of the putter in the bag, from the weakest
void SetPutterDefs(SwingType group);
void PuttStrength(bool lessStrength);  // one step

float ClubPrecision();
float ClubDistance(const ClubDef& club, SwingType group);  // yards with gear bonuses; -1 if the club lacks the swing
int ClubDistance();                                        // for display before a shot, in feet or yards
bool IsClubDistanceInFeet();                               // whether `ClubDistance()` is in feet instead of yards
std::string DistanceUnit();
}  // namespace ClubLogic
