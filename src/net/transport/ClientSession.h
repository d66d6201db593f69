#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/object/ProcessWide.h"

class GameModeChallengeValues;
struct CCInvitation;
struct ChatMessage;
struct CountryClubNewLevelMessage;
struct FriendData;
struct GameSession;
struct Invitation;
struct ItemInboxRepositoryData;
struct MPEndGameResult;
struct MultiPlayerStatData;
struct NewLevelMessage;
struct NewTierMessage;
struct OtherMessage;
struct Player;
struct RavorerGame;
struct SwingDeviceSession;
struct VelmoraGameSession;
struct WinnersCircleEvent;

// A server message that is still to be fetched and shown.
struct MessageDef {
  std::string messageId;
  bool isUrgent = false;
};

ENUM(FriendListCacheType, None, Friends, CC)

// The signed-in player, and the data that features share until the sign-out. Data only: signing in and out fill and
// clear the session.
struct ClientSession {
  ClientSession();
  ~ClientSession();

  static void Init() { *instance = std::make_shared<ClientSession>(); }
  static ClientSession& Instance() {
    if (!*instance) Init();
    return **instance;
  }

  // The client, independent of the player
  std::optional<std::string> cachedClientIP, cachedForwardIP;  // absent until looked up
  std::optional<std::string> clientId;                         // given by the admission queue

  // The player
  bool isLoggedIn = false;
  std::string userId = "Guest", username = "Guest";
  std::optional<std::string> sessionId;
  std::shared_ptr<Player> activePlayer;
  bool ezSwingWarning = false, originalSwingMeterWarning = false;  // already shown
  void ResetWarnings() { ezSwingWarning = originalSwingMeterWarning = false; }

  // The game
  std::shared_ptr<GameSession> activeGameSession;
  std::shared_ptr<VelmoraGameSession> ActiveVelmoraGameSession() const;  // null unless the game is at a venue
  std::shared_ptr<RavorerGame> activeRavorerGame;
  std::shared_ptr<GameModeChallengeValues> challengeValues;  // absent until fetched
  std::shared_ptr<MPEndGameResult> multiplayerGameResults;   // never null
  bool gameEndResultObtained = false;
  std::map<std::string, std::shared_ptr<const MultiPlayerStatData>> userIdToStatDataMap;
  std::string recentPlayer;                                // the last opponent's user id
  std::shared_ptr<SwingDeviceSession> swingDeviceSession;  // never null

  // Events under way; empty when there is none
  std::string activeShootoutId, activeTieredSpenderId;
  std::vector<WinnersCircleEvent> winnersCircleEvents;
  bool shouldCheckForWinnersCircle = true;

  // Still to be shown
  std::vector<MessageDef> pendingMessages;  // urgent ones first
  std::vector<NewLevelMessage> newLevelMessages;
  std::vector<NewTierMessage> newTierMessages;
  std::vector<CountryClubNewLevelMessage> newCountryClubLevelMessages;
  std::vector<OtherMessage> messages;                      // gifts and others
  std::vector<std::shared_ptr<ChatMessage>> chatMessages;  // shared with the rows that show them
  std::vector<std::shared_ptr<Invitation>> invitations;
  std::vector<std::shared_ptr<CCInvitation>> countryClubInvitations;
  std::shared_ptr<ItemInboxRepositoryData> itemInboxRepositoryData;
  bool shouldDisplayPlayerConsent = false;

  // Friends
  std::vector<std::shared_ptr<FriendData>> friends, pendingFriends;
  FriendListCacheType friendListCache = FriendListCacheType::None;  // the list that `friends` holds
  std::vector<std::string> pendingFriendUserIds;                    // senders of friend requests since the last load
  std::vector<std::string> blockedUserIds;
  std::int32_t friendReferralCount = 0;  // friends who joined through the player's invitation

  std::map<std::string, bool> clubPermissions;
  std::vector<std::string> singleInventoryItemIds;  // items that a player can own only once
  bool hasTriggeredRatingAction = false;            // the player was asked for a store review
  std::int32_t coinGameStreak = 0;
  bool forceEnablePuttVisualization = false;

 private:
  static inline ProcessWide<std::shared_ptr<ClientSession>> instance;
};
