#pragma once
#include <memory>
#include <optional>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/Tier.h"
#include "tournaments/TournamentDeepLinks.h"

class BasePanel;
struct NavHandle;
struct TournamentData;

// A tournament's ranking, from which its next round starts at once.
class TournamentQuickStartCommand final : public TypedBaseCommand<TournamentQuickStartCommand> {
 public:
  enum class Result { None, Error, Play };  // Play: the round has been set up

  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool isEndOfGame,
                                                 std::shared_ptr<TournamentData> tournament);
  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool isEndOfGame,
                                                 std::shared_ptr<TournamentData> tournament, BasePanel* homePanel,
                                                 EventCalendarType tournamentType, const std::string& adminID);
  static Ref<TournamentQuickStartCommand> Create(BaseCommand* parent, bool isEndOfGame, const std::string& tournamentId,
                                                 const std::shared_ptr<GameSession>& game);

  Result result = Result::None;

 private:
  // What the player does with the ranking
  struct Choice {
    enum class What { Leave, Refresh, ShowPlayer, Play } what = What::Leave;
    std::string userId;
  };

  Routine RunInternal() override;
  RoutineOf<bool> UpdateTournamentData();
  RoutineOf<Choice> ShowRanking(std::optional<Tier> tier);
  RoutineOf<bool> Enter();  // whether the round can begin
  void ShowHeader();

  bool isEndOfGame = false;
  std::string tournamentId, adminID;  // adminID: the short number of a ready-go tournament
  std::shared_ptr<TournamentData> tournamentData;
  std::shared_ptr<GameSession> gameSession;  // the round just played, or none
  EventCalendarType tournamentType = EventCalendarType::Invalid;
  Weak<BasePanel> homePanel;
  std::shared_ptr<NavHandle> navHandle;
};

// The ranking that a player begins with: of their own tier, or of the highest that the tournament has. None: it is open
// to no tier at all.
std::optional<Tier> TierOfRanking(const std::vector<std::string>& tierCodes, Tier playerTier);
