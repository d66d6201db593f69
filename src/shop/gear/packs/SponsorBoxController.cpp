/*
 * Sets up the scene of boxes and runs their animations, sounds and effects. The tier picks a box's
 * model, and SetTextures may then paint it. SetTier has to come first, since it clears the
 * textures. SetTrigger and the Play functions start routines and return at once, so a caller that
 * needs the end of an animation has to wait by itself.
 */
#include "shop/gear/packs/SponsorBoxController.h"

#include "data/BundleLoader.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/object/Waits.h"
#include "engine/scene/WorldTemplate.h"
#include "shop/gear/packs/PackTiers.h"
#include "ui/sound/SoundLogic.h"

// First the name of the texture in the loaded look, then the shader property that it fills.
static constexpr std::pair<const char*, const char*> boxTextures[] = {
    {"basecolor", "_MainTex"}, {"normal", "_BumpMap"}, {"metallic", "_MetallicGlossMap"}};

void SponsorBoxController::BoxWrapper::SetTier(SponsorPackData::PackTier tier) {
  for (const auto* models : {&bodies, &lids}) {
    for (std::size_t rank = 0; rank < models->size(); ++rank) {
      (*models)[rank]->SetActive(rank == PackTiers::BoxRank(tier));
    }
  }
  // Without this, a box that is set up again would keep the maps of its earlier look.
  for (const auto& [part, property] : boxTextures) Paint(property, nullptr);
}

void SponsorBoxController::BoxWrapper::SetTextures(BundleLoader& look) {
  for (const auto& [part, property] : boxTextures) Paint(property, look.FindTexture(part));
}

// The shader reads a map only while the keyword named after it is on.
void SponsorBoxController::BoxWrapper::Paint(const char* property, const Ref<Texture>& texture) {
  // Paints the models of all ranks and not just the visible one.
  for (const auto* models : {&bodies, &lids}) {
    for (const Ref<GameObject>& model : *models) {
      for (MeshRenderer* renderer : model->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
        renderer->materials.front()->SetTexture(property, texture);
        // For "_BumpMap" the keyword is "_BumpMap_On". A null texture turns it off.
        renderer->materials.front()->SetKeyword(std::string(property) + "_On", bool(texture));
      }
    }
  }
}

Ref<SponsorBoxController> SponsorBoxController::Create(int boxCount) {
  // There are scenes for one to three boxes, so a count of 5 opens "Boxes3".
  const std::string scene = "RenderObjects/Packs/Boxes" + std::to_string(std::clamp(boxCount, 1, MostBoxes));
  return WorldTemplate::Open<SponsorBoxController>(scene, nullptr);
}

void SponsorBoxController::SetTrigger(const std::string& name, const std::string& audioEvent) {
  StartRoutine(Trigger(name, audioEvent));
}
// Takes the strings by value, because the routine runs on after the arguments of SetTrigger are
// gone.
Routine SponsorBoxController::Trigger(std::string name, std::string audioEvent) {
  for (const Ref<BoxWrapper>& box : boxes) {
    box->animator->Play(name);
    if (!audioEvent.empty()) SoundLogic::PlayGUIAudioEvent(audioEvent);
    // With the default delay of 0.1, three boxes start at 0, 0.1 and 0.2 seconds, each with its
    // own sound.
    co_await Seconds(animationDelay);
  }
}

Routine SponsorBoxController::PlayFX(std::string effect) {
  for (const Ref<BoxWrapper>& box : boxes) {
    // Effects of different kinds pile up in this list until ClearFX removes them together.
    effects.push_back(WorldTemplate::Open("RenderObjects/Packs/" + effect, box->fxParent));
    co_await Seconds(animationDelay);
  }
}
void SponsorBoxController::ClearFX() {
  for (const Ref<GameObject>& effect : std::exchange(effects, {})) {
    if (effect) effect->Destroy();
  }
}
