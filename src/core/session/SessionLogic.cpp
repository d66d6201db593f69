#include "core/session/SessionLogic.h"

#include "account/FacebookManager.h"
#include "account/GDPRManager.h"
#include "core/NotBuilt.h"
#include "core/config/MobileConfigRepository.h"
#include "devices/SwingDeviceLogic.h"
#include "engine/files/Settings.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/ZazUrazRequestHandler.h"
#include "play/game/GameSession.h"
#include "services/EventLogic.h"
#include "services/TapjoyManager.h"

namespace SessionLogic {
static constexpr const char *cookieKey = "login.cookie", *socialIdKey = "login.socialId";

bool HasAutoLoginCredentials() { return Settings::Has(cookieKey); }
bool HasSocialLoginCredentials() { return Settings::Has(socialIdKey); }
void SaveAutoLoginCredentials(const std::string& socialNetworkId, const std::string& cookie) {
  Settings::SetText(cookieKey, cookie);
  if (socialNetworkId.empty()) {
    Settings::Remove(socialIdKey);
  } else {
    Settings::SetText(socialIdKey, socialNetworkId);
  }
  Settings::Save();
}

static constexpr const char* cookieName = "Jex";

void RearmSavedSignIn() {
  if (!HasAutoLoginCredentials()) return;
  const std::string cookie = Settings::Text(cookieKey);
  RavorerRequestHandler::Instance().cookies.Add(cookieName, cookie);
  ZazUrazRequestHandler::Instance().cookies.Add(cookieName, cookie);
}

void HandleCommonLogin(const std::string& sessionId, const std::string& userId, const std::string& username) {
  ClientSession& session = ClientSession::Instance();
  if (session.isLoggedIn) throw std::logic_error("Attempted to login while already logged in.");
  session.username = username;
  session.sessionId = sessionId;
  session.userId = userId;
  session.isLoggedIn = true;
  session.ResetWarnings();
  RavorerRequestHandler::Instance().sessionId = sessionId;
}

void HandleLogout() {
  ClientSession& session = ClientSession::Instance();
  if (!session.isLoggedIn) throw std::logic_error("Attempted to logout while not logged in.");
  if (session.activePlayer && !session.activePlayer->facebookUserId.empty()) FacebookManager::LogOut();

  // The next player begins with nothing of this one. Only what belongs to the client itself stays.
  ClientSession next;
  next.cachedClientIP = session.cachedClientIP;
  next.cachedForwardIP = session.cachedForwardIP;
  next.clientId = session.clientId;
  session = std::move(next);

  EventLogic::LogMobileRegistration("Complete_Logout", "MobileRegistration", "HandleLogout");
  EventLogic::LogAnonymousSession();
  RavorerRequestHandler::Instance().cookies.Remove(cookieName);
  RavorerRequestHandler::Instance().sessionId.reset();
  ZazUrazRequestHandler::Instance().cookies.Remove(cookieName);
  ZazUrazRequestHandler::Instance().SetAuthToken({});

  Settings::Remove(cookieKey);
  for (const char* gear : {"headwearCount", "shirtCount", "pantsCount", "gloveCount", "footwearCount", "owned"}) {
    Settings::Remove(std::string("apparel.") + gear);
  }
  Settings::Save();
  GDPRManager::ResetConsent();
  SwingDeviceLogic::ClearSkyTrakInfo();
}

void StartSession() {
  EventLogic::LogPlayerSession();
  TapjoyManager::CreateSession();
}

bool InGame() { return ActiveGameSession() && !ActiveGameSession()->isComplete; }
bool IsSessionComplete() { return ActiveGameSession() && ActiveGameSession()->isComplete; }
bool IsMultiplayerGame() { return ActiveGameSession() && ActiveGameSession()->IsMultiplayer(); }

static std::shared_ptr<Player> PlayerOnTurn() {
  return ActiveGameSession() ? ActiveGameSession()->ActivePlayer() : nullptr;
}
bool IsPlayer(int csUserId) { return ActivePlayer() && ActivePlayer()->csUserId == csUserId; }
bool IsActiveSessionPlayer(int csUserId) {
  const auto player = PlayerOnTurn();
  return player && player->csUserId == csUserId;
}
bool AmITheActiveSessionPlayer() {
  const auto player = PlayerOnTurn();
  return player && ActivePlayer() && player->userId == ActivePlayer()->userId;
}

static std::shared_ptr<PlayerGameSession> CurrentPlayerGameSession() {
  return ActiveGameSession() && ActivePlayer()
             ? ActiveGameSession()->FindPlayerGameSessionByPlayerId(ActivePlayer()->userId)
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

std::string ActiveShootoutId() { return ClientSession::Instance().activeShootoutId; }
bool HasWinnersCircleEvent() {
  NotBuilt("the winners circle");
  return false;
}

static bool IsRunning(std::optional<MobileConfig::SponsorAd> MobileConfig::Advertisement::* sponsor) {
  const auto& advertisement = MobileConfigRepository::Vars().advertisement;
  if (!advertisement || !((*advertisement).*sponsor)) return false;
  const MobileConfig::SponsorAd& ad = *((*advertisement).*sponsor);
  const DateTime now = DateTime::Now();
  return ad.enabled && ad.startDate <= now && now <= ad.endDate;
}
bool HasPuttPreviewAd() { return IsRunning(&MobileConfig::Advertisement::puttPreviewAd); }
bool HasRuvizuDidAd() { return IsRunning(&MobileConfig::Advertisement::ruvizuDidAd); }
}  // namespace SessionLogic
