/*
 * Freezes the world by rendering the main camera once into a texture, which a widget then shows
 * while the camera is off. `Created` makes the texture only if the quality settings allow it, and
 * without it `Started` sets up no widget, so `Activate` and `Deactivate` do nothing. In between,
 * `KeepFrozen` watches the window's size.
 */
#include "play/world/objects/WorldRenderTexture.h"

#include "engine/draw/Camera.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/Scenes.h"
#include "engine/object/Waits.h"
#include "engine/ui/Screen.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "options/display/QualityLogic.h"

void WorldRenderTexture::Created() {
  *instance = this;
  if (QualityLogic::WorldRenderTextureEnabled()) rtex = New<RenderTarget>(Screen::Width(), Screen::Height());
}

void WorldRenderTexture::Started() {
  if (!rtex) return;
  gameCam = Scenes::Active()->FindByName("Main Camera")->Find<Camera>();
  const auto panel = Own(OpenPanel("WorldRenderTexturePanel", PanelRoot::FixedSize));
  uitex = Ref<TextureWidget>(panel->FindInChildren<TextureWidget>(GameObject::Search::All));
  uitex->SetTexture(rtex);
}

void WorldRenderTexture::Activate() {
  WorldRenderTexture* self = *instance;
  // `active` keeps a second call from starting another `KeepFrozen`.
  if (!self || !self->uitex || self->active) return;
  self->active = true;
  self->StartRoutine(self->KeepFrozen());
}

void WorldRenderTexture::Deactivate() {
  WorldRenderTexture* self = *instance;
  if (!self || !self->uitex) return;
  self->StopRoutines();  // `KeepFrozen` may not have rendered its picture yet
  self->uitex->gameObject->SetActive(false);
  self->gameCam->SetEnabled(true);
  self->active = false;
}

// Renders a new picture whenever the window's size has changed.
Routine WorldRenderTexture::KeepFrozen() {
  // `Freeze` fits the texture to the screen, so the inner loop then waits until the size changes
  // again.
  while (true) {
    co_await EndOfFrame();
    Freeze();
    while (FitsScreen()) co_await NextFrame();
  }
}

bool WorldRenderTexture::FitsScreen() const {
  return rtex->Width() == Screen::Width() && rtex->Height() == Screen::Height();
}

void WorldRenderTexture::Freeze() {
  if (!FitsScreen()) rtex->Resize(Screen::Width(), Screen::Height());
  uitex->gameObject->SetActive(true);
  uitex->MarkChanged();
  // Stops the camera's own drawing in each frame; the explicit `Render` below still makes the one
  // picture.
  gameCam->SetEnabled(false);
  gameCam->target = rtex;
  gameCam->Render();
  gameCam->target = nullptr;  // so that the camera uses the screen's size again
}

void WorldRenderTexture::Destroyed() {
  if (rtex) rtex->Release();
}
