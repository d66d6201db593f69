#pragma once

class AimPanel;
class RenderObjectController;
class Terrain;

// Access to the objects of the hole's scene.
namespace ShotScene {
RenderObjectController& Objects();  // throws outside a game
AimPanel* FindAimPanel();
const Terrain* FindTerrain();
}  // namespace ShotScene
