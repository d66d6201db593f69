#pragma once
#include <vector>

#include "engine/draw/Material.h"

class Camera;
class Light;
class MeshRenderer;
class ParticleSystem;

// The enabled components that make up the world's picture.
struct WorldParts {
  std::vector<Camera*> cameras;
  std::vector<MeshRenderer*> meshes;
  std::vector<Light*> lights;
  std::vector<ParticleSystem*> particles;

  Color ambient = Color::FromRgb(0x60707a);  // shines from everywhere
  float shadowDistance = 60;                 // from the camera; objects farther away cast no shadow
  Ref<Material> sky;                         // drawn by cameras that clear to the sky

  static WorldParts& Now();
};

// Draws with all enabled cameras, in their order. Panels are drawn afterwards.
void DrawWorld();
void DrawWorldWith(const std::vector<Camera*>& cameras);
