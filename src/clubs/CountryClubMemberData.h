/*
 * Holds what a club's lists show and sort by for one member.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

struct CountryClubMemberData {
  std::int32_t csUserId = 0, rankedRounds = 0, level = 0;
  CountryClubTitle countryClubTitle = CountryClubTitle::None;
  std::string country, username, avatarImageUrl;
  float avgScore = 0, bestRoundScore18Hole = 0, xpContribution = 0, careerEarnings = 0;
  Tier tier = Tier::Hack;
  // Optional, unlike `joined`: empty means that no date is known, which `LastPlayedText` and the
  // sort both handle.
  std::optional<DateTime> lastPlayed;
  DateTime joined;

  std::string LastPlayedText() const;  // also for members who never played
  void Fields(XmlFields& f);
};
