#include "play/world/objects/SkyboxController.h"

#include "engine/draw/Texture.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/Waits.h"

void SkyboxController::SetSkybox(Material* material) { WorldParts::Now().sky = Ref<Material>(material); }

void SkyboxController::RefreshReflectionProbe() {
  SetSkybox(*defaultSkybox);
  StartRoutine(RenderProbe());
}

// The painted scenery can't be rendered from other positions, so reflections only show the picture of the sky.
Routine SkyboxController::RenderProbe() {
  co_await EndOfFrame();
  const Material* sky = WorldParts::Now().sky;
  if (sky) Material::Shared().SetTexture("jex_Surroundings", Ref<Texture>(sky->TextureOf("_MainTex")));
}
