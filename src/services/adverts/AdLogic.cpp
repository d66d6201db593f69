/*
 * Answers questions about adverts from the downloaded advertisement configuration, the current
 * player and game, and the latest limit sent by the server. GetTargetingData describes the player
 * as pairs of key and value, IsTargetMatch tests a source's targets against them, and the
 * placement functions return the first source that fits. The server's limit works apart from this:
 * InitAdLimits stores the reply and starts counting watched videos on the player, and the last two
 * functions compare the stored values with the clock and with that count.
 */
#include "services/adverts/AdLogic.h"

#include <algorithm>

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/EnumConverter.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "net/api/session/GetAdminConfigurationRequest.h"
#include "net/events/BaseEvent.h"
#include "net/events/EventCode.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace AdLogic {
using MobileConfig::Source;

// A missing section becomes an empty static object, so callers can read its members without a null
// check.
const MobileConfig::Advertisement& AdConfig() {
  static const MobileConfig::Advertisement none;
  const auto& config = MobileConfigRepository::Vars().advertisement;
  return config ? *config : none;
}

// currentHoleIndex counts from zero, so it is 9 when nine holes lie behind the player.
bool ShouldShowBackNineInterstitial() {
  const auto& game = SessionLogic::ActiveGameSession();
  return !SwingDeviceManager::IsDeviceMode() && game && game->GetCourseMode() == CourseMode::Full &&
         game->currentHoleIndex == 9;
}

// ---- Targeting
TargetingData GetTargetingData() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without a player this is the only pair, so a target that names another key can't match.
  if (!player) return {{"auth", "Inactive"}};
  TargetingData data{{"auth", "Active"},
                     {"playertier", EnumConverter::TierItemToString(player->tier)},
                     {"playerlevel", GetLevelSegment(player->level)},
                     {"Vipn", player->isVipClubMember ? "true" : "false"},
                     {"Directpayer", player->isDirectPayer ? "true" : "false"}};
  if (const auto& game = SessionLogic::ActiveGameSession()) {
    // Empty values are left out instead of stored, so a target on such a key fails because the key
    // is absent.
    if (!game->courseId.empty()) data["course"] = game->courseId;
    if (!game->tournamentUrlPrefix.empty()) data["t"] = GetTournamentId(game->tournamentUrlPrefix);
    if (!game->tournamentGroupId.empty()) data["tg"] = game->tournamentGroupId;
  }
  return data;
}

// Integer division rounds down to tens: level 37 gives 37 / 10 * 10 = 30, so "level30", and level
// 9 gives "level0".
std::string GetLevelSegment(int level) { return "level" + ToText(level / 10 * 10); }

std::string GetTournamentId(std::string assetAddress) {
  // One closing slash is dropped so that the last part is the name: "cups/Spring/" gives "spring".
  if (assetAddress.ends_with('/')) assetAddress.pop_back();
  return ToLower(Split(assetAddress, "/").back());
}

// One matching target is enough, but all of its pairs must hold. An empty list matches everybody,
// and so does a target without pairs.
bool IsTargetMatch(const TargetingData& data, const std::vector<MobileConfig::Target>& targets) {
  const auto holds = [&](const auto& pair) {
    const auto found = data.find(pair.first);
    return found != data.end() && found->second == pair.second;
  };
  return targets.empty() ||
         std::ranges::any_of(targets, [&](const auto& target) { return std::ranges::all_of(target.values, holds); });
}

const Source* FindPlacementSource(InterstitialAdVideoPlacement placement, const TargetingData& data) {
  return FindFallbackPlacementSource(placement, nullptr, data);
}

// Resumes the search behind the failed source, or starts at the top if failed is null. Sources are
// compared by address, so failed must point into the present configuration, or nothing is found.
// With sources A, B and C in a placement and B failed, only C is still tested.
const Source* FindFallbackPlacementSource(InterstitialAdVideoPlacement placement, const Source* failed,
                                          const TargetingData& data) {
  if (!AdConfig().interstitialVideo) return nullptr;
  bool isPastFailed = !failed;
  for (const auto& entry : AdConfig().interstitialVideo->placements) {
    if (entry.id != placement) continue;
    for (const Source& source : entry.sources) {
      if (isPastFailed && IsTargetMatch(data, source.targets)) return &source;
      // This comes after the match test, so that the failed source itself isn't returned again.
      if (&source == failed) isPastFailed = true;
    }
  }
  return nullptr;
}

// ---- Surveys and sponsors
bool IsInBrainSurveyEnabled() { return AdConfig().surveyClient && AdConfig().surveyClient->isActive; }
bool IsRevUSurveyEnabled() { return AdConfig().surveyWall && AdConfig().surveyWall->isActive; }

// Returns an empty string if the wall isn't configured or there is no current player.
std::string RevUWallUrl() {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!AdConfig().surveyWall || !player) return {};
  return EnvironmentConfig::Instance().userInteraction.surveyWall +
         Format("/{0}/offers/{1}&{2}",
                {EscapeUrl(AdConfig().surveyWall->offerwallId), player->csUserId, JexUtilities::ReportingPlatform()});
}

bool IsTwitterSponsorActive(const std::string& tournamentId) {
  const auto& sponsor = AdConfig().socialPostSponsor;
  if (!sponsor || !sponsor->enabled) return false;
  const DateTime now = DateTime::UtcNow();
  // The period counts only if both dates are set, and both ends belong to it. With just one date
  // the sponsor has no time limit.
  if (sponsor->startDate && sponsor->endDate && (now < *sponsor->startDate || now > *sponsor->endDate)) return false;
  // A sponsor without a tournament id applies to every tournament.
  return sponsor->tournamentId.empty() || sponsor->tournamentId == tournamentId;
}
std::string GetTwitterPanelMessage() {
  return AdConfig().socialPostSponsor ? AdConfig().socialPostSponsor->inGameMessage : "";
}
std::string GetTwitterTweetMessage() {
  return AdConfig().socialPostSponsor ? AdConfig().socialPostSponsor->postMessage : "";
}

// ---- The server's limit
namespace {
struct AdLimits {
  std::int32_t count;      // negative: unlimited
  DateTime nextResetTime;  // local
};
// Empty until the first reply. Until then the limit counts as expired, but not as reached.
ProcessWide<std::optional<AdLimits>> limits;
}  // namespace

static void OnEventReceived(const BaseEvent& event) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && event.Is(EventCode::WatchedVideoAd)) ++player->localAdViewCount;
}

void InitAdLimits(const GetAdminConfigurationResponse& reply) {
  auto& handler = RavorerRequestHandler::Instance();
  // This test must come before the reply is stored, for it adds the handler with the first reply
  // only. A second handler would count each video twice.
  if (!*limits) handler.onEventReceived.Add(&handler, OnEventReceived);
  *limits = AdLimits{reply.adLimit, reply.nextResetTimeUTC.ToLocal()};
}

bool IsAdLimitConfigExpired() { return !*limits || (*limits)->nextResetTime < DateTime::Now(); }

// With a count of 3 the limit is reached at the third view, and with 0 at once. Without a reply or
// a player it isn't reached.
bool IsAdLimitReached() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return *limits && (*limits)->count >= 0 && player && player->localAdViewCount >= (*limits)->count;
}
}  // namespace AdLogic
