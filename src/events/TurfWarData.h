/*
 * Holds one turf war's figures for a club and its opponent. Each member starts at zero, empty or
 * None, so a value that a record lacks is still defined.
 */
#pragma once
#include "engine/data/XmlFields.h"

// One contest between country clubs.
struct TurfWarData {
  NESTED_ENUM(TurfWarState, None, Active, CallToArms, Pooled)

  std::int64_t countryClubCoinsWon = 0, opponentCountryClubCoinsWon = 0;
  std::int32_t countryClubXpEarned = 0, opponentCountryClubXpEarned = 0, countryClubRating = 0;
  std::int32_t opponentCountryClubRating = 0, turfWarPoolRating = 0, passesRequired = 0, passesSpent = 0;
  // The dates stay as the record's text; whoever needs a time must parse them.
  std::string turfWarStartDate, turfWarEndDate, turfWarPoolActivationDate, opponentCountryClubName;
  std::string opponentCountryClubLogo, opponentCountryClubId, ccEventState;
  TurfWarState state = TurfWarState::None;

  void Fields(XmlFields& f);
};

struct Season {
  NESTED_ENUM(SeasonType, None, CountryClub, TurfWar)
};
