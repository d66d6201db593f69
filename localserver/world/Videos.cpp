/*
 * Counts the videos that earn credits and keeps the key of the latest video watched for something
 * else. Both are in the player's "Videos" element, where the count is stored with the midnight at
 * which it lapses, so nothing has to reset it.
 */
#include "Videos.h"

#include "Prepared.h"
#include "Purse.h"
#include "common/Codes.h"
#include "common/Xml.h"

namespace localserver {

static constexpr int kCreditsPerVideo = 5;

std::int64_t NextVideoReset() {
  constexpr std::int64_t day = 86'400'000;
  // Exactly at midnight this gives the following one.
  return (UtcMilliseconds() / day + 1) * day;
}

int VideosWatchedToday(World& world, Player& player) {
  const auto videos = Kept(world, player, "Videos");
  return videos.attribute("Until").as_llong() == NextVideoReset() ? videos.attribute("Count").as_int() : 0;
}

bool NoteWatchedVideo(World& world, Player& player, const std::string& xpKey) {
  const auto videos = Kept(world, player, "Videos");
  if (!xpKey.empty()) {
    // Replaces an earlier key and leaves the day's limit alone.
    Set(videos, "XpKey", xpKey);
    return true;
  }
  const int watched = VideosWatchedToday(world, player);
  if (watched >= kVideosPerDay) return false;
  Set(videos, "Count", watched + 1);
  Set(videos, "Until", NextVideoReset());
  player.events.push_back(Begin(kVideoWatched) + " WatchTime=\"" + std::to_string(UtcMilliseconds()) + "\"/>");
  AddCredits(player, kCreditsPerVideo);
  return true;
}

bool HasWatchedVideoFor(World& world, Player& player, const std::string& xpKey) {
  return xpKey == Kept(world, player, "Videos").attribute("XpKey").value();
}

}  // namespace localserver
