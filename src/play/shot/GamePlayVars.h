#pragma once
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"

// Tuning parameters of the game.
struct GamePlayVars {
  // The grid that shows slopes while aiming
  struct AimGridVars {
    std::int32_t puttGridSize = 0, puttGridMargin = 0;
    float puttGradientRange = 0, puttGridSpeed = 0;
    std::int32_t chipGridSize = 0, chipGridMargin = 0;
    std::int32_t approachGridSize = 0, approachGridMargin = 0;
    float approachGridSpeed = 0, approachGridScaleFactor = 0;
    std::int32_t approachExpandedDistance = 0, approachOffGreenDistance = 0, approachAvatarDistance = 0;
    float approachSmallPipSlopeThreshold = 0, approachSmallPipSlopeSpeedFactor = 0;
    std::int32_t approachGridGroundShotThreshold = 0;  // yards; a shorter shot counts as an approach to the green
    void Fields(XmlFields& f);
  };
  // How close to the pin a shot has to end for the suspense effects
  struct ShotType {
    struct ShotDefinition {
      float shotDistanceInFeet = 0, distanceFromPinInFeet = 0;
      void Fields(XmlFields& f);
    };
    std::string id;
    float defaultDistanceInFeet = 0;
    std::vector<ShotDefinition> definitions;
    void Fields(XmlFields& f);
  };
  struct GimmeDef {
    Tier tier = Tier::Default;
    bool ranked = false;  // in ranked games, too
    float distance = 0;   // feet: a putt this close is conceded
    void Fields(XmlFields& f);
  };
  // Putts that players with a launch monitor needn't play
  struct SkyTrakAutoPuttDef {
    float distance = -1;  // feet; -1: any
    std::int32_t strokes = 0;
    void Fields(XmlFields& f);
  };

  AimGridVars aimGridVars;
  std::vector<ShotType> suspense;
  std::vector<GimmeDef> gimmies;
  std::vector<SkyTrakAutoPuttDef> skyTrakAutoPuttDef;
  void Fields(XmlFields& f);

  static GamePlayVars& Instance();  // empty until the download

  const GimmeDef* GimmeTier(Tier playerTier) const;
  const ShotType* GetSuspenseShotType(std::string_view shotType) const;
};
