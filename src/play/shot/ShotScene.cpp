/*
 * Looks up the objects of the current hole anew on each call and keeps no pointer. `Objects`
 * throws when there is no scene, whereas `FindAimPanel` and `FindTerrain` return null, which their
 * callers must check.
 */
#include "play/shot/ShotScene.h"

#include <stdexcept>

#include "play/aim/aimer/AimPanel.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

namespace ShotScene {
RenderObjectController& Objects() {
  RenderObjectController* objects = RenderObjectController::Instance();
  if (!objects) throw std::logic_error("A shot needs the scene of a game");
  return *objects;
}

AimPanel* FindAimPanel() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  return objects ? static_cast<AimPanel*>(objects->aimPanel) : nullptr;
}

const Terrain* FindTerrain() {
  const auto& game = GameLogic::ActiveGameSession();
  // Borrowed from the hole data; the pointer does not keep the terrain alive.
  return game && game->activeHoleData ? game->activeHoleData->terrain.get() : nullptr;
}
}  // namespace ShotScene
