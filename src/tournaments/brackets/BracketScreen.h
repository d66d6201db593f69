#pragma once
#include <memory>
#include <string>

#include "engine/object/Routine.h"

class BaseCommand;
struct BaseTournamentData;
struct NavHandle;

// A bracket on the screen: from its loading until the player leaves it or has a round to play. Two flows show it, each
// with a header and an end of its own.
struct BracketScreen {
  enum class End { Back, Play, SignUp };  // Play: the round has been set up

  std::shared_ptr<BaseTournamentData> tournament;
  std::string tournamentCode;               // with which a private one was found
  std::string adminID;                      // its short number, if it shows one
  std::shared_ptr<NavHandle> headerOfTabs;  // names the page that is open, if the header does
  bool isEndOfGame = false;                 // then there is nothing to enter or to play
  bool endsWithoutNews = false;             // otherwise what is shown stays when it can't be fetched anew

  static RoutineOf<End> Show(Ref<BaseCommand> owner, BracketScreen screen);
};
