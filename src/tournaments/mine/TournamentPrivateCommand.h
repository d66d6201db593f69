#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

class GameObject;
class TournamentHomePanel;
struct BaseTournamentData;
struct TournamentDataExpanded;

// The page of the player's own tournaments, current and past, with the code entry for private ones.
class TournamentPrivateCommand final : public TypedBaseCommand<TournamentPrivateCommand> {
 public:
  enum class CommandResult {
    Back,  // a request has failed
    Play,
    Featured,  // Featured to CountryClub: the player has chosen another tab
    LimitedTime,
    ReadyGo,
    Bracket,
    CountryClub,
    Leave  // closes the tournaments
  };

  static Ref<TournamentPrivateCommand> Create(BaseCommand* parent, TournamentHomePanel* homePanel);

  CommandResult result = CommandResult::Back;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  // The next step after a tournament's card or entry screen
  enum class Next { ShowPage, Fetch, Enter, End };

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> LoadActive();
  Routine LoadPast();
  RoutineOf<bool> Handle(Ref<GameObject> clicked);  // false: leave the page
  bool EndWith(CommandResult end);                  // always returns false

  RoutineOf<bool> EnterCode();
  RoutineOf<bool> Open(Tournament tournament);
  RoutineOf<Tournament> Fetch(std::string id);
  RoutineOf<Next> ShowDetails(Tournament tournament);
  RoutineOf<Next> Enter(Tournament tournament);

  Ref<TournamentHomePanel> homePanel;
  std::vector<Tournament> tournamentData;
  std::string tournamentCode;  // from the last code screen; used for all tournaments opened afterwards
};
