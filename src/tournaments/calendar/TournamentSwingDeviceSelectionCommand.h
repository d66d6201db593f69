#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/TournamentEnums.h"

class EventCalendarSelectionPanel;
class GameObject;
struct BaseTournamentData;
struct CCTourneyClubSettings;

// The tournaments of one kind as a grid of cards, without the tabs of the tournaments' home.
class TournamentSwingDeviceSelectionCommand final : public TypedBaseCommand<TournamentSwingDeviceSelectionCommand> {
 public:
  enum class Result { Close, Play, SignUp, CreateTournament };

  static Ref<TournamentSwingDeviceSelectionCommand> CreateWithDetail(BaseCommand* parent);  // opens the first card

  // Set by the creator
  TournamentType type = TournamentType::StrokePlay;
  EventCalendarType eventType = EventCalendarType::EventCalendar;
  std::string featuredTournamentGroupName;  // string key
  std::vector<std::string> featuredTournamentGroupTournaments;

  Result result = Result::Close;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  enum class Next { Listen, ShowList, End };

  Routine RunInternal() override;
  RoutineOf<bool> LoadList();
  RoutineOf<bool> LoadClub();
  RoutineOf<bool> LoadFeaturedGroup();
  void ShowList();

  RoutineOf<Next> Handle(Ref<GameObject> clicked);
  Tournament Find(const std::string& id) const;
  RoutineOf<Next> ShowDetails(Tournament chosen);
  Next EndWith(Result end);

  std::vector<Tournament> tournamentList;
  bool forceDetail = false;
  std::shared_ptr<CCTourneyClubSettings> clubSettings;  // null if the player can't create tournaments
  Ref<EventCalendarSelectionPanel> selectionPanel;
};
