/*
 * Declares the command that runs the goals section. The caller creates it with the bonus menu's
 * panel, runs it, and then reads from the result whether to go back, report an error or follow the
 * deep link.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "progression/goals/GoalsConfig.h"

class BonusMenuPanel;
class ClickListener;
class FTEGoalsCommand;
class GoalGames;
class GoalsProgressEntry;
class ViewGoalsPanel;

// The goals section of the bonus menu. Completed goals give stars, and stars unlock the rewards of the week's
// milestones.
class GoalsCommand final : public TypedBaseCommand<GoalsCommand> {
 public:
  enum class CommandResult { Back, Error, DeepLink };

  static Ref<GoalsCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

  GoalsCommand();

  CommandResult result = CommandResult::Back;  // any other ends the section
  // Set right before the result becomes DeepLink; null if the goal led nowhere.
  DeepLinkPtr deepLink;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> LoadGoalDefinitions();
  RoutineOf<bool> LoadGoals();
  Routine Enter();
  // Here and below, starsRefused is the milestone that the server has just refused, or 0 for none.
  Routine ShowGoals(int starsRefused);
  Routine Refresh(int starsRefused = 0);
  void StartTourIfDue();
  Routine FollowGoals(Ref<ClickListener> clicks);
  Routine RebuildPanel(int starsRefused);

  Routine HandleClick(Ref<GameObject> clicked);
  Routine ShowAndCatchUp(Ref<BaseCommand> screen);
  Routine Go(PlayerGoal goal);
  Routine SaveAccount();
  RoutineOf<bool> SignInToSave();
  Routine Collect(Ref<GoalsProgressEntry> row);
  Routine RedeemGoal(Ref<GoalsProgressEntry> row);
  Routine RedeemMilestone(int requiredStars);
  Routine OpenPacks(std::vector<GoalsConfig::Milestone> redeemed);

  // Weak, so this command doesn't keep the menu alive.
  Weak<BonusMenuPanel> bonusMenuPanel;
  Ref<ViewGoalsPanel> goalsPanel;
  // Replaced as a whole, by LoadGoals or FollowGoals, and only after a successful reply.
  GoalData goalData;
  const Ref<GoalGames> games;
  // Null unless the tour was due on entering.
  Ref<FTEGoalsCommand> fteCommand;
};
