#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"

class CoinsLeaderboardPanel;
class NavbarPanel;
struct NavHandle;

// The weekly league of the coin games: who has won how much, this week and the last.
class CoinsLeaderboardCommand final : public TypedBaseCommand<CoinsLeaderboardCommand> {
 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;

  RoutineOf<std::optional<GetCoinsLeaderboardResponse>> GetLeaderboard(std::string weekToCheck);
  Routine SayHowToJoin();
  void CreateHandle();
  void RemoveHandleAndNotify();
  Routine ClickLoop();

  std::shared_ptr<NavHandle> navHandle;
  Ref<CoinsLeaderboardPanel> coinsLeaderboardPanel;
  Ref<NavbarPanel> navbarPanel;
};
