/*
 * Allows uploads by two flags in the player's record, which the verdict on each upload sets anew,
 * so the next check follows the latest verdict.
 */
#include "player/PlayerPicture.h"

#include "core/strings/StringTable.h"
#include "net/records/ImageUpload.h"
#include "player/PlayerLogic.h"

using StringTable::GetString;

namespace PlayerLogic {
bool CanUploadCustomPhoto() {
  const auto& player = CurrentPlayer();
  return player && !player->isUserBannedFromCustomAvatar && !player->hasUserExceededDailyUploadLimit;
}

// With a verdict, there must be a current player. Without one, the flags stay as they were.
std::string UpdatePlayerFlagsAfterUpload(const ImageUploadResponse* verdict) {
  if (!verdict) return GetString("ImageFilter.Error");
  Player& player = *CurrentPlayer();
  player.isUserBannedFromCustomAvatar = verdict->isBanned;
  player.hasUserExceededDailyUploadLimit = verdict->isOverLimit;
  // A ban is reported first, whatever became of the picture itself.
  if (verdict->isBanned) return GetString("ImageFilter.Banned");
  switch (verdict->result) {
    case ImageReviewResult::None:
    case ImageReviewResult::Accepted: return {};
    case ImageReviewResult::Quarantined: return GetString("ImageFilter.Quarantine");
    case ImageReviewResult::Error: return GetString("ImageFilter.Error");
    case ImageReviewResult::Rejected: break;
  }
  // Only rejected pictures get here; the limit decides which reason is given.
  return GetString(verdict->isOverLimit ? "ImageFilter.MaxUpload" : "ImageFilter.Rejected");
}
}  // namespace PlayerLogic
