/*
 * Drives the chest of a target: opens its template, gives its meshes their textures, and plays its
 * animations, sounds and particles. Create comes first, since the other methods work on the parts
 * of the opened template.
 */
#include "events/circle/WinnersCircleChestController.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/sound/SoundSource.h"
#include "ui/sound/SoundLogic.h"

Ref<WinnersCircleChestController> WinnersCircleChestController::Create() {
  return WorldTemplate::Open<WinnersCircleChestController>("RenderObjects/WinnersCircle/Chest", nullptr);
}

// The shader reads a map only while the keyword named after it is on.
void WinnersCircleChestController::SetShader(const Ref<Texture>& main, const Ref<Texture>& bump,
                                             const Ref<Texture>& metallic) {
  const std::pair<std::string, Ref<Texture>> maps[] = {
      {"_MainTex", main}, {"_BumpMap", bump}, {"_MetallicGlossMap", metallic}};
  for (MeshRenderer* renderer : gameObject->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
    for (const auto& [property, texture] : maps) {
      // Only the first material of a mesh is set, so each mesh needs at least one.
      renderer->materials.front()->SetTexture(property, texture);
      // The bump map's keyword, for example, is _BumpMap_On; a null texture switches it off.
      renderer->materials.front()->SetKeyword(property + "_On", bool(texture));
    }
  }
}
void WinnersCircleChestController::StopParticles() {
  for (const auto& emitter : particleEmitters) emitter->Stop();
}

void WinnersCircleChestController::SetTrigger(const std::string& trigger, const std::string& audioEvent) {
  animationController->Play(trigger);
  if (!audioEvent.empty()) SoundLogic::PlayGUIAudioEvent(audioEvent);
}
void WinnersCircleChestController::PlayFanfareForWin() {
  // No audio event is named because the chest's own two sounds follow.
  SetTrigger("Open", "");
  popSound->Play();
  awardSound->Play();
}
