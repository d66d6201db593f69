/*
 * Reads and changes the signed-in player's record, which the client session holds. Changes to
 * balances, experience and club data go through Update, which skips them without a player and
 * otherwise raises PlayerUpdate afterwards. Changes to the owned items don't raise it; loading the
 * list raises onInventory instead. Messages, club permissions and results of other users are kept
 * in the session, so they work without a player.
 */
#include "state/player/PlayerLogic.h"

#include <algorithm>

#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "multiplayer/MultiPlayerStatData.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/transport/ClientSession.h"
#include "shop/gear/PowerUpLogic.h"
#include "state/player/BalanceMark.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

namespace PlayerLogic {
// Returns a reference to the session's own pointer, which is null while there is no player and
// changes when the session's player does. Copy it to hold on to one record.
const std::shared_ptr<Player>& CurrentPlayer() { return ClientSession::Instance().activePlayer; }

void ClearUserData() {
  Settings::Remove(PlayerPrefsKey::FirstTimeInMainMenu);
  SetDisplaySavePrompt(false);
}

// Changes the current player, if there is one, and tells the screens.
template <class Change>
static void Update(const Change& change) {
  // A copy of the pointer, so the record outlives the notification even if a subscriber replaces
  // the session's player.
  const auto player = CurrentPlayer();
  if (!player) return;
  change(*player);
  player->PlayerUpdate();
}
void PlayerUpdate() {
  // The empty change leaves just the null check and the notification.
  Update([](Player&) {});
}

void AddPendingMessageId(const std::string& messageId, bool isUrgent) {
  auto& pending = ClientSession::Instance().pendingMessages;
  const bool isQueued =
      std::any_of(pending.begin(), pending.end(), [&](const MessageDef& one) { return one.messageId == messageId; });
  // A queued message keeps its place, even if it now arrives as urgent.
  if (messageId.empty() || isQueued) return;
  // Urgent messages go to the very front, so the latest urgent one comes before earlier ones.
  pending.insert(isUrgent ? pending.begin() : pending.end(), {messageId, isUrgent});
}

void AddCoins(std::int32_t amount) {
  // Adds directly, without recording the change for BalanceMark, so a later SetCoinBalance won't
  // add it to the server's figure.
  Update([&](Player& player) { player.coins += amount; });
}
void SetCoinBalance(std::int64_t coins) {
  // CoinsBy runs before the assignment and still sees the shown balance, which it compares with
  // the result to detect news.
  Update([&](Player& player) { player.coins = BalanceMark::CoinsBy(coins, player); });
}
void SetCreditBalance(std::int32_t credits) {
  Update([&](Player& player) { player.credits = BalanceMark::CreditsBy(credits, player); });
}
void AddExperience(std::int32_t amount) {
  Update([&](Player& player) { player.experience += amount; });
}
bool HasEnoughCoins(std::int64_t price) { return CurrentPlayer() && CurrentPlayer()->coins >= price; }
bool HasEnoughCredits(std::int32_t price) { return CurrentPlayer() && CurrentPlayer()->credits >= price; }

void ClearOwnedItems() {
  // Leaves an empty list rather than none, so the inventory counts as loaded afterwards.
  if (CurrentPlayer()) CurrentPlayer()->ownedItems.emplace();
}
void SetOwnedItems(const GetPlayerInventoryItemsRequest& request) {
  if (!CurrentPlayer()) return;
  // Also creates the list, which the loop below needs. The request must already have its response.
  ClearOwnedItems();
  for (const auto& item : request.response->items) CurrentPlayer()->ownedItems->push_back(item->id);
  CurrentPlayer()->onInventory.Raise();
}
bool PlayerHasInventory() { return CurrentPlayer() && CurrentPlayer()->ownedItems; }
bool OwnedByPlayer(const Guid& id) {
  if (!PlayerHasInventory()) return false;
  const auto& owned = *CurrentPlayer()->ownedItems;
  return std::find(owned.begin(), owned.end(), id) != owned.end();
}
bool RemoveOwnedByPlayer(const Guid& id) {
  if (!OwnedByPlayer(id)) return false;
  auto& owned = *CurrentPlayer()->ownedItems;
  // Erases only the first match, so further copies stay owned. The check above guarantees that
  // there is one.
  owned.erase(std::find(owned.begin(), owned.end(), id));
  return true;
}
void AddOwnedItem(const Guid& id) {
  // An item may arrive before the list was loaded; the list is then started here. The second check
  // fails only without a player.
  if (!PlayerHasInventory()) ClearOwnedItems();
  if (PlayerHasInventory()) CurrentPlayer()->ownedItems->push_back(id);
}

bool InCountryClub() { return CurrentPlayer() && CurrentPlayer()->csCountryClubId > 0; }
bool ActiveCCEvent() { return CurrentPlayer() && !CurrentPlayer()->currentEventId.empty(); }
// Allowed from level 3.
bool CanJoinCountryClub() { return CurrentPlayer() && CurrentPlayer()->level > 2; }
void ClearCCData() {
  Update([](Player& player) {
    player.countryClub.clear();
    player.csCountryClubId = 0;
  });
  ClientSession::Instance().clubPermissions.clear();
}

bool LocalPlayerHasJexMembership() { return CurrentPlayer() && CurrentPlayer()->hasPremierMembership; }
const PowerUpItem* GetPremierMembershipPowerUpItem(const Player& player) {
  return player.GetPowerUpItemByBenefitType(PowerUpDef::BenefitType::PremierMembership);
}
JexMembershipStatus GetMembershipStatusFromString(std::string_view itemId) {
  // Only the start of the id is compared, so ids with any ending after the prefix count.
  if (itemId.starts_with("JEX_PLUS_MEMBER")) return JexMembershipStatus::Plus;
  return itemId.starts_with("JEX_PREMIER_MEMBER") ? JexMembershipStatus::Premier : JexMembershipStatus::None;
}
JexMembershipStatus GetPlayerMembershipStatus(const Player& player) {
  const PowerUpItem* item = GetPremierMembershipPowerUpItem(player);
  // A missing or expired item gives None, whatever its id.
  return item && !item->IsExpired() ? GetMembershipStatusFromString(item->id) : JexMembershipStatus::None;
}
JexMembershipStatus CurrentMembershipStatus() {
  return CurrentPlayer() ? GetPlayerMembershipStatus(*CurrentPlayer()) : JexMembershipStatus::None;
}
// Looks for the limit first in the definition of the player's own membership item, then in the
// general definition for the current status. Players without membership, and definitions without
// membership details, get 1.
std::int32_t MostPasses() {
  if (!LocalPlayerHasJexMembership()) return 1;
  const PowerUpItem* item = GetPremierMembershipPowerUpItem(*CurrentPlayer());
  auto def = item ? item->Def() : nullptr;
  if (!def) def = PowerUpLogic::GetMembershipDef(CurrentMembershipStatus());
  return def && def->premierMembership ? def->premierMembership->passMaximum : 1;
}

std::string TierOrHallOfFame(Tier tier, bool hallOfFame) {
  return hallOfFame ? StringTable::GetString("HallOfFame") : LocalizationLogic::TierItemToLocalizedString(tier);
}

void UpdateUserStatData(const std::string& userId, const MultiPlayerStatData& data) {
  // Stores a new immutable copy instead of changing the old one, so holders of the earlier shared
  // pointer keep consistent data.
  ClientSession::Instance().userIdToStatDataMap.insert_or_assign(userId,
                                                                 std::make_shared<const MultiPlayerStatData>(data));
}
void RemoveUserStatData(const std::string& userId) { ClientSession::Instance().userIdToStatDataMap.erase(userId); }
const MultiPlayerStatData* FindUserStatData(const std::string& userId) {
  const auto& known = ClientSession::Instance().userIdToStatDataMap;
  const auto found = known.find(userId);
  // The map owns the result. Use it before the next update or removal for this user, which may
  // free it.
  return found == known.end() ? nullptr : found->second.get();
}
}  // namespace PlayerLogic
