#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "tournaments/TournamentHomeDeepLink.h"

class TournamentHomePanel;
class TournamentSelectionCommand;
struct BaseTournamentData;
struct TournamentDataExpanded;

// Tournaments to enter, to play and to look back on: fetches all lists, and shows one page after another on one panel.
class TournamentHomeCommand final : public TypedBaseCommand<TournamentHomeCommand> {
 public:
  // What the player left for
  enum class SubState { Home, Menu, PlayGame, CountryClub, CCJoinClub, CCCreateClub, AgeVerification };

  static Ref<TournamentHomeCommand> Create(BaseCommand* parent, const DeepLink& link);

  SubState curState = SubState::Home;
  TournamentHomeDeepLink::ReturnPanel returnPanel = TournamentHomeDeepLink::ReturnPanel::Home;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  // Where the end of a page leads. After what may have changed tournaments, everything is fetched again.
  enum class Next { Leave, Reload, Featured, LimitedTime, ReadyGo, Bracket, CountryClub, MyTournaments };

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowHeader();
  Next LeaveFor(SubState state);

  RoutineOf<Next> Load();
  RoutineOf<Next> LoadOthers(Next wanted);
  Next ReloadAndOpen(const std::string& tournamentId, TournamentHomeDeepLink::Category page, TournamentType type);
  RoutineOf<Next> ShowLinked(TournamentHomeDeepLink link);
  RoutineOf<Next> ShowLinkedTournament(std::string id);
  RoutineOf<Next> PlayWithDevice();

  RoutineOf<Next> ShowFeatured();
  RoutineOf<Next> HandleFeatured(Ref<GameObject> clicked);
  RoutineOf<Next> ShowList(Next page);
  RoutineOf<Next> ShowMyTournaments();
  RoutineOf<Next> RunForClub(Ref<BaseCommand> flow);

  RoutineOf<Next> ViewTournamentDetails(Tournament tournament);
  RoutineOf<Next> ShowTournamentDetails(Tournament tournament, std::vector<Tournament> list);
  RoutineOf<Next> EnterFeatured();
  RoutineOf<bool> SignUpForTournament(Tournament tournament);

  std::optional<TournamentHomeDeepLink> target;  // until the page that it asks for has ended
  Ref<TournamentHomePanel> homePanel;
  bool hasOnlyClub = false;  // of the lists: a link to the club's page waits for no others
};
