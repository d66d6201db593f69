#include "core/session/SessionLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "engine/files/Settings.h"
#include "play/game/GameSession.h"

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
