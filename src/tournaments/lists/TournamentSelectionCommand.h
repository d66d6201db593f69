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

// The pages with lists: limited-time, ready-go, bracket and club tournaments, until the player chooses another page or
// has something to play.
class TournamentSelectionCommand final : public TypedBaseCommand<TournamentSelectionCommand> {
 public:
  enum class Result {
    Close,  // for the featured page
    Play,
    SignUp,  // The lists have to be loaded anew: the player's age is known now, or what they offered was over.
    CreateTournament,
    CCJoinClub,
    CCCreateClub,
    MyTournaments,
    OtherList,  // of `eventType`, which isn't there yet
    CreateCourse,
    Leave  // tournaments altogether
  };

  static Ref<TournamentSelectionCommand> Create(BaseCommand* parent, TournamentHomePanel* homePanel,
                                                EventCalendarType eventType);

  TournamentType type = TournamentType::StrokePlay;
  bool allowFTE = true;
  EventCalendarType eventType = EventCalendarType::EventCalendar;  // which list is shown
  std::string tournamentId;  // whose card opens at the start, or is to open again; empty: none
  bool hasOnlyClub = false;  // The home loads the others when they are wanted.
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
