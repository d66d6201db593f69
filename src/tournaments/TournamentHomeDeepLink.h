#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "core/terms/EventCalendarType.h"
#include "core/terms/TournamentEnums.h"

// Which page of the tournaments' home to open, and where to go afterwards.
struct TournamentHomeDeepLink : DeepLink {
  enum class Category { None, ReadyGo, Tournament, CountryClub, Bracket, LimitedTime };
  enum class ReturnPanel { Home, PlayMenu };
  Category type = Category::None;
  ReturnPanel returnPanel = ReturnPanel::Home;
  EventCalendarType eventType = EventCalendarType::CountryClubs;  // the kind of list of the tournament to open
  TournamentType tournamentType = TournamentType::StrokePlay;     // shown first in the lists
  bool returnToMainOnExit = false;                                // leave tournaments when the opened screen closes
  std::string tournamentId;
};

struct PrivateTournamentDeepLink : DeepLink {
  std::string code;
};
