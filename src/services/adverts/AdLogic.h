#pragma once
#include <string>
#include <vector>

#include "core/strings/StringTable.h"
#include "engine/object/ProcessWide.h"
#include "services/VideoAdProvider.h"

struct GetAdminConfigurationResponse;
namespace MobileConfig {
struct Advertisement;
struct Source;
struct Target;
}  // namespace MobileConfig

// Decides when adverts are shown, to which players, and from which source. Features missing from the configuration are
// off.
namespace AdLogic {
const MobileConfig::Advertisement& AdConfig();

// This platform shows videos only after a game.
inline bool ShowAdsOnPlatform() { return false; }
inline bool ShowPostGameAdsOnPlatform() { return true; }
bool ShouldShowBackNineInterstitial();  // the tenth of eighteen holes is next
inline ProcessWide<bool> shouldShowMultiplayerLobbyAd{true};

// Sources belong to the configuration, which a download may replace, so don't keep them across a co_await.
using TargetingData = StringTable::Context;
TargetingData GetTargetingData();
std::string GetLevelSegment(int level);
std::string GetTournamentId(std::string assetAddress);
bool IsTargetMatch(const TargetingData& data, const std::vector<MobileConfig::Target>& targets);
const MobileConfig::Source* FindPlacementSource(InterstitialAdVideoPlacement placement, const TargetingData& data);
const MobileConfig::Source* FindFallbackPlacementSource(InterstitialAdVideoPlacement placement,
                                                        const MobileConfig::Source* failed, const TargetingData& data);

bool IsInBrainSurveyEnabled();
bool IsRevUSurveyEnabled();
std::string RevUWallUrl();

bool IsTwitterSponsorActive(const std::string& tournamentId);  // asks for a social post after each birdie
std::string GetTwitterPanelMessage();
std::string GetTwitterTweetMessage();

// The server limits how many rewarded videos a player may see until the next reset.
void InitAdLimits(const GetAdminConfigurationResponse& reply);
bool IsAdLimitConfigExpired();
bool IsAdLimitReached();
}  // namespace AdLogic
