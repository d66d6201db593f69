#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

class GameObject;
class TournamentHomePanel;
struct BaseTournamentData;
struct TournamentDataExpanded;

// The page of the player's own tournaments: those they are in, how earlier ones went, and the way to a private one.
class TournamentPrivateCommand final : public TypedBaseCommand<TournamentPrivateCommand> {
 public:
  enum class CommandResult {
    Back,  // nothing could be loaded
    Play,
    Featured,  // another page
    LimitedTime,
    ReadyGo,
    Bracket,
    CountryClub,
    Leave  // tournaments altogether
  };

  static Ref<TournamentPrivateCommand> Create(BaseCommand* parent, TournamentHomePanel* homePanel);

  CommandResult result = CommandResult::Back;

 private:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  // What follows on a tournament's card or its entry
  enum class Next { ShowPage, Fetch, Enter, End };

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> LoadActive();
  Routine LoadPast();
  RoutineOf<bool> Handle(Ref<GameObject> clicked);  // whether the page goes on
  bool EndWith(CommandResult end);                  // answers that it doesn’t

  RoutineOf<bool> EnterCode();
  RoutineOf<bool> Open(Tournament tournament);
  RoutineOf<Tournament> Fetch(std::string id);
  RoutineOf<Next> ShowDetails(Tournament tournament);
  RoutineOf<Next> Enter(Tournament tournament);

  Ref<TournamentHomePanel> homePanel;
  std::vector<Tournament> tournamentData;
  std::string tournamentCode;  // of the last code screen: goes with every tournament opened afterwards
};
