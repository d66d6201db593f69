/*
 * Declares the panel's side of a conversation with its owner. The owner calls Init first, then
 * listens for clicks and passes skips and scroll steps back in. The count runs in a private
 * routine, and the owner learns of its end through IsCounting or the event. Disabling a button
 * keeps it in view, while hiding the reward button takes it away.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "player/experience/ExperiencePointsEntry.h"
#include "progression/levels/LevelMessages.h"
#include "ui/BasePanel.h"

class ClickListener;
class ExperienceTally;
struct Player;

// Shows the sources of a round's experience: a card for each, and a level bar that fills card by card.
class ExperiencePointsPanel final : public BasePanel {
 public:
  // The current player's experience must already include the round's points.
  void Init(std::vector<AwardLevelExperience> awardLevels, std::int32_t total, std::optional<XpReward> reward,
            std::int32_t firstMatchBonus = 0);
  Ref<ClickListener> CreateClickListener() const;
  void ScrollEntryList(const GameObject* clicked);
  void SkipAnimation();
  // The skip button's visibility serves as the state: EndTally hides it, and from then on Back
  // closes the summary.
  bool IsCounting() const { return skipButton->gameObject->IsActive(); }

  bool CanSeeRewardVideo() const;
  void DisableRewardButton() { videoButton->SetEnabled(false); }
  void HideRewardButton() { videoButton->gameObject->SetActive(false); }
  void EnableContinueButton() { continueButton->SetEnabled(true); }
  void DisableContinueButton() { continueButton->SetEnabled(false); }
  void ShowVideoRewards(std::int32_t points);

  Part<Button> continueButton{this, "continueButton"};
  Event<void()> OnExperienceAnimationEnded;

 private:
  void Created() override;
  void CreateEntries();
  Ref<ExperiencePointsEntry> AddEntry();
  void CenterOnEntry(int index);
  // Gives -1 without cards, so a loop up to it doesn't run, but an index needs a check first.
  int LastEntry() const { return int(entries.size()) - 1; }

  Routine Tally();
  void EndTally();

  Part<PlayTween> playTween{this, "playTween"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"};
  Part<ExperiencePointsEntry> entryPrefab{this, "entryPrefab"};

  Part<GameObject> scrollButtonsParent{this, "scrollButtonsParent"};
  Part<Button> leftButton{this, "leftButton"};
  Part<Button> rightButton{this, "rightButton"};
  Part<Button> skipButton{this, "skipButton"};
  Part<GameObject> buttonTable{this, "buttonTable"};
  Part<Button> videoButton{this, "videoButton"};

  std::vector<AwardLevelExperience> awards;
  std::int32_t newExperience = 0, firstMatchBonus = 0;
  std::optional<XpReward> xpReward;
  std::shared_ptr<Player> player;

  std::vector<Ref<ExperiencePointsEntry>> entries;
  // Null unless a video was available when the cards were made. The card is also the last of the
  // entries.
  Ref<ExperiencePointsEntry> videoRewardEntry;
  Ref<CenterOnChild> centerOnChild;
  // Shared by the count and the scroll buttons; CenterOnEntry keeps it between 0 and LastEntry().
  int centeredObjectIndex = 0;
  // Found through the panel's game object in Created, which must run before Init uses it.
  Weak<ExperienceTally> tally;
};

Ref<ExperiencePointsPanel> CreateExperiencePointsPanel();
