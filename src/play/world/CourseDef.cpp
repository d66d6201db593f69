/*
 * Binds a course's look and texts to XML and finds the exceptions for single holes and tournament
 * groups. The lookups search the lists that Fields() fills, so they find nothing before the course
 * has been read.
 */
#include "play/world/CourseDef.h"

#include "engine/data/FindFirst.h"

void CourseDef::Fields(XmlFields& f) {
  f.Attribute("platforms", platforms);
  f.Attribute("flagId", flagId);
  f.Attribute("teeMarkerId", teeMarkerId);
  f.Attribute("assetUrl", assetUrl);
  f.Attribute("replayLogo", replayLogo);
  f.Attribute("dialogLogo", dialogLogo);
  f.Attribute("inGameLogo", inGameLogo);
  f.Attribute("courseName", courseName);
  f.Attribute("courseLoaderName", courseLoaderName);
  f.Attribute("courseLoaderLocation", courseLoaderLocation);
  f.Attribute("fullGameLoaderPanel", fullGameLoaderPanel);
  f.Attribute("skillChallengeLoaderPanel", skillChallengeLoaderPanel);
  f.Attribute("userFriendlyName", userFriendlyName);
  f.Attribute("licenseTextName", licenseTextName);
  f.List(nullptr, "assetOverride", assetOverrides);
  f.List(nullptr, "tournamentGroupFlagOverride", tournamentGroupFlagOverrides);
}

void CourseDef::AssetOverride::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("teeMarkerId", teeMarkerId);
  f.Attribute("flagId", flagId);
}

void CourseDef::TournamentGroupFlagOverride::Fields(XmlFields& f) {
  f.Attribute("group", group);
  f.Attribute("flagId", flagId);
}

// Null means that the hole has no entry of its own. The course's general flagId and teeMarkerId
// are not consulted here, so the choice between them and the override is the caller's. The pointer
// leads into assetOverrides and is lost when that list changes.
const CourseDef::AssetOverride* CourseDef::FindAssetOverride(std::string_view holeId) const {
  return FindFirst(assetOverrides, &AssetOverride::id, holeId);
}
// Matches the group's id exactly and returns null if the group has no flag of its own.
const CourseDef::TournamentGroupFlagOverride* CourseDef::FindTournamentGroupFlagOverride(
    std::string_view groupId) const {
  return FindFirst(tournamentGroupFlagOverrides, &TournamentGroupFlagOverride::group, groupId);
}
