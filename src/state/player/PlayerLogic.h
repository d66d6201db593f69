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

// Owns the signed-in player's record, which every reply and event that tells of a change keeps current, and answers
// questions about it. Without a player the answer is no.
namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer();
void ClearUserData();  // what the device remembers of the player before
void PlayerUpdate();   // tells the screens that show the player

// From profiles
void HandleGetProfile(const GetProfileRequest& request);  // the player's own: makes the record or updates it in place
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer);
// The equipment changes only when it was asked for.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer);
void QueueMessages(const GetProfileRequest& request);
void HandleTurfWarStatusRequest(const TurfWarStatusRequest& request);
void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // once; urgent ones come first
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
void UpdateEquippedBallSet(const EquippedBallSetChangedEvent& event);  // of the game, not of what the player owns
void HandleBattleActiveEvent(const ClubClashEvent& event);

// What the player takes to the course, by items of the catalogue. Nothing changes for what they don't own.
void EquipItem(const Item& item);  // a ball or a club
void EquipBall(const Item& ball);
void EquipClub(const Item& club);  // in the place of one of the same class

// Clubs of the catalogue that the player rents, and whose time hasn't run out
bool ClubRentedByPlayer(const Item& item);
bool ClubSetRentedByPlayer(const ItemWrapper& set);  // by its first club

// What the gear that the player wears adds to a club of that class on the swing meter. Nothing in tournaments and while
// others play.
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
bool RemoveOwnedByPlayer(const Guid& id);  // one of them
void AddOwnedItem(const Guid& id);

// The club
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running
bool CanJoinCountryClub();
void ClearCCData();

// The membership
bool LocalPlayerHasJexMembership();
const PowerUpItem* GetPremierMembershipPowerUpItem(const Player& player);
JexMembershipStatus GetPlayerMembershipStatus(const Player& player);  // of an item that hasn't run out
JexMembershipStatus GetMembershipStatusFromString(std::string_view itemId);
JexMembershipStatus CurrentMembershipStatus();
std::int32_t MostPasses();  // for club games, that the player can hold

std::optional<Tier> TierNameToTierEnum(std::string name);  // also "Tour Pro"
std::string TierOrHallOfFame(Tier tier, bool hallOfFame);  // localised

// Results of games against others, by user id
void UpdateUserStatData(const std::string& userId, const MultiPlayerStatData& data);
void RemoveUserStatData(const std::string& userId);
const MultiPlayerStatData* FindUserStatData(const std::string& userId);
}  // namespace PlayerLogic
