#pragma once
#include <memory>

#include "engine/object/ProcessWide.h"
#include "state/player/Player.h"

class GetPlayerInventoryItemsRequest;
class GetProfileRequest;
class SaveBagRequest;
class TurfWarStatusRequest;
struct BaseEvent;
struct ClubClashEvent;
struct EquippedBallSetChangedEvent;
struct GetInventoryResponse;
struct Item;
struct ItemWrapper;
struct PurchaseApparelAppearanceResponse;
struct ScratchOpResponse;
struct SetBonusRewards;
struct SetFteCheckpointResponse;
struct SpinOpResponse;
struct MultiPlayerStatData;
enum class JexMembershipStatus;

// Queries and changes of the signed-in player's record. Without a player, queries return false.
namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer();
void ClearUserData();  // settings of the previous player
void PlayerUpdate();   // tells the screens that show the player

// From profiles
void HandleGetProfile(const GetProfileRequest& request);  // creates or updates the signed-in player's record
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer);
// Changes the equipment only if the request asked for it.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer);
void QueueMessages(const GetProfileRequest& request);
void HandleTurfWarStatusRequest(const TurfWarStatusRequest& request);
void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // ignores duplicates; urgent messages go first
inline ProcessWide<Event<void(const TurfWarData&)>> OnTurfWarStateChange;

// From other replies
void UpdatePlayerInventory(const GetInventoryResponse& inventory);
void UpdatePlayerEquipped(const SaveBagRequest& request);
void HandleApparelAppearancePurchase(const PurchaseApparelAppearanceResponse& purchase);
void HandleFteProgressionResponse(const SetFteCheckpointResponse& progress);
void UpdatePlayerFromSpinResponse(const SpinOpResponse& spin);
void UpdatePlayerFromScratchResponse(const ScratchOpResponse& scratch);
void HandleCollectCoinGameRewards(const SetBonusRewards& rewards);

// From pushed events
void HandleOnEventReceived(const BaseEvent& event);
void UpdateEquippedBallSet(const EquippedBallSetChangedEvent& event);  // only in the current game
void HandleBattleActiveEvent(const ClubClashEvent& event);

// Equip items of the catalogue. Items that the player doesn't own are ignored.
void EquipItem(const Item& item);  // a ball or a club
void EquipBall(const Item& ball);
void EquipClub(const Item& club);  // replaces the club of the same class

// Whether the player currently rents a club of the catalogue
bool ClubRentedByPlayer(const Item& item);
bool ClubSetRentedByPlayer(const ItemWrapper& set);  // checks only the first club

// Swing meter bonuses of the equipped gear for a class of clubs. They are 0 in tournaments and on other players' turns.
bool ArePlayerEquippedGearActive();
float GetGearMeterSpeed(std::string_view clubClass);     // seconds
float GetGearSweetValue(std::string_view clubClass);     // per cent of the meter
float GetGearAccuracyValue(std::string_view clubClass);  // per cent of the meter

// Balances
void AddCoins(std::int32_t amount);
void SetCoinBalance(std::int64_t coins);
void SetCreditBalance(std::int32_t credits);
void AddExperience(std::int32_t amount);
bool HasEnoughCoins(std::int64_t price);
bool HasEnoughCredits(std::int32_t price);

// Items of the catalogue that the player owns; the list is absent until it was loaded
void ClearOwnedItems();
void SetOwnedItems(const GetPlayerInventoryItemsRequest& request);
bool PlayerHasInventory();
bool OwnedByPlayer(const Guid& id);
bool RemoveOwnedByPlayer(const Guid& id);  // removes one copy
void AddOwnedItem(const Guid& id);

// The club
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running
bool CanJoinCountryClub();
void ClearCCData();

// The membership
bool LocalPlayerHasJexMembership();
const PowerUpItem* GetPremierMembershipPowerUpItem(const Player& player);
JexMembershipStatus GetPlayerMembershipStatus(const Player& player);  // None if expired
JexMembershipStatus GetMembershipStatusFromString(std::string_view itemId);
JexMembershipStatus CurrentMembershipStatus();
std::int32_t MostPasses();  // maximum number of passes for club games

std::optional<Tier> TierNameToTierEnum(std::string name);  // accepts spaces, as in "Tour Pro"
std::string TierOrHallOfFame(Tier tier, bool hallOfFame);  // localised

// Results of games against others, by user id
void UpdateUserStatData(const std::string& userId, const MultiPlayerStatData& data);
void RemoveUserStatData(const std::string& userId);
const MultiPlayerStatData* FindUserStatData(const std::string& userId);
}  // namespace PlayerLogic
