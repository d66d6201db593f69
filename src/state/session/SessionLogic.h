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

// Who is signed in, and the questions that many screens ask of that. Without a player or a game the answer is no.
namespace SessionLogic {
// Signing in
bool HasAutoLoginCredentials();
bool HasSocialLoginCredentials();
std::string SavedSocialId();
void RearmSavedSignIn();  // the transports have the saved cookie, or none
void SaveAutoLoginCredentials(const std::string& socialNetworkId, const std::string& cookie);
void DeleteAutoLoginCredentials();  // the server doesn't take the cookie any more
void HandleLogin(const LoginRequest& request);
void HandleAutoLogin(const AutoLoginRequest& request);
void HandleCommonLogin(const std::string& sessionId, const std::string& userId, const std::string& username);
void HandleLogout();
void AbandonSignIn();  // it came to nothing: what was saved before it stays, for another try
void StartSession();

bool IsLoggedIn();
const std::shared_ptr<GameSession>& ActiveGameSession();

// The game
std::shared_ptr<PlayerGameSession> CurrentPlayerGameSession();  // as the signed-in player plays it
bool InGame();                                                  // one that isn't over
bool IsSessionComplete();
bool IsMultiplayerGame();
bool IsPlayer(int csUserId);
bool IsActiveSessionPlayer(int csUserId);  // whose turn it is
bool AmITheActiveSessionPlayer();
bool UsedCCPass();
bool UsedCCSuperPass();
bool HasGameEndResultsObtained();  // of a game without a stake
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

// What the shop sells only once to a player
void SetSingleInventoryItemIdsCache(std::vector<std::string> itemIds);
bool HasCachedSingleInventoryItemIds();
bool IsSingleInventoryItemId(const std::string& itemId);
}  // namespace SessionLogic
