#pragma once
#include <memory>
#include <string>
#include <vector>

#include "net/transport/ClientSession.h"

class AddToProfileRequest;
class AutoLoginRequest;
class GetClubPermissions;
class GetInviteInfoRequest;
class LoginRequest;
struct GetChallengeValuesResponse;
struct GetProfileResponse;
struct GetWinnersCircleEventsResponse;
struct PlayerGameSession;

// The signed-in player's session, and queries that many screens need. Without a player or a game, they return false.
namespace SessionLogic {
// Signing in
bool HasAutoLoginCredentials();
bool HasSocialLoginCredentials();
std::string SavedSocialId();
void RestoreSavedCookie();  // puts the saved cookie, if any, back into the requests
void SaveAutoLoginCredentials(const std::string& socialNetworkId, const std::string& cookie);
void DeleteAutoLoginCredentials();
void HandleLogin(const LoginRequest& request);
void HandleAutoLogin(const AutoLoginRequest& request);
void HandleCommonLogin(const std::string& sessionId, const std::string& userId, const std::string& username);
void HandleLogout();
void AbandonSignIn();  // after a failed sign-in; saved credentials are kept for another try
void StartSession();

bool IsLoggedIn();
const std::shared_ptr<GameSession>& ActiveGameSession();

// The game
std::shared_ptr<PlayerGameSession> CurrentPlayerGameSession();  // the signed-in player's
bool InGame();                                                  // whether an unfinished game exists
bool IsSessionComplete();
bool IsMultiplayerGame();
bool IsPlayer(int csUserId);
bool IsActiveSessionPlayer(int csUserId);  // whether it is this player's turn
bool AmITheActiveSessionPlayer();
bool UsedCCPass();
bool UsedCCSuperPass();
bool HasGameEndResultsObtained();  // only for games without a stake
bool NeedsChallengeValues();
void SetChallengeValues(const GetChallengeValuesResponse& reply);

// Events
std::string ActiveShootoutId();
bool HasRunningTieredSpenderEvent();
bool HasWinnersCircleEvent();
void HandleWinnersCircle(const GetWinnersCircleEventsResponse& response);
void SetWinnersCircleDirty();
bool ShouldCheckForWinnersCircle();  // the list is outdated, or was never fetched

// Sponsored putting aids
bool HasPuttPreviewAd();
bool HasRuvizuDidAd();
void ListenToDebugCommands();  // "session puttv" shows the lines of a putt
bool IsPuttVisualizationEnabled();

// The player
void VerifyPlayer(const AddToProfileRequest& request);
void SetThatWeHaveAskedForVerification();
void HandleGetProfileRequestUpdate(const GetProfileResponse& profile);
void HandleInvitationsInfoUpdate(const GetInviteInfoRequest& request);
void HandlePermissionsUpdate(const GetClubPermissions& request);
bool HasClubPermissions(const std::string& permission);
void HandleFriendList(std::vector<std::shared_ptr<FriendData>> friends, FriendListCacheType type);
bool IsFriendListCachedFor(FriendListCacheType type);

// Items that the shop sells only once to a player
void SetSingleInventoryItemIdsCache(std::vector<std::string> itemIds);
bool HasCachedSingleInventoryItemIds();
bool IsSingleInventoryItemId(const std::string& itemId);
}  // namespace SessionLogic
