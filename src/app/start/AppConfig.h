/*
 * Carries parsed definitions to their users: `Fields` binds the XML to the members, then
 * `TakeAppConfig` passes each list to its repository and moves the variables into their shared
 * instance.
 */
#pragma once
#include "play/aim/SwingTypeDef.h"
#include "play/shot/GamePlayVars.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/BallColorTransform.h"
#include "shop/equipment/ClubConditionDef.h"

// Definitions for several features, from the downloaded "app.xml".
struct AppConfig {
  static constexpr const char* XmlName = "app";

  std::vector<BallColorTransform> ballColorTransforms;
  std::vector<SurfaceDef> surfaceDefs;
  std::vector<SwingTypeDef> swingTypeDefs;
  std::vector<ClubConditionDef> clubConditionDefs;
  GamePlayVars gamePlayVars;
  void Fields(XmlFields& f);
};
