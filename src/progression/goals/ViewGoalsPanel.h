/*
 * Declares the goals panel, which shows a header, a timer for the week and the rows of the goals.
 * Init prepares the header and the timer, CreateEntries adds the rows, and AwardStars connects the
 * two by sending stars from a row to the header in use.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "events/coins/WeeklyRewardsHeaderEntry.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "progression/goals/AnimatedStarEntry.h"
#include "tutorial/tours/FTERewardsHeaderEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class GoalsProgressEntry;

// The week's stars and its next reward, above the list of goals.
class ViewGoalsPanel final : public BasePanel {
 public:
  // Defined in the .cpp, because GoalsProgressEntry is just a forward declaration here.
  ViewGoalsPanel();
  ~ViewGoalsPanel() override;

  Part<Button> seeAllRewardsButton{this, "seeAllRewardsButton"};
  Part<Button> plusLockButton{this, "plusLockButton"};
  Part<Button> premiereLockButton{this, "premiereLockButton"};
  Part<GameObject> multpleRewardsEntry{this, "multpleRewardsEntry"};  // the template for first-time rewards
  std::vector<Ref<GoalsProgressEntry>> goals;

  void Init();
  void SetUpHeader();
  // Adds to the rows already there, so call ClearEntries before showing a new list.
  void CreateEntries(const std::vector<PlayerGoal>& list);
  void ClearEntries();
  Ref<ClickListener> CreateClickListener() const;
  Routine AwardStars(Ref<GoalsProgressEntry> row, int count);  // the stars fly from the row to the header

 private:
  void SetTimer();

  Part<GameObject> timerParent{this, "weekTimerParent"};
  Part<Label> timerEndingLabel{this, "timerEndingLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<WeeklyRewardsHeaderEntry> rewardsHeaderEntry{this, "rewardsHeaderEntry"};
  Part<FTERewardsHeaderEntry> fteRewardsHeaderEntry{this, "fteRewardsHeaderEntry"};
  Part<GameObject> membershipsParent{this, "membershipsParent"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> goalsGrid{this, "goalsGrid"};
  Part<GoalsProgressEntry> goalEntry{this, "goalEntry"};
  Part<GameObject> starsParent{this, "starsParent"};
  Part<AnimatedStarEntry> animateStarEntry{this, "animateStarEntry"};
  // Refers to one of the two headers above, and is empty until SetUpHeader has run.
  Ref<WeeklyRewardsHeaderEntry> activeRewardsHeaderEntry;
};

Ref<ViewGoalsPanel> CreateViewGoalsPanel();  // by itself; the bonus menu makes its own
