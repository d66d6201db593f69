#pragma once
#include <memory>

#include "engine/object/ProcessWide.h"
#include "player/Player.h"

class GetProfileRequest;
struct MultiPlayerStatData;

// Owns the signed-in player's record, which every reply and event that tells of a change keeps current, and answers
// questions about it. Without a player the answer is no.
namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer();
void PlayerUpdate();  // tells the screens that show the player

// From profiles
void HandleGetProfile(const GetProfileRequest& request);  // the player's own: makes the record or updates it in place
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer);
// The equipment changes only when it was asked for.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer);
void QueueMessages(const GetProfileRequest& request);
void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // once; urgent ones come first
inline ProcessWide<Event<void(const TurfWarData&)>> OnTurfWarStateChange;

// Balances
void AddCoins(std::int32_t amount);
void SetCoinBalance(std::int64_t coins);
void SetCreditBalance(std::int32_t credits);
void AddExperience(std::int32_t amount);
bool HasEnoughCoins(std::int64_t price);
bool HasEnoughCredits(std::int32_t price);

// Items of the catalogue that the player owns; the list is absent until it was loaded
void ClearOwnedItems();
void SetOwnedItems(std::vector<Guid> ids);
bool PlayerHasInventory();
bool OwnedByPlayer(const Guid& id);
bool RemoveOwnedByPlayer(const Guid& id);  // one of them
void AddOwnedItem(const Guid& id);

// The club
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running
void ClearCCData();

bool LocalPlayerHasJexMembership();

// Results of games against others, by user id
void UpdateUserStatData(const std::string& userId, const MultiPlayerStatData& data);
void RemoveUserStatData(const std::string& userId);
const MultiPlayerStatData* FindUserStatData(const std::string& userId);
}  // namespace PlayerLogic
