#pragma once
#include "clubs/CCEventSeasonStats.h"
#include "events/TurfWarData.h"
#include "events/TurfWarTables.h"
#include "net/transport/RavorerRequest.h"

// A club, as its members see it.
struct CountryClubData : BaseResponse {
  std::string countryClubName, logoImage, headerImage, ownerCountry, ownerUsername, message;
  std::string message2, message3, recruitmentMessage;
  std::int32_t memberCount = 0, countryClubMemberLimit = 0, countryClubTotalRoundsPlayed = 0;
  std::int32_t memberRoundsPlayed = 0, countryClubLevel = 0, countryClubMaxLevel = 0, countryClubOfficerLimit = 0;
  std::int32_t countryClubOfficerCount = 0, countryClubActiveTourneyCount = 0, countryClubPassesCount = 0;
  std::int32_t bonusSuperPassCount = 0, isChallengePending = 0, courseBuilderCount = 0;
  float memberEarnings = 0;
  std::int64_t countryClubExperience = 0, currentLevelMinXP = 0, nextLevelMinXP = 0;
  std::optional<std::int32_t> csClubIdRequested;
  std::string isCustomLogoImage;
  std::optional<TurfWarData> turfWarState;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;
  void Fields(XmlFields& f);
};
