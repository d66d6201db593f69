#pragma once
#include "engine/data/XmlFields.h"

// The look and the texts of a course, without its holes.
struct CourseDef {
  static constexpr const char* XmlName = "course";

  // One hole's own flag and tee markers.
  struct AssetOverride {
    std::string id, teeMarkerId, flagId;
    void Fields(XmlFields& f);
  };
  struct TournamentGroupFlagOverride {
    std::string group, flagId;
    void Fields(XmlFields& f);
  };

  std::string platforms, flagId, teeMarkerId, assetUrl, replayLogo, dialogLogo, inGameLogo, courseName;
  std::string courseLoaderName, courseLoaderLocation, fullGameLoaderPanel, skillChallengeLoaderPanel;
  std::string userFriendlyName, licenseTextName;
  std::vector<AssetOverride> assetOverrides;
  std::vector<TournamentGroupFlagOverride> tournamentGroupFlagOverrides;

  const AssetOverride* FindAssetOverride(std::string_view holeId) const;
  const TournamentGroupFlagOverride* FindTournamentGroupFlagOverride(std::string_view groupId) const;
  void Fields(XmlFields& f);
};
