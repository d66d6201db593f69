#pragma once
#include <string>
#include <string_view>

#include "core/events/DeepLink.h"

struct PlayerGoal;

// Takes the place of a target that an address hasn't got (any more): the player is told.
struct UnknownDeepLink : DeepLink {};

// Turns what comes from outside into navigation targets: addresses, the keys of messages, achievements, goals. What
// can't be used gives none, and says so in the log.
namespace DeepLinkFactory {
// "scheme://tourney/ID", "tourneys/limited/ctth", "zazuraz/item/ID", "zazuraz/items/x/Putters", or one target's key.
DeepLinkPtr GetDeepLinkForURL(const std::string& url);
DeepLinkPtr CreateDeepLinkTarget(std::string_view key);

// `coinRoomEntryFee` is that of the achievement's last trigger for a finished round.
DeepLinkPtr GetAchievementDeepLinkType(std::string_view achievementId, const std::string& coinRoomEntryFee = {});
DeepLinkPtr GetGoalDeepLinkType(const PlayerGoal& goal);
DeepLinkPtr CreateCoinRoomDeepLinkFromCoinValue(const std::string& entryFee);
}  // namespace DeepLinkFactory
