#pragma once
#include <memory>
#include <optional>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/Tier.h"
#include "tournaments/TournamentDeepLinks.h"

class PagedLeaderboardCommand;
class PagedLeaderboardPanel;
struct NavHandle;
struct TournamentData;

// A tournament's ranking, from which its next round starts at once.
class TournamentQuickStartCommand final : public TypedBaseCommand<TournamentQuickStartCommand> {
 public:
  enum class Result { None, Error, Play };  // Play: the round has been set up

  // adminID: the short number of a ready-go tournament
  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool isEndOfGame,
                                                 std::shared_ptr<TournamentData> tournament,
                                                 EventCalendarType tournamentType = EventCalendarType::Invalid,
                                                 const std::string& adminID = {});
  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool isEndOfGame, const std::string& tournamentId,
                                                 const std::shared_ptr<GameSession>& game);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void ShowHeader();
  void ShowRanking(std::optional<Tier> tier);
  Routine ClickLoop();
  Routine FollowRounds();
  RoutineOf<bool> Enter();  // whether the round can begin
  RoutineOf<bool> UpdateTournamentData();

  bool isEndOfGame = false;
  std::string tournamentId, adminID;
  std::shared_ptr<TournamentData> tournamentData;
  std::shared_ptr<GameSession> gameSession;  // the round just played, or none
  EventCalendarType tournamentType = EventCalendarType::Invalid;
  std::shared_ptr<NavHandle> navHandle;
  Ref<PagedLeaderboardPanel> panel;
  Ref<PagedLeaderboardCommand> pages;
};
