#pragma once
#include "core/terms/SwingType.h"
#include "data/DefRepository.h"
#include "engine/data/XmlFields.h"

// A kind of ground.
struct SurfaceDef {
  struct SurfaceGameParams {
    std::string surfaceClass;  // the surface's group, which the rules use: "Green", "Water"
    std::int32_t penalty = 0;  // strokes for a ball that ends here
    float flightAdj = 0;
    bool hideBall = false, lostBall = false, noAudio = false, noMessaging = false;
    std::string scoreLabel, lieLabel, defaultClubCondition, audioGroup, lieGroup, stencil, divotId;
    std::vector<SwingType> swingTypes;  // that can be played from here
    void Fields(XmlFields& f);
  };

  std::string id, color;
  SurfaceGameParams surfaceGameParams;

  void Fields(XmlFields& f);
};
using SurfaceDefRepository = DefRepository<SurfaceDef>;

std::string SurfaceClassOf(std::string_view surfaceId);  // "Green"; empty for an unknown one
