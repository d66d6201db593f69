/*
 * Manages the session from sign-in to sign-out and answers questions about it. Most of the state
 * is in the `ClientSession` singleton, while the settings keep what must survive a restart: the
 * cookie, the social id and the id of the last player. Both kinds of sign-in end in
 * `HandleCommonLogin`, and both ways out go through `EndSession`, which replaces the whole
 * `ClientSession`. Sign-in and sign-out must alternate, as each throws when the session is already
 * in the state it leads to.
 */
#include "state/session/SessionLogic.h"

#include "account/consent/GDPRManager.h"
#include "account/networks/FacebookManager.h"
#include "core/commands/CommandHook.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/settings/GameModeChallengeValues.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/api/multiplayer/GetInviteInfoRequest.h"
#include "net/api/players/AddToProfileRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/session/AutoLoginRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "services/EventLogic.h"
#include "services/credits/TapjoyManager.h"
#include "social/FriendData.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerWide.h"
#include "state/session/PushedEvents.h"

namespace SessionLogic {
bool IsLoggedIn() { return ClientSession::Instance().isLoggedIn; }
const std::shared_ptr<GameSession>& ActiveGameSession() { return ClientSession::Instance().activeGameSession; }

static constexpr const char *cookieKey = PlayerPrefsKey::AutoLoginCookie, *socialIdKey = PlayerPrefsKey::SocialLoginId;

bool HasAutoLoginCredentials() { return Settings::Has(cookieKey); }
bool HasSocialLoginCredentials() { return Settings::Has(socialIdKey); }
std::string SavedSocialId() { return Settings::Text(socialIdKey); }
void SaveAutoLoginCredentials(const std::string& socialNetworkId, const std::string& cookie) {
  Settings::SetText(cookieKey, cookie);
  // Removing the id matters when a player without a social network follows one with it: the old id
  // would otherwise stay beside the new cookie.
  if (socialNetworkId.empty()) {
    Settings::Remove(socialIdKey);
  } else {
    Settings::SetText(socialIdKey, socialNetworkId);
  }
  Settings::Save();
}

static constexpr const char* cookieName = "Jex";

// Brings the cookies of both request handlers in line with the settings. The old cookie is removed
// first, so that one left by a failed sign-in disappears even if nothing is saved.
void RestoreSavedCookie() {
  for (CookieJar* jar : {&RavorerRequestHandler::Instance().cookies, &ZazUrazRequestHandler::Instance().cookies}) {
    jar->Remove(cookieName);
    if (HasAutoLoginCredentials()) jar->Add(cookieName, Settings::Text(cookieKey));
  }
}

// The cookie has to go from both jars as well as the settings, or requests would keep sending it
// until the client restarts.
void DeleteAutoLoginCredentials() {
  RavorerRequestHandler::Instance().cookies.Remove(cookieName);
  ZazUrazRequestHandler::Instance().cookies.Remove(cookieName);
  Settings::Remove(cookieKey);
  Settings::Save();
}

// Removes the last player's settings, which are otherwise kept across restarts and failed sign-ins.
static void ForgetNotes() {
  for (const char* gear : {PlayerPrefsKey::headWearCount, PlayerPrefsKey::shirtCount, PlayerPrefsKey::pantsCount,
                           PlayerPrefsKey::gloveCount, PlayerPrefsKey::footWearCount, PlayerPrefsKey::ownedGearItems}) {
    Settings::Remove(gear);
  }
  Settings::Remove(PlayerPrefsKey::NotedUserId);
  Settings::Save();
  GDPRManager::ResetConsent();
  SwingDeviceLogic::ClearSkyTrakInfo();
}

void HandleLogin(const LoginRequest& request) {
  const LoginResponse& response = *request.response;
  HandleCommonLogin(response.sessionId, response.status.userId, response.status.username);
}
void HandleAutoLogin(const AutoLoginRequest& request) {
  const AutoLoginResponse& response = *request.response;
  HandleCommonLogin(response.sessionId, response.status.userId, response.status.username);
}
// The check comes first, so that a second sign-in throws before it has changed anything.
void HandleCommonLogin(const std::string& sessionId, const std::string& userId, const std::string& username) {
  ClientSession& session = ClientSession::Instance();
  if (session.isLoggedIn) throw std::logic_error("Attempted to login while already logged in.");
  // The new id is also the default, so a first sign-in, with nothing noted, forgets nothing. If
  // "7" is noted, signing in as "7" keeps that player's values, and signing in as "9" clears them.
  if (Settings::Text(PlayerPrefsKey::NotedUserId, userId) != userId) {  // the last player never signed out
    PlayerWideState::ForgetPlayer();
    ForgetNotes();
  }
  Settings::SetText(PlayerPrefsKey::NotedUserId, userId);
  Settings::Save();

  // Events that arrive before the profile is loaded are ignored by the handler, so listening can
  // start this early.
  ListenToEvents();
  session.username = username;
  session.sessionId = sessionId;
  session.userId = userId;
  session.isLoggedIn = true;
  session.ResetWarnings();
  RavorerRequestHandler::Instance().sessionId = sessionId;
}

// Leaves the settings alone, so that `AbandonSignIn` can use it too; `HandleLogout` clears them
// itself.
static void EndSession() {
  ClientSession& session = ClientSession::Instance();
  if (!session.isLoggedIn) throw std::logic_error("Attempted to logout while not logged in.");
  IgnoreEvents();
  // Has to come before the session is replaced, since that drops `activePlayer`.
  if (session.activePlayer && !session.activePlayer->facebookUserId.empty()) FacebookManager::Logout();

  // Only data that belongs to the client itself is kept for the next player.
  ClientSession next;
  // A new member of `ClientSession` is reset at sign-out unless it is copied here.
  next.cachedClientIP = session.cachedClientIP;
  next.cachedForwardIP = session.cachedForwardIP;
  next.clientId = session.clientId;
  session = std::move(next);
  // Resets the `PlayerWide` values, which live outside `ClientSession` and would otherwise reach
  // the next player.
  PlayerWideState::ForgetPlayer();

  EventLogic::LogMobileRegistration("Complete_Logout", "MobileRegistration", "HandleLogout");
  EventLogic::LogAnonymousSession();
  RavorerRequestHandler::Instance().sessionId.reset();
  ZazUrazRequestHandler::Instance().SetAuthToken({});
}

// `EndSession` goes first because it throws without a session, and then nothing saved is lost.
void HandleLogout() {
  EndSession();
  ForgetNotes();
  DeleteAutoLoginCredentials();
}
// A sign-in can fail before or after `HandleCommonLogin`, and `EndSession` would throw in the
// first case. The noted user id stays, so that the next sign-in can still tell whether the player
// has changed.
void AbandonSignIn() {
  if (IsLoggedIn()) EndSession();
  RestoreSavedCookie();
}

void StartSession() {
  EventLogic::LogPlayerSession();
  TapjoyManager::Instance().CreateSession();
}

// Not the opposite of `IsSessionComplete`: without a game, both are false.
bool InGame() { return ActiveGameSession() && !ActiveGameSession()->isComplete; }
bool IsSessionComplete() { return ActiveGameSession() && ActiveGameSession()->isComplete; }
bool IsMultiplayerGame() { return ActiveGameSession() && ActiveGameSession()->IsMultiplayer(); }

// Null without a game, which the callers below treat as nobody's turn.
static std::shared_ptr<Player> PlayerOnTurn() {
  return ActiveGameSession() ? ActiveGameSession()->ActivePlayer() : nullptr;
}
bool IsPlayer(int csUserId) {
  return PlayerLogic::CurrentPlayer() && PlayerLogic::CurrentPlayer()->csUserId == csUserId;
}
bool IsActiveSessionPlayer(int csUserId) {
  const auto player = PlayerOnTurn();
  return player && player->csUserId == csUserId;
}
// Compares `userId`, whereas `IsActiveSessionPlayer` compares the numeric `csUserId`.
bool AmITheActiveSessionPlayer() {
  const auto player = PlayerOnTurn();
  return player && PlayerLogic::CurrentPlayer() && player->userId == PlayerLogic::CurrentPlayer()->userId;
}

// Null without a game or a player, so the queries below answer false in both cases.
std::shared_ptr<PlayerGameSession> CurrentPlayerGameSession() {
  return ActiveGameSession() && PlayerLogic::CurrentPlayer()
             ? ActiveGameSession()->FindPlayerGameSessionByPlayerId(PlayerLogic::CurrentPlayer()->userId)
             : nullptr;
}
bool UsedCCPass() {
  const auto session = CurrentPlayerGameSession();
  return session && session->usedCountryClubPass;
}
bool UsedCCSuperPass() {
  const auto session = CurrentPlayerGameSession();
  return session && session->usedSuperPass;
}
// The results must be set before `gameEndResultObtained`, as they are read as soon as the flag is
// true.
bool HasGameEndResultsObtained() {
  const ClientSession& session = ClientSession::Instance();
  return session.gameEndResultObtained && session.multiplayerGameResults->gameEndResult.stake == 0;
}
bool NeedsChallengeValues() { return !ClientSession::Instance().challengeValues; }
// The values are filled before they are put into the session, so `NeedsChallengeValues` turns
// false only once they are complete.
void SetChallengeValues(const GetChallengeValuesResponse& reply) {
  const auto values = std::make_shared<GameModeChallengeValues>();
  values->SetChallengeValues(reply);
  ClientSession::Instance().challengeValues = values;
}

std::string ActiveShootoutId() { return ClientSession::Instance().activeShootoutId; }
bool HasRunningTieredSpenderEvent() { return !ClientSession::Instance().activeTieredSpenderId.empty(); }

bool HasWinnersCircleEvent() { return !ClientSession::Instance().winnersCircleEvents.empty(); }
void HandleWinnersCircle(const GetWinnersCircleEventsResponse& response) {
  ClientSession& session = ClientSession::Instance();
  session.shouldCheckForWinnersCircle = false;
  auto& events = session.winnersCircleEvents;
  // Copied before the list is replaced, which would lose it, and then handed to the new first
  // event. Code that needs the textures must therefore look at the first event. If the reply is
  // empty, they are dropped.
  const auto textures = events.empty() ? nullptr : events.front().menuTexturesBundle;  // the same for every event
  events = response.winnersCircleEvents;
  if (!events.empty()) events.front().menuTexturesBundle = textures;
  if (session.activePlayer) session.activePlayer->winnersCircleShotCount = response.winnersCircleShots;
}
void SetWinnersCircleDirty() { ClientSession::Instance().shouldCheckForWinnersCircle = true; }
bool ShouldCheckForWinnersCircle() {
  const auto& events = ClientSession::Instance().winnersCircleEvents;
  const DateTime now = DateTime::UtcNow();
  // One event that has ended is enough to make the list outdated. The flag then stays set until
  // `HandleWinnersCircle` stores a new list, so this query can change the session.
  if (std::any_of(events.begin(), events.end(), [&](const auto& event) { return event.endDate < now; })) {
    SetWinnersCircleDirty();
  }
  return ClientSession::Instance().shouldCheckForWinnersCircle;
}

// The pointer to member selects which sponsor to check, so both queries share the same rules. A
// missing advertisement section or sponsor counts as not running, and both the start and the end
// date are included.
static bool IsRunning(std::optional<MobileConfig::SponsorAd> MobileConfig::Advertisement::* sponsor) {
  const auto& advertisement = MobileConfigRepository::Vars().advertisement;
  if (!advertisement || !((*advertisement).*sponsor)) return false;
  const MobileConfig::SponsorAd& ad = *((*advertisement).*sponsor);
  const DateTime now = DateTime::Now();
  return ad.enabled && ad.startDate <= now && now <= ad.endDate;
}
bool HasPuttPreviewAd() { return IsRunning(&MobileConfig::Advertisement::puttPreviewAd); }
bool HasRuvizuDidAd() { return IsRunning(&MobileConfig::Advertisement::ruvizuDidAd); }

// The command needs exactly two words, in any case, and can only switch the lines on.
void ListenToDebugCommands() {
  CommandHook::onCommand->Add(World::Now().Root(), [](const CommandHook::Words& words) {
    if (words.size() != 2 || !EqualsIgnoringCase(words[0], "session") || !EqualsIgnoringCase(words[1], "puttv")) return;
    ClientSession::Instance().forceEnablePuttVisualization = true;
  });
}
bool IsPuttVisualizationEnabled() { return ClientSession::Instance().forceEnablePuttVisualization; }

void VerifyPlayer(const AddToProfileRequest& request) {
  Player& player = *PlayerLogic::CurrentPlayer();
  const DateTime today = DateTime::Now();
  const DateTime& born = request.dateOfBirth;
  // Pairs compare the month first and then the day. For a birth date of 20 August 2000, 5 March
  // 2024 gives 24 - 1 = 23, and 20 August 2024 itself gives 24. Someone born on 29 February
  // becomes a year older on 1 March in a common year.
  const bool hadBirthday = std::pair(today.Month(), today.DayOfMonth()) >= std::pair(born.Month(), born.DayOfMonth());
  player.age = today.Year() - born.Year() - (hadBirthday ? 0 : 1);
  player.ageStatus = request.response->ageStatus;
  player.region = request.countryCode;
  player.subRegion = request.stateCode;
}
// Needs a signed-in player, as does `VerifyPlayer`.
void SetThatWeHaveAskedForVerification() {
  PlayerLogic::CurrentPlayer()->hasBeenAskedForVerificationThisSession = true;
}
// A profile without a count sets it to 0, while an invitation request without a response, below,
// keeps the previous count.
void HandleGetProfileRequestUpdate(const GetProfileResponse& profile) {
  ClientSession::Instance().friendReferralCount = profile.completedFriendReferralCount.value_or(0);
}
void HandleInvitationsInfoUpdate(const GetInviteInfoRequest& request) {
  if (request.response) ClientSession::Instance().friendReferralCount = request.response->completedFriendReferralCount;
}

// A request without a response keeps the permissions that are already there.
void HandlePermissionsUpdate(const GetClubPermissions& request) {
  if (request.response) ClientSession::Instance().clubPermissions = *request.response;
}
// A permission that the list doesn't contain counts as denied.
bool HasClubPermissions(const std::string& permission) {
  const auto& permissions = ClientSession::Instance().clubPermissions;
  const auto found = permissions.find(permission);
  return found != permissions.end() && found->second;
}

// The list and its type are set together, because `IsFriendListCachedFor` judges the list by the
// type alone.
void HandleFriendList(std::vector<std::shared_ptr<FriendData>> friends, FriendListCacheType type) {
  ClientSession::Instance().friends = std::move(friends);
  ClientSession::Instance().friendListCache = type;
}
// `None` never matches, even when it is the stored type, so it can't pass for a cached list.
bool IsFriendListCachedFor(FriendListCacheType type) {
  return type != FriendListCacheType::None && ClientSession::Instance().friendListCache == type;
}

void SetSingleInventoryItemIdsCache(std::vector<std::string> itemIds) {
  ClientSession::Instance().singleInventoryItemIds = std::move(itemIds);
}
// An empty list counts as not cached.
bool HasCachedSingleInventoryItemIds() { return !ClientSession::Instance().singleInventoryItemIds.empty(); }
bool IsSingleInventoryItemId(const std::string& itemId) {
  const auto& ids = ClientSession::Instance().singleInventoryItemIds;
  return std::find(ids.begin(), ids.end(), itemId) != ids.end();
}
}  // namespace SessionLogic

// `None` stands for no signed-in player here, so callers must be ready for it before sign-in.
LanguageId LocalizationLogic::PreferredLanguage() {
  const auto player = PlayerLogic::CurrentPlayer();
  return player ? player->prefferedLanguage : LanguageId::None;
}
