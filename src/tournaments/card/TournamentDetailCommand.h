#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/TournamentEnums.h"

class BasePanel;
class Tournaments2021DetailsPanel;
struct BaseTournamentData;

// A tournament's card with its description, prizes and leaders. From here the player can enter, play, open the ranking,
// and step through the list that the tournament was chosen from.
class TournamentDetailCommand final : public TypedBaseCommand<TournamentDetailCommand> {
 public:
  // PLAY: a game has been set up. OUTDATED: closed like BACK, but the lists must be reloaded.
  enum class Result { PLAY, VIEW, CASHPLAY, SIGNUP, BACK, OUTDATED };
  using Tournament = std::shared_ptr<BaseTournamentData>;

  static Ref<TournamentDetailCommand> Create(BaseCommand* parent, Tournament tournament, std::vector<Tournament> list,
                                             EventCalendarType eventType);

  // Optionally set by the creator
  Weak<BasePanel> homePanel;   // below the card; hidden while the card opens other screens
  std::string tournamentCode;  // of a private tournament, which needs no further validation

  Result result = Result::VIEW;
  const std::string& ShownId() const;  // id of the tournament that was shown last

 private:
  Routine RunInternal() override;

  // These return whether the card stays open, with the same tournament or another one.
  RoutineOf<bool> HandleClick(Ref<GameObject> clicked);
  RoutineOf<bool> Enter();
  RoutineOf<bool> ShowLeaderboard();
  RoutineOf<bool> ShowOther(int step);
  RoutineOf<bool> Reload();
  RoutineOf<bool> Load();

  Routine FollowOpening();
  void TakeOverStatus();
  Routine FetchDetails();
  Routine FetchLeaderboard();
  Routine ShowClubs();
  void OpenPayoutRules() const;
  void ShowCard();
  bool LeaveFor(Result next);

  Tournament selectedTournament;
  std::vector<Tournament> tournamentList;
  bool areListsOutdated = false;
  int tournamentIndex = -1;  // -1: the shown tournament isn't in the list
  EventCalendarType eventType = EventCalendarType::Invalid;
  Ref<Tournaments2021DetailsPanel> detailsPanel;
};
