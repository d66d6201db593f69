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

// The signed-in player's clubs, and which club and stroke suit the shot that is being prepared.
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

// Whether the store sells any of these, or that club or its set, for coins.
bool HasCoinItem(const ItemList* items);
bool IsCoinItem(const ClubItem* club, const ItemList* items);

// The rest is about the shot of the player whose turn it is.
using SwingDef = std::shared_ptr<const SwingTypeDef>;

std::vector<ClubItem> FilterClubsBasedOnSwingType();                    // of the bag, those that can play it
std::vector<SwingType> RecommendedSwingTypesForActiveClubAndSurface();  // at least the full swing
SwingDef PickSwingTypeFromGroup(SwingType group);  // the shortest that reaches past the pin, else the longest, or none

// The one that the player chose stays, and the other follows it where it has to.
void MatchSwingTypeToClub(const std::string& clubId);
void MatchClubToSwingType(SwingType wanted);

std::vector<SwingDef> ResolvePutterSwingTypeDefArray();  // the strengths of the putter in the bag, from the weakest
void SetPutterDefs(SwingType group);
void PuttStrength(bool lessStrength);  // one step

float ClubPrecision();
float ClubDistance(const ClubDef& club, SwingType group);  // yards, with the gear's help; -1 when it can't play that
int ClubDistance();                                        // as shown before a shot
bool IsClubDistanceInFeet();                               // that figure; else it is in yards
std::string DistanceUnit();
}  // namespace ClubLogic
