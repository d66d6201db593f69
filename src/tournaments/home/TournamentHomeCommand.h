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

// The home screen of tournaments: loads all lists, and shows one page after another on a single panel.
class TournamentHomeCommand final : public TypedBaseCommand<TournamentHomeCommand> {
 public:
  // Where the player goes next
  enum class SubState { Home, Menu, PlayGame, CountryClub, CCJoinClub, CCCreateClub, AgeVerification };

  static Ref<TournamentHomeCommand> Create(BaseCommand* parent, const DeepLink& link);

  SubState curState = SubState::Home;
  TournamentHomeDeepLink::ReturnPanel returnPanel = TournamentHomeDeepLink::ReturnPanel::Home;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  // The next page. Reload: tournaments may have changed, so all lists are loaded again.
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

  std::optional<TournamentHomeDeepLink> target;  // null after the linked page has been closed
  Ref<TournamentHomePanel> homePanel;
  bool hasOnlyClub = false;  // only the club's list is loaded, for a link to the club's page
};
