#pragma once
#include <memory>
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;
struct BaseTournamentData;
struct NavHandle;

// Loads and shows a bracket until the player leaves it or has a round to play. Two commands use it, each with its own
// header and result.
struct BracketScreen {
  enum class End { Back, Play, SignUp };  // Play: the round has been set up

  std::shared_ptr<BaseTournamentData> tournament;
  std::string tournamentCode;               // code with which a private tournament was found
  std::string adminID;                      // short number to show; may be empty
  std::shared_ptr<NavHandle> headerOfTabs;  // names the open page; null if the header has no page name
  bool isEndOfGame = false;                 // view only
  bool endsWithoutNews = false;             // closes if reloading fails; otherwise keeps the old data

  static RoutineOf<End> Show(Ref<BaseCommand> owner, BracketScreen screen);
};
