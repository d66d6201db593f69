#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "core/events/DeepLink.h"

class CCHomeGoalsPanel;
class GoalGames;
struct CountryClubData;
struct PlayerGoal;

// What the club asks of each member today and this week, and the rewards for it.
class CCHomeGoalsCommand final : public ClubTabCommand<CCHomeGoalsCommand> {
 public:
  enum class CommandResult { Back, Error, DeepLink, PlayClashEvent, GoalLeaderboard };

  CCHomeGoalsCommand();

  CommandResult result = CommandResult::Back;  // any other ends the tab
  DeepLinkPtr deepLink;                        // where a goal leads

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Load();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine Go(PlayerGoal goal);
  Routine RunClash();
  Routine ShowGoalsInfo();

  std::shared_ptr<const CountryClubData> club;
  Ref<CCHomeGoalsPanel> goalsPanel;
  const Ref<GoalGames> games;
};
