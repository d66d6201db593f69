#pragma once
#include <memory>
#include <string>

#include "net/transport/ClientSession.h"
#include "player/Player.h"

// Who is signed in, and the questions that many screens ask of that. Without a player or a game the answer is no.
namespace SessionLogic {
// Signing in
bool HasAutoLoginCredentials();
bool HasSocialLoginCredentials();
void RearmSavedSignIn();  // hands the saved cookie to the transports
void SaveAutoLoginCredentials(const std::string& socialNetworkId, const std::string& cookie);
void HandleCommonLogin(const std::string& sessionId, const std::string& userId, const std::string& username);
void HandleLogout();
void StartSession();

inline bool IsLoggedIn() { return ClientSession::Instance().isLoggedIn; }
inline const std::shared_ptr<Player>& ActivePlayer() { return ClientSession::Instance().activePlayer; }
inline const std::shared_ptr<GameSession>& ActiveGameSession() { return ClientSession::Instance().activeGameSession; }

// The game
bool InGame();  // one that isn't over
bool IsSessionComplete();
bool IsMultiplayerGame();
bool IsPlayer(int csUserId);
bool IsActiveSessionPlayer(int csUserId);  // whose turn it is
bool AmITheActiveSessionPlayer();
bool UsedCCPass();
bool UsedCCSuperPass();

// Events
std::string ActiveShootoutId();
bool HasWinnersCircleEvent();

// Sponsored putting aids
bool HasPuttPreviewAd();
bool HasRuvizuDidAd();
}  // namespace SessionLogic
