#pragma once
#include "clubs/CCEventSeasonStats.h"
#include "clubs/CountryClubEvent.h"
#include "events/TurfWarData.h"
#include "events/TurfWarTables.h"
#include "net/transport/game/RavorerRequest.h"

// A club, as its members see it.
struct CountryClubData : BaseResponse {
  std::optional<std::int32_t> csClubId;
  std::string name, logoImageUrl, headerImageUrl;
  bool isCustomLogoImage = false;  // uploaded by its members
  std::string location, ownerName;
  std::string message, message2, message3;
  std::string recruitmentMessage;  // for players who aren't members

  std::int32_t currentMemberCount = 0, maxMemberCount = 0, officerCount = 0, officerMax = 0;
  float creditsEarned = 0;
  std::int32_t totalRoundsPlayed = 0, memberRoundsPlayed = 0;
  std::int32_t experienceLevel = 0, maxLevel = 0;
  std::int64_t experience = 0, currentLevelMinXP = 0, nextLevelMinXP = 0;
  std::int32_t activeTourneyCount = 0, courseBuilderCount = 0;
  std::int32_t passesCount = 0;
  std::int32_t bonusSuperPassCount = 0;  // in addition to those of the club's level
  std::vector<CountryClubContributer> contributers;

  std::vector<CountryClubEvent> clubEvents;  // the first is the current one
  std::int32_t isChallengePending = 0;       // 1: waiting for an opponent
  std::optional<TurfWarData> turfWarState;
  std::vector<TurfWarSeasonStats> turfWarSeasonStats;
  std::vector<CCEventSeasonStats> ccEventSeasonStats;

  bool HasActiveClubEvent() const;
  bool IsCurrentEventOn() const;  // only checks the first event
  float LevelProgress() const;    // 0 to 1; 1 at the highest level
  std::string LevelProgressText() const;
  void Fields(XmlFields& f);
};
