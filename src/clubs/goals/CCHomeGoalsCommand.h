#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "core/events/DeepLink.h"

class CCHomeGoalsPanel;
class GoalGames;
struct CountryClubData;
struct PlayerGoal;

// The tab with the club's daily and weekly goals and their rewards.
class CCHomeGoalsCommand final : public ClubTabCommand<CCHomeGoalsCommand> {
 public:
  enum class CommandResult { Back, Error, DeepLink, PlayClashEvent, GoalLeaderboard };

  CCHomeGoalsCommand();

  CommandResult result = CommandResult::Back;  // any other value ends the tab
  DeepLinkPtr deepLink;                        // to where the chosen goal can be played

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
