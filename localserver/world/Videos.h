#pragma once
#include <cstdint>
#include <string>

#include "World.h"

// Rewarded videos. The client never claims a reward: the advert service tells the server of each video that was
// watched.
inline constexpr int kVideosPerDay = 5;

std::int64_t NextVideoReset();  // The day ends at midnight UTC; this is in milliseconds.
int VideosWatchedToday(World& world, Player& player);
// Without a key the video was for credits. False: the player has seen today's last one.
bool NoteWatchedVideo(World& world, Player& player, const std::string& xpKey);
bool HasWatchedVideoFor(World& world, Player& player, const std::string& xpKey);
