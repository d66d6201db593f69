#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/TournamentEnums.h"

class GameObject;
class TournamentHomePanel;
struct BaseTournamentData;

// The list pages of the tournament home screen, until the player chooses another page or has a game to play.
class TournamentSelectionCommand final : public TypedBaseCommand<TournamentSelectionCommand> {
 public:
  enum class Result {
    Close,  // back to the featured page
    Play,
    SignUp,  // the lists must be reloaded: the player's age is known now, or a tournament has ended
    CreateTournament,
    CCJoinClub,
    CCCreateClub,
    MyTournaments,
    OtherList,  // the list of `eventType`, which isn't loaded yet
    CreateCourse,
    Leave  // leaves the tournament screens
  };

  static Ref<TournamentSelectionCommand> Create(BaseCommand* parent, TournamentHomePanel* homePanel,
                                                EventCalendarType eventType);

  TournamentType type = TournamentType::StrokePlay;
  bool allowFTE = true;
  EventCalendarType eventType = EventCalendarType::EventCalendar;  // which list is shown
  std::string tournamentId;  // card to open at the start, and afterwards the one to open again; may be empty
  bool hasOnlyClub = false;  // other lists aren't loaded yet; see `OtherList`
  Result result = Result::Close;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  enum class Next { Listen, ShowList, End };

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowList();
  Routine ShowClubSettings();

  RoutineOf<Next> Handle(Ref<GameObject> clicked);
  Next EndWith(Result end);
  RoutineOf<Next> ShowDetails(Tournament chosen);
  Routine ShowClubResults();

  std::vector<Tournament> Tournaments() const;
  Tournament Find(const std::string& id) const;

  Ref<TournamentHomePanel> homePanel;
};
