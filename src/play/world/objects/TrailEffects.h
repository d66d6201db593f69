#pragma once
#include <optional>

#include "engine/draw/Color.h"
#include "engine/object/Routine.h"
#include "play/shot/BallTrailEffectConfig.h"

class BallController;
class LoadAssetsCommand;

// The trail effects of balls: lookup, colours, and attaching them to a ball.
namespace TrailEffects {
const BallTrailEffectConfig::BallTrailEffect* Find(const std::string& id);
std::string IdOfBallSet(const std::string& ballSetId);  // empty: no effect
std::optional<Color> ColorOfBallSet(const std::string& ballSetId);

// The colours that a date event gives the trail effect and the ball. `id` is a ball set or a bought effect.
std::optional<Color> EventColor(const std::string& id);
std::optional<Color> EventBallColor(const std::string& id);

struct Dressing {
  Ref<BallController> ball;
  std::vector<SimpleAssetDef> assets;
  std::optional<Color> startColor;  // empty: the effects' own colours
  bool tintsChildren = true;
};
Routine Attach(Ref<LoadAssetsCommand> loader, std::vector<Dressing> dressings);  // destroys the loader at the end
}  // namespace TrailEffects
