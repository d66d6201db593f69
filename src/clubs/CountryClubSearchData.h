/*
 * Holds what a search tells of one club, with defaults for whatever its XML leaves out.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

struct CountryClubSearchData {
  // Optional, so that a missing id can be told from an id of 0.
  std::optional<std::int32_t> csClubId;
  std::string name;
  DateTime utcCreated;
  std::string logoImageUrl;
  bool isCustomLogoImage = false;
  std::string headerImageUrl, location, ownerName;
  std::int32_t ownerCsUserId = 0, currentMemberCount = 0, maxMemberCount = 0;
  CountryClubLookingForMembers lookingForMembers = CountryClubLookingForMembers::None;
  std::string message;
  float creditsEarned = 0;
  std::int32_t totalRoundsPlayed = 0;
  CountryClubUpgradeLevel clubLevel = CountryClubUpgradeLevel::Basic;
  // Read from ExperienceLevel; clubLevel is a separate value with its own element.
  std::int32_t level = 0;
  std::optional<std::int32_t> transferOwnershipToCsUserId;
  std::string transferOwnershipToCsUserName;
  const char* JoinKey() const;  // text key for "join" or "request to join"
  void Fields(XmlFields& f);
};
