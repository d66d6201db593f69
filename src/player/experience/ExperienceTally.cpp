/*
 * Moves the level bar as points are counted and interrupts the count when a level is reached.
 * Begin works out where the bar starts, Add and CheckForLevelUp then take turns for the cards, and
 * End shows the final state. The levels come from the messages in ClientSession, which may not
 * have arrived when the bar reaches its limit, so the first level-up waits briefly for one.
 * Setting skipAnimation cuts pauses short and leaves out further banners.
 */
#include "player/experience/ExperienceTally.h"

#include "engine/ui/motion/Tween.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollingInterval.h"
#include "progression/levels/LevelMessages.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"

// In seconds. The patience is slightly longer than the interval, which leaves room for a poll
// within the wait.
static constexpr double levelPollingInterval = 1, levelMessagePatience = 1.1;

static const std::vector<NewLevelMessage>& LevelMessages() { return ClientSession::Instance().newLevelMessages; }

// With 1,050 points, 100 of them new, and a level that starts at 1,000, the bar starts at 1,000
// rather than 950.
void ExperienceTally::Begin(const std::shared_ptr<Player>& counted, std::int32_t newExperience) {
  player = counted;
  experienceAtNewLevel = player->experience;
  // After signing in again, the player may already have the level that the last stroke brought.
  playerCurrentLevelExperience = std::max(player->experience - newExperience, player->experienceRequiredThisLevel);
  levelBar->MeasureAgainst(player->experienceRequiredThisLevel, player->experienceRequiredNextLevel);
  levelBar->Begin(playerCurrentLevelExperience);
  levelBar->ShowLevels(player->level);
  bannerExperienceLabel->gameObject->SetActive(false);
}

// If the player has 1,300 points and 1,250 are counted, a total row of 300 adds only the missing
// 50.
void ExperienceTally::Add(std::int32_t experience) {
  // The row with the total is added as well, so the sum is capped at the player's experience.
  const auto gained =
      std::int32_t(std::min<std::int64_t>(experience, std::int64_t(player->experience) - playerCurrentLevelExperience));
  xpToShowForLevelUp += gained;
  playerCurrentLevelExperience += gained;
  levelBar->Show(playerCurrentLevelExperience, step);
}

Routine ExperienceTally::Pause(double seconds) {
  const Seconds wait(seconds);
  co_await Until([&] { return skipAnimation || !wait.KeepWaiting(); });
}

void ExperienceTally::End() {
  bannerParent->SetActive(false);
  // Uses the last message directly, so levels whose banners were skipped are covered too. Without
  // messages the bar keeps the levels set in Begin.
  if (!LevelMessages().empty()) {
    MeasureAgainst(LevelMessages().back());
    levelBar->ShowLevels(LevelMessages().back().level);
  }
  // A level message holds the experience at the stroke that reached the level; later strokes may have added more.
  levelBar->Show(std::max(experienceAtNewLevel, player->experience));
}

Routine ExperienceTally::CheckForLevelUp(float bannerX) {
  const std::int32_t accumulated = playerCurrentLevelExperience;
  bool hasGainedLevel = false;
  // Before the first message is shown, the local player's limit decides; after that, the limit in
  // the message shown last.
  if (!newLevelMessageIndex) {
    if (accumulated < GameLogic::LocalMultiplayer()->experienceRequiredNextLevel) co_return;
    co_await AwaitLevelMessage();
    // The index stays empty here, so the check after the next card tries again.
    if (LevelMessages().empty()) co_return;
    newLevelMessageIndex = 0;
    hasGainedLevel = true;
    co_await ShowLevelUpAnimation(LevelMessages().front(), std::nullopt);
  }
  // One card can pass several levels. With three messages whose next limits are 500, 900 and
  // 1,400, and 950 points counted, the index goes from 0 to 2.
  while (*newLevelMessageIndex + 1 < LevelMessages().size() &&
         accumulated >= LevelMessages()[*newLevelMessageIndex].experienceRequiredNextLevel) {
    hasGainedLevel = true;
    co_await ShowLevelUpAnimation(LevelMessages()[++*newLevelMessageIndex], bannerX);
  }
  if (!hasGainedLevel) co_return;
  // The animation left the bar at the start of the new level, so it now moves up to the counted
  // points.
  levelBar->Show(playerCurrentLevelExperience, step);
  co_await Pause(1);
}

Routine ExperienceTally::AwaitLevelMessage() {
  const auto polling = PollingInterval::Add(this, levelPollingInterval);
  const RealSeconds patience(levelMessagePatience);
  co_await Until([&] { return !LevelMessages().empty() || !patience.KeepWaiting(); });
  // Reached both when a message arrives and when the patience runs out.
  polling->Remove();
}

// Takes the message by value, because a reference into the vector would dangle if the list grew
// while the coroutine was suspended.
Routine ExperienceTally::ShowLevelUpAnimation(NewLevelMessage message, std::optional<float> bannerX) {
  bannerParent->SetActive(false);
  // Comes before the test for a skip, so the bar's limits follow the message even without a
  // banner.
  MeasureAgainst(message);
  if (skipAnimation) co_return;

  if (bannerX) {
    const Vector3 at = bannerParent->transform.Position();
    bannerParent->transform.SetPosition({*bannerX, at.y, at.z});
  }
  bannerExperienceLabel->gameObject->SetActive(xpToShowForLevelUp >= 1);
  // Reading the count also resets it. A second level passed by the same card finds 0, and its
  // banner hides the label.
  bannerExperienceLabel->SetText("+ " + ToText(std::exchange(xpToShowForLevelUp, 0), "N0"));
  bannerParent->SetActive(true);

  for (Tween* tween : Tween::AllOf(*bannerParent, LevelBar::levelUpTweenGroup, true)) {
    tween->ResetToBeginning();
    tween->PlayForward();
  }
  levelBar->ChangeLevels(message.level);
  levelBar->Show(message.experienceRequiredThisLevel);
  co_await Pause(2);
}

void ExperienceTally::MeasureAgainst(const NewLevelMessage& message) {
  experienceAtNewLevel = message.experience;
  levelBar->MeasureAgainst(message.experienceRequiredThisLevel, message.experienceRequiredNextLevel);
}
