#pragma once
#include <vector>

#include "engine/draw/Material.h"

class Camera;
class Light;
class MeshRenderer;
class ParticleSystem;

// What there is to draw of the world: the components that are switched on.
struct WorldParts {
  std::vector<Camera*> cameras;
  std::vector<MeshRenderer*> meshes;
  std::vector<Light*> lights;
  std::vector<ParticleSystem*> particles;

  Color ambient = Color::FromRgb(0x60707a);  // shines from everywhere
  float shadowDistance = 60;                 // from the camera; nothing further has a shadow
  Ref<Material> sky;                         // what cameras that clear to the sky show

  static WorldParts& Now();
};

// With every camera that is switched on, in their order. The panels come after it.
void DrawWorld();
void DrawWorldWith(const std::vector<Camera*>& cameras);
