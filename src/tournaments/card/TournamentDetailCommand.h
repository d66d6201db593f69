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

// A tournament's card: what it is about, what it pays and who leads. From it the player enters, plays, reads the
// standings and steps through the list that the tournament was chosen from.
class TournamentDetailCommand final : public TypedBaseCommand<TournamentDetailCommand> {
 public:
  // PLAY: a game has been set up. OUTDATED: closed like BACK, but the lists tell an older state than the card did.
  enum class Result { PLAY, VIEW, CASHPLAY, SIGNUP, BACK, OUTDATED };
  using Tournament = std::shared_ptr<BaseTournamentData>;

  static Ref<TournamentDetailCommand> Create(BaseCommand* parent, Tournament tournament, std::vector<Tournament> list,
                                             EventCalendarType eventType);

  // What its creator may add
  Weak<BasePanel> homePanel;   // stands below the card, and makes way for what it opens
  std::string tournamentCode;  // with which a private tournament was found: no other check before entering

  Result result = Result::VIEW;
  const std::string& ShownId() const;  // of the one that the player has come to

 private:
  Routine RunInternal() override;

  // Whether the card stays, with the same tournament or another one.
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
  int tournamentIndex = -1;  // of the shown one; -1: it isn't in the list
  EventCalendarType eventType = EventCalendarType::Invalid;
  Ref<Tournaments2021DetailsPanel> detailsPanel;
};
