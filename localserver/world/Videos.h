#pragma once
#include <cstdint>
#include <string>

#include "World.h"

namespace localserver {

// Rewarded videos. The client never claims a reward: the advert service tells the server of each video that was
// watched.
inline constexpr int kVideosPerDay = 5;

std::int64_t NextVideoReset();  // the next midnight UTC, in milliseconds
int VideosWatchedToday(World& world, Player& player);
// An empty key means that the video earns credits. Returns false if the player has reached the day's limit.
bool NoteWatchedVideo(World& world, Player& player, const std::string& xpKey);
bool HasWatchedVideoFor(World& world, Player& player, const std::string& xpKey);

}  // namespace localserver
