#pragma once
#include <optional>

#include "engine/draw/Color.h"
#include "engine/object/Routine.h"
#include "play/shot/BallTrailEffectConfig.h"

class BallController;
class LoadAssetsCommand;

// The particles that fly with a ball: which ones, in which colour, and how they get onto it.
namespace TrailEffects {
const BallTrailEffectConfig::BallTrailEffect* Find(const std::string& id);
std::string IdOfBallSet(const std::string& ballSetId);  // empty: it has none
std::optional<Color> ColorOfBallSet(const std::string& ballSetId);

// What a day of the year gives the effect, and the ball, of a ball set or a bought effect.
std::optional<Color> EventColor(const std::string& id);
std::optional<Color> EventBallColor(const std::string& id);

struct Dressing {
  Ref<BallController> ball;
  std::vector<SimpleAssetDef> assets;
  std::optional<Color> startColor;  // absent: as they were made
  bool tintsChildren = true;
};
Routine Attach(Ref<LoadAssetsCommand> loader, std::vector<Dressing> dressings);  // uses the loader up
}  // namespace TrailEffects
