#pragma once
#include <string>

#include "engine/object/ProcessWide.h"

// When adverts are due.
namespace AdLogic {
// This platform shows its videos after a game, and none before or within one.
inline bool ShowAdsOnPlatform() { return false; }
inline bool ShowPostGameAdsOnPlatform() { return true; }
bool ShouldShowBackNineInterstitial();  // the tenth of eighteen holes is next
inline ProcessWide<bool> shouldShowMultiplayerLobbyAd;

bool IsTwitterSponsorActive(const std::string& tournamentId);  // who asks for a post after each birdie
}  // namespace AdLogic
