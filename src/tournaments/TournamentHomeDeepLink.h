#pragma once
#include <string>

#include "core/events/DeepLink.h"

struct TournamentHomeDeepLink : DeepLink {
  enum class Category { None, ReadyGo, Tournament, CountryClub, Bracket, LimitedTime };
  enum class ReturnPanel { Home, PlayMenu };
  enum class TournamentType { StrokePlay = 1, SkillChallenge };
  enum class EventCalendarType {
    Invalid,
    EventCalendar,
    CountryClubs,
    ReadyGo,
    Bracket,
    FeaturedTournamentGroup,
    LimitedTime
  };
  Category type = Category::None;
  ReturnPanel returnPanel = ReturnPanel::Home;
  EventCalendarType eventType = EventCalendarType::CountryClubs;
  TournamentType tournamentType = TournamentType::StrokePlay;
  bool returnToMainOnExit = false;
  std::string tournamentId;
};

struct PrivateTournamentDeepLink : DeepLink {
  std::string code;
};
