/*
 * Describes links into the clubs: what opens first and where the player exits to.
 */
#pragma once
#include "core/events/DeepLink.h"

struct CountryClubsDeepLink : DeepLink {
  enum class InitDisplay { Normal, Search, Goals, Turfwar, CreateClub, ClubContest, OtherClubInfo };
  enum class ExitLink { Home, PlayMenu };
  InitDisplay initDisplay = InitDisplay::Normal;
  ExitLink exitLink = ExitLink::Home;
  bool clubRental = false;  // opens the club search directly
};

// Adds no data; its type alone tells it apart.
struct CountryClubTournamentsDeepLink : DeepLink {};
