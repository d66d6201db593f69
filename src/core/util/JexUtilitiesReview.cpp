/*
 * Keeps the launch count, the time of the last prompt and the player's refusal in ReviewSettings,
 * and decides from them whether to ask for a review. The caller must record a prompt itself, since
 * the check doesn't.
 */
#include "core/util/JexUtilities.h"
#include "engine/data/DateTime.h"
#include "engine/files/Settings.h"

namespace JexUtilities {
static constexpr const char *launchCountKey = "RTALaunchCount", *lastAskedKey = "RTALastTimeAsked",
                            *dontAskKey = "RTADontShowAgain";

static std::int64_t Now() { return DateTime::UtcNow().ToUnixMilliseconds(); }

void IncrementLaunchCount() { ReviewSettings::SetLong(launchCountKey, ReviewSettings::Long(launchCountKey) + 1); }

bool IsAppEligibleForReview(int launchCount, int hoursBetweenPrompt) {
  // Milliseconds, in 64 bits because 600 hours already exceed a 32-bit integer.
  constexpr std::int64_t hour = 3'600'000;
  if (ReviewSettings::Bool(dontAskKey)) return false;
  // On the first call, the waiting time counts as over.
  if (!ReviewSettings::Has(lastAskedKey)) {
    UpdateLastReviewTime(Now() - hoursBetweenPrompt * hour);
    return false;
  }
  const std::int64_t passed = Now() - ReviewSettings::Long(lastAskedKey);
  // With 0 hours the time is ignored, even if the clock was set back.
  return ReviewSettings::Long(launchCountKey) >= launchCount &&
         (hoursBetweenPrompt == 0 || passed > hoursBetweenPrompt * hour);
}

void UpdateLastReviewTime() { UpdateLastReviewTime(Now()); }
void UpdateLastReviewTime(std::int64_t unixMilliseconds) { ReviewSettings::SetLong(lastAskedKey, unixMilliseconds); }
void ResetReviewDontAskAgain() {
  // Doesn't create the entry if it was never stored.
  if (ReviewSettings::Has(dontAskKey)) ReviewSettings::SetBool(dontAskKey, false);
}
void SetReviewTimeToCurrentTime() {
  UpdateLastReviewTime();
  ReviewSettings::SetLong(launchCountKey, 0);
}
}  // namespace JexUtilities
