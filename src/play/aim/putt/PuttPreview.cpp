/*
 * Shows and hides the parts of a putt preview: the ball, its trail and the effects for the result.
 * StartParticles begins a roll, and LandedInCup or MissedCup ends it through ShowResult, which
 * swaps the effects and tints the trail. Disable greys a result that is still showing, and
 * ResetTrail removes everything.
 */
#include "play/aim/putt/PuttPreview.h"

#include "engine/draw/ParticleSystem.h"
#include "engine/scene/WorldTemplate.h"
#include "play/shot/ball/BallTrail.h"
#include "services/ErrorTrackingManager.h"
#include "ui/tweens/TweenMaterial.h"

Ref<PuttPreview> PuttPreview::Create(GameObject* parent) {
  return WorldTemplate::Open<PuttPreview>("RenderObjects/PuttPreview", parent);
}

// An effect plays from its start each time that it is shown.
static void PlayPreviewEffect(GameObject& effect) {
  effect.SetActive(true);
  for (ParticleSystem* particles : effect.FindAllInChildren<ParticleSystem>()) particles->Play();
}

void PuttPreview::StartParticles() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.StartParticles");
  for (const auto* result : {&succesfulParticle, &failParticle, &disabledParticle}) (*result)->SetActive(false);
  sphere->SetActive(true);
  PlayPreviewEffect(*emitterParticle);
  // Stops the tint that ShowResult began for the last putt, which could otherwise go on changing
  // the colour set below.
  if (auto* tint = trail->gameObject->Find<TweenMaterialColor>()) tint->SetEnabled(false);
  trail->gameObject->SetActive(true);
  trail->SetTime(0);
  trail->SetTrailProperties(normalColor, trailLength, (*normalColor).a);
}

void PuttPreview::StopParticles() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.StopParticles");
  // The trail isn't in this list; ResetTrail empties its mesh instead.
  for (const auto* part : {&emitterParticle, &succesfulParticle, &failParticle, &disabledParticle, &sphere}) {
    (*part)->SetActive(false);
  }
}

void PuttPreview::ClearParticles() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.ClearParticles");
  for (ParticleSystem* particles : gameObject->FindAllInChildren<ParticleSystem>(GameObject::Search::All)) {
    particles->Clear();
  }
}

void PuttPreview::ResetTrail() {
  // The ball's visibility tells whether there is anything to remove: StartParticles shows it and a
  // result leaves it visible, so a second call after StopParticles does nothing.
  if (!sphere->IsActive()) return;
  trail->ClearMesh();
  ClearParticles();
  StopParticles();
}

void PuttPreview::LandedInCup() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.LandedInCup");
  ShowResult(*succesfulParticle, successColor);
}
void PuttPreview::MissedCup() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.MissedCup");
  ShowResult(*failParticle, missedColor);
}
void PuttPreview::Disable() {
  ErrorTrackingManager::LeaveBreadcrumb("PuttPreview.Disable");
  // Does nothing before a result is shown. ShowResult hides both result effects, so calling this
  // again doesn't restart the disabled effect.
  if (failParticle->IsActive() || succesfulParticle->IsActive()) ShowResult(*disabledParticle, disabledColor);
}

void PuttPreview::ShowResult(GameObject& effect, const Color& trailColor) {
  // The disabled effect isn't hidden here, because it may be the one about to play; StartParticles
  // and StopParticles hide it.
  for (const auto* other : {&emitterParticle, &succesfulParticle, &failParticle}) (*other)->SetActive(false);
  PlayPreviewEffect(effect);
  TweenMaterialColor::Begin(trail->gameObject, 0.25F, trailColor);
}
