// How the experience summary counts: card by card, with a banner for each level that the count passes.
#include "engine/data/Text.h"
#include "engine/ui/motion/Tween.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollingInterval.h"
#include "player/experience/ExperiencePointsPanel.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"

static constexpr float tallyStep = 0.5F;  // seconds
static constexpr double levelPollingInterval = 1, levelMessagePatience = 1.1;

static const std::vector<NewLevelMessage>& LevelMessages() { return ClientSession::Instance().newLevelMessages; }
static float XOf(const ExperiencePointsEntry& entry) { return entry.gameObject->transform.Position().x; }

Routine ExperiencePointsPanel::Tally() {
  co_await NextFrame();
  if (!entries.empty()) {
    levelBar->Empty();
    grid->SetActive(true);
    co_await CheckForLevelUp(XOf(*entries.front()));
    CenterOnEntry(0);
    co_await Pause(tallyStep);
  }
  for (int index = 0; index <= LastEntry() && !skipAnimation; ++index) {
    const Ref<ExperiencePointsEntry> entry = entries[std::size_t(index)];
    if (!entry->gameObject->IsActive()) continue;
    CenterOnEntry(index);
    if (entry->isAward) {
      // The total is counted too, so the cap keeps the figures true.
      const auto gained = std::int32_t(
          std::min<std::int64_t>(entry->value, std::int64_t(player->experience) - playerCurrentLevelExperience));
      xpToShowForLevelUp += gained;
      playerCurrentLevelExperience += gained;
      levelBar->Show(playerCurrentLevelExperience, tallyStep);
    }
    co_await Pause(tallyStep);
    co_await CheckForLevelUp(XOf(*entry));
  }
  EndTally();
}

Routine ExperiencePointsPanel::Pause(double seconds) {
  const Seconds wait(seconds);
  co_await Until([&] { return skipAnimation || !wait.KeepWaiting(); });
}

void ExperiencePointsPanel::EndTally() {
  skipButton->gameObject->SetActive(false);
  buttonTable->SetActive(true);
  OnExperienceAnimationEnded.Raise();
  CenterOnEntry(LastEntry());
  bannerParent->SetActive(false);
  scrollButtonsParent->SetActive(true);
  if (!LevelMessages().empty()) {
    MeasureAgainst(LevelMessages().back());
    levelBar->ShowLevels(LevelMessages().back().level);
  }
  // A message tells the experience at the stroke that reached the level. The strokes after it count as well.
  levelBar->Show(std::max(experienceAtNewLevel, player->experience));
  for (const auto& entry : entries) entry->ShowFinalEntryState();
  if (videoRewardEntry) videoRewardEntry->OfferVideo();
}

// Levels

Routine ExperiencePointsPanel::CheckForLevelUp(float entryX) {
  const std::int32_t accumulated = playerCurrentLevelExperience;
  bool hasGainedLevel = false;
  if (!newLevelMessageIndex) {
    if (accumulated < GameLogic::LocalMultiplayer()->experienceRequiredNextLevel) co_return;
    co_await AwaitLevelMessage();
    if (LevelMessages().empty()) co_return;
    newLevelMessageIndex = 0;
    hasGainedLevel = true;
    co_await ShowLevelUpAnimation(LevelMessages().front(), std::nullopt);
  }
  while (*newLevelMessageIndex + 1 < LevelMessages().size() &&
         accumulated >= LevelMessages()[*newLevelMessageIndex].experienceRequiredNextLevel) {
    hasGainedLevel = true;
    co_await ShowLevelUpAnimation(LevelMessages()[++*newLevelMessageIndex], entryX);
  }
  if (!hasGainedLevel || !levelBar->IsFull()) co_return;
  levelBar->Empty();
  levelBar->Show(playerCurrentLevelExperience, tallyStep);
  co_await Pause(1);
}

Routine ExperiencePointsPanel::AwaitLevelMessage() {
  const auto polling = PollingInterval::Add(this, levelPollingInterval);
  const RealSeconds patience(levelMessagePatience);
  co_await Until([&] { return !LevelMessages().empty() || !patience.KeepWaiting(); });
  polling->Remove();
}

Routine ExperiencePointsPanel::ShowLevelUpAnimation(NewLevelMessage message, std::optional<float> entryX) {
  bannerParent->SetActive(false);
  MeasureAgainst(message);
  if (skipAnimation) co_return;

  if (entryX) {
    const Vector3 at = bannerParent->transform.Position();
    bannerParent->transform.SetPosition({*entryX, at.y, at.z});
  }
  bannerExperienceLabel->gameObject->SetActive(xpToShowForLevelUp >= 1);
  bannerExperienceLabel->SetText("+ " + ToText(std::exchange(xpToShowForLevelUp, 0)));
  bannerParent->SetActive(true);

  for (Tween* tween : Tween::AllOf(*bannerParent, LevelBar::levelUpTweenGroup, true)) {
    tween->ResetToBeginning();
    tween->PlayForward();
  }
  levelBar->ChangeLevels(message.level);
  co_await Pause(2);
}

void ExperiencePointsPanel::MeasureAgainst(const NewLevelMessage& message) {
  experienceAtNewLevel = message.experience;
  levelBar->MeasureAgainst(message.experienceRequiredThisLevel, message.experienceRequiredNextLevel);
}
