#pragma once

class AimPanel;
class RenderObjectController;
class Terrain;

// What a shot needs of the hole's scene.
namespace ShotScene {
RenderObjectController& Objects();  // throws outside a game
AimPanel* FindAimPanel();
const Terrain* FindTerrain();
}  // namespace ShotScene
