#pragma once
#include "engine/object/Component.h"

class BallController;

// Gives a player's ball its look and trail effects. `loadsFor` owns the loaded assets.
namespace BallDressing {
void ShowBallSet(BallController& ball, const std::string& ballSetId);
Routine ApplyEquippedEffects(Ref<BallController> ball, Ref<Component> loadsFor);
Routine WearEffect(Ref<BallController> ball, Ref<Component> loadsFor, std::string effectId, std::string code,
                   std::string subCode);
}  // namespace BallDressing
