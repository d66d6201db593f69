#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"

class CoinsLeaderboardPanel;

// The weekly league of the coin games: who has won how much, this week and the last.
class CoinsLeaderboardCommand final : public TypedBaseCommand<CoinsLeaderboardCommand> {
 private:
  Routine RunInternal() override;

  RoutineOf<std::optional<GetCoinsLeaderboardResponse>> GetLeaderboard(std::string weekToCheck);
  Routine ShowHowToJoin();
  void ShowHeader();
  Routine ClickLoop();

  Ref<CoinsLeaderboardPanel> coinsLeaderboardPanel;
};
