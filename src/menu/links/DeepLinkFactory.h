#pragma once
#include <string>
#include <string_view>

#include "core/events/DeepLink.h"

struct PlayerGoal;

// Replaces the target of an unknown or outdated address. The player sees a message.
struct UnknownDeepLink : DeepLink {};

// Creates links from addresses, message keys, achievements and goals. Returns null and logs the reason if that isn't
// possible.
namespace DeepLinkFactory {
// "scheme://tourney/ID", "tourneys/limited/ctth", "zazuraz/item/ID", "zazuraz/items/x/Putters", or one target's key.
DeepLinkPtr GetDeepLinkForURL(const std::string& url);
DeepLinkPtr CreateDeepLinkTarget(std::string_view key);

// `coinRoomEntryFee` is that of the achievement's last trigger for a finished round.
DeepLinkPtr GetAchievementDeepLinkType(std::string_view achievementId, const std::string& coinRoomEntryFee = {});
DeepLinkPtr GetGoalDeepLinkType(const PlayerGoal& goal);
DeepLinkPtr CreateCoinRoomDeepLinkFromCoinValue(const std::string& entryFee);
}  // namespace DeepLinkFactory
