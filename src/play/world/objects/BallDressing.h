#pragma once
#include "engine/object/Component.h"

class BallController;

// How a player's ball looks, with the effects that fly with it. What they load belongs to `loadsFor`.
namespace BallDressing {
void ShowBallSet(BallController& ball, const std::string& ballSetId);
Routine WearEquipped(Ref<BallController> ball, Ref<Component> loadsFor);
Routine WearEffect(Ref<BallController> ball, Ref<Component> loadsFor, std::string effectId, std::string code,
                   std::string subCode);
}  // namespace BallDressing
