#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "player/experience/ExperiencePointsEntry.h"
#include "player/experience/LevelBar.h"
#include "progression/levels/LevelMessages.h"
#include "ui/BasePanel.h"

class ClickListener;

struct Player;

// Where a round's experience came from: a card for each source, and a level bar that fills card by card.
class ExperiencePointsPanel final : public BasePanel {
 public:
  // The player's record holds the round's points already.
  void Init(std::vector<AwardLevelExperience> awardLevels, std::int32_t total, std::optional<XpReward> reward);
  Ref<ClickListener> CreateClickListener() const;
  void ScrollEntryList(const GameObject* clicked);

  bool CanSeeRewardVideo() const;
  void DisableRewardButton() { videoButton->SetEnabled(false); }
  void HideRewardButton() { videoButton->gameObject->SetActive(false); }
  void EnableContinueButton() { continueButton->SetEnabled(true); }
  void DisableContinueButton() { continueButton->SetEnabled(false); }
  void ShowVideoRewards(std::int32_t points);

  Part<Button> continueButton{this, "continueButton"};
  bool skipAnimation = false;
  Event<void()> OnExperienceAnimationEnded;

 private:
  void CreateEntries();
  Ref<ExperiencePointsEntry> AddEntry();
  void CenterOnEntry(int index);
  int LastEntry() const { return int(entries.size()) - 1; }

  Routine Tally();
  Routine Pause(double seconds);  // which Skip cuts short
  void EndTally();

  Routine CheckForLevelUp(float entryX);
  Routine AwaitLevelMessage();
  Routine ShowLevelUpAnimation(NewLevelMessage message, std::optional<float> entryX);
  void MeasureAgainst(const NewLevelMessage& message);

  Part<PlayTween> playTween{this, "playTween"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"};
  Part<ExperiencePointsEntry> entryPrefab{this, "entryPrefab"};

  Part<LevelBar> levelBar{this, "levelBar"};
  Part<GameObject> bannerParent{this, "bannerParent"};
  Part<Label> bannerExperienceLabel{this, "bannerExperienceLabel"};

  Part<GameObject> scrollButtonsParent{this, "scrollButtonsParent"};
  Part<Button> leftButton{this, "leftButton"};
  Part<Button> rightButton{this, "rightButton"};
  Part<Button> skipButton{this, "skipButton"};
  Part<GameObject> buttonTable{this, "buttonTable"};
  Part<Button> videoButton{this, "videoButton"};

  std::vector<AwardLevelExperience> awards;
  std::int32_t newExperience = 0;
  std::optional<XpReward> xpReward;
  std::shared_ptr<Player> player;

  std::vector<Ref<ExperiencePointsEntry>> entries;
  Ref<ExperiencePointsEntry> videoRewardEntry;
  Ref<CenterOnChild> centerOnChild;
  int centeredObjectIndex = 0;

  std::int32_t playerCurrentLevelExperience = 0;    // shown so far
  std::int32_t xpToShowForLevelUp = 0;              // counted since the last banner
  std::int32_t experienceAtNewLevel = 0;            // the player's figure, later that of a level message
  std::optional<std::size_t> newLevelMessageIndex;  // the one shown last
};

Ref<ExperiencePointsPanel> CreateExperiencePointsPanel();
