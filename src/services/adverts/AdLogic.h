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

// When adverts are due, for whom, and from which source. What the configuration leaves out is switched off.
namespace AdLogic {
const MobileConfig::Advertisement& AdConfig();

// This platform shows its videos after a game, and none before or within one.
inline bool ShowAdsOnPlatform() { return false; }
inline bool ShowPostGameAdsOnPlatform() { return true; }
bool ShouldShowBackNineInterstitial();  // the tenth of eighteen holes is next
inline ProcessWide<bool> shouldShowMultiplayerLobbyAd{true};

// Sources lie in the configuration, which a later download replaces: nobody keeps one across a wait.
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

bool IsTwitterSponsorActive(const std::string& tournamentId);  // who asks for a post after each birdie
std::string GetTwitterPanelMessage();
std::string GetTwitterTweetMessage();

// The server says how many rewarded videos a player may see, and until when that counts.
void InitAdLimits(const GetAdminConfigurationResponse& reply);
bool IsAdLimitConfigExpired();
bool IsAdLimitReached();
}  // namespace AdLogic
