#pragma once
#include <map>
#include <string>
#include <string_view>

#include "core/deeplinks/DeepLink.h"

// Turns what comes from outside into navigation targets: addresses, the keys of messages, achievements, goals. What
// can't be used gives none, and says so in the log.
namespace DeepLinkFactory {
// "scheme://tourney/ID", "tourneys/limited/ctth", "zazuraz/item/ID", "zazuraz/items/x/Putters", or one target's key.
DeepLinkPtr GetDeepLinkForURL(const std::string& url);
DeepLinkPtr CreateDeepLinkTarget(std::string_view key);

// `coinRoomEntryFee` is that of the achievement's last trigger for a finished round.
DeepLinkPtr GetAchievementDeepLinkType(std::string_view achievementId, const std::string& coinRoomEntryFee = {});
// `replacements` are the values in the goal's text: "CourseId", "CoinRoom".
using Replacements = std::map<std::string, std::string, std::less<>>;
DeepLinkPtr GetGoalDeepLinkType(std::string_view goalType, const Replacements& replacements = {});
DeepLinkPtr CreateCoinRoomDeepLinkFromCoinValue(const std::string& entryFee);
}  // namespace DeepLinkFactory
