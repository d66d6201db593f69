/*
 * Carries a club's record as plain values with defaults, and offers const conversions into the
 * form for the club finder and into the full club data.
 */
#pragma once
#include "clubs/CountryClubData.h"

struct ClubLookingData;

// A club that players can join without approval.
struct CountryClubAutoJoinData {
  // Differs from the struct's own name, so renaming the type must leave this text as it is.
  static constexpr const char* XmlName = "CountryClubData";

  // Empty until an id is set, so a missing id can be told from 0.
  std::optional<std::int32_t> csClubId;
  std::string name, logoImageUrl;
  bool isCustomLogoImage = false;
  std::string headerImageUrl, location, ownerName;
  std::int32_t currentMemberCount = 0, maxMemberCount = 0;
  std::string message, message2, message3;
  float creditsEarned = 0;
  std::int32_t totalRoundsPlayed = 0, memberRoundsPlayed = 0;
  std::int64_t experience = 0;
  std::int32_t experienceLevel = 0;
  // Bounds for `experience` within the current level.
  std::int64_t currentLevelMinXP = 0, nextLevelMinXP = 0;
  std::int32_t maxLevel = 0, officerMax = 0, officerCount = 0;
  std::int32_t activeTourneyCount = 0, passesCount = 0;
  std::vector<CountryClubContributer> contributers;
  std::vector<CountryClubEvent> clubEvents;
  std::int32_t isChallengePending = 0, courseBuilderCount = 0;

  ClubLookingData ConvertToClubLookingData() const;  // for a row of the club finder
  CountryClubData ConvertToCCData() const;

  void Fields(XmlFields& f);
};
