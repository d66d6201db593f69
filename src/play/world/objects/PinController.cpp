/*
 * Controls the flagstick through a hole and its shots. SetupHole places it and applies the wind;
 * SetupShot and each change of camera coverage then adapt the pole's thickness, transparency and
 * animation to the view. EndShotSetup makes the pin solid again and takes it away for a shot from
 * the green. Init must come before SetActive, which restores the position saved there. Flag models
 * can be exchanged through SetFlagAsset, which keeps one Transparency for all of them.
 */
#include "play/world/objects/PinController.h"

#include "avatar/model/InteractiveClothCurve.h"
#include "core/config/MobileConfigRepository.h"
#include "core/util/MathHelper.h"
#include "engine/ui/motion/Animation.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/Transparency.h"
#include "state/game/GameLogic.h"
#include "state/game/RoundTraits.h"
#include "ui/widgets/Animated.h"

void PinController::Init() { savedAttachmentPosition = flagParent->transform.LocalPosition(); }

PinController::PinShadowMode PinController::ShadowMode() const {
  // Any value other than "Always" counts as Opaque.
  return *pinShadowMode == "Always" ? PinShadowMode::Always : PinShadowMode::Opaque;
}

void PinController::SetFlagAsset(std::optional<FlagAsset> asset) {
  MakeSolid();  // transparency only affects objects that exist when it is switched on
  if (flagAsset && flagAsset->pole) flagAsset->pole->DestroyNow();
  if (flagAsset && flagAsset->flag) flagAsset->flag->DestroyNow();
  flagAsset = std::move(asset);
  if (!flagAsset) return;

  // Created with the first asset and then kept. MakeTransparent and MakeSolid rely on this:
  // whenever there is a flagAsset, there is a transparency.
  if (!transparency) {
    using enum Transparency::ShadowMode;
    transparency = poleParent->Add<Transparency>();
    transparency->Init(false, "Jex/TransparentPin", ShadowMode() == PinShadowMode::Always ? DontUpdate : Update);
  }
  if (flagAsset->pole) flagAsset->pole->SetParent(poleParent);
  if (!flagAsset->flag) return;
  flagAsset->flag->SetParent(poleParent);
  // The flag is a sibling of the pole and follows the attachment by a link, so the pole's scaling
  // in UpdateScale doesn't stretch it.
  flagAsset->flag->Add<LinkedTransform>()->target = flagAttachment;
  if (flagCloth) flagCloth->SetFlag(*flagAsset->flag);
}

void PinController::SetupHole(const HoleSession& hole, const Vector3& groundPoint) {
  MoveTo(groundPoint);
  // The speed goes first, because SetWindDirection turns whatever sideways strength it finds in
  // the cloth.
  SetWindSpeed(hole.windSpeed);
  SetWindDirection(hole.windDirection);
}

void PinController::MoveTo(const Vector3& position) { gameObject->transform.SetPosition(position); }

void PinController::SetupShot() {
  UpdateScale();
  UpdateTransparency();
  UpdateAnimation();
}

void PinController::BeginShotSetup(const ShotParameters& shot) {
  SetActive(shot.isFlagstickVisible && GameLogic::Round().hasPin);
}

void PinController::EndShotSetup(const ShotParameters& shot) {
  MakeSolid();
  const auto surface = SurfaceDefRepository::Find(shot.startSurfaceId);
  if (surface && surface->surfaceGameParams.surfaceClass == "Green") SetActive(false);
}

void PinController::SetActive(bool isShown) {
  // Hidden means 10000 units up, not switched off, so the objects below stay active.
  flagParent->transform.SetLocalPosition(isShown ? savedAttachmentPosition : Vector3(0, 10000, 0));
}

void PinController::OnCoverageActivated(bool isShotSetupActive) {
  if (!GameLogic::Round().hasPin) return;
  UpdateScale();
  UpdateAnimation();
  // Outside the shot setup the pin stays as solid as EndShotSetup left it.
  if (isShotSetupActive) UpdateTransparency();
}

void PinController::SetWindSpeed(float speed) {
  if (poleParent->FindInChildren<Cloth>(GameObject::Search::All)) {
    for (auto* curve : gameObject->FindAllInChildren<InteractiveClothCurve>()) curve->SetValue(speed);
    for (auto* selector : gameObject->FindAllInChildren<AnimationSelector>()) selector->SetValue(speed);
    return;
  }
  if (!flagAsset || !flagAsset->flag) return;
  for (const MobileConfig::FlagWindAsset& wind : MobileConfigRepository::Vars().flagAssets.flagWindAssets) {
    // Both ends are inclusive and the first match wins: with ranges 0 to 5 and 5 to 10, a speed of
    // 5 takes the first. If the flag lacks that variant, the search goes on.
    const bool isInRange = speed >= wind.minSpeed && speed <= wind.maxSpeed;
    GameObject* variant = isInRange ? flagAsset->flag->FindByName(wind.assetName) : nullptr;
    if (!variant) continue;
    variant->SetActive(true);
    if (auto* animation = variant->Find<Animation>(); animation && !wind.animState.empty()) {
      animation->Play(wind.animState);
    }
    return;
  }
}

void PinController::SetWindDirection(float degrees) {
  if (auto* cloth = gameObject->FindInChildren<Cloth>()) {
    Vector3& pull = cloth->externalAcceleration;
    const float turn = glm::radians(degrees), strength = std::hypot(pull.x, pull.z);
    // Turns the sideways pull about the vertical axis and keeps its strength: 0 degrees is +z and
    // 90 is +x, so (0, y, 50) at 90 degrees becomes (50, y, 0).
    pull = {std::sin(turn) * strength, pull.y, std::cos(turn) * strength};
  } else if (flagAsset && flagAsset->flag) {
    flagAsset->flag->transform.SetLocalEulerAngles({0, degrees, 0});
  }
}

float PinController::PoleScale(float depth, float cameraDistance) {
  // At a camera distance of 100, a depth of 30 gives 2.4. The pole keeps its normal width up to a
  // depth of 12.5 and stops growing at 40. A depth behind the camera also gives 1.
  return cameraDistance > 0 ? std::clamp(8 * depth / cameraDistance, 1.0f, 3.2f) : 1;
}

void PinController::UpdateScale() {
  const GameCamera* camera = GameCamera::Instance();
  if (!camera || !camera->activeCoverageDef || !flagAsset || !flagAsset->pole) return;
  // Depth along the view axis, not the straight distance, since that is what determines the size
  // in the picture.
  const float depth = camera->gameObject->transform.InverseTransformPoint(gameObject->transform.Position()).z;
  const float scale = PoleScale(depth, camera->activeCoverageDef->cameraPos.distance);
  // Only the width grows; the height stays true.
  flagAsset->pole->transform.SetLocalScale({scale, 1, scale});
}

float PinController::DistanceToCamera() const {
  return MathHelper::GetDistanceXZ(gameObject->transform.Position(),
                                   GameCamera::Instance()->gameObject->transform.Position());
}

float PinController::GetAlpha() const {
  // On the green the distance doesn't matter. Elsewhere the pin fades only when the camera is
  // closer than minSolidDistance.
  if (GameLogic::IsOnGreen(true)) return greenAlpha;
  return DistanceToCamera() < minSolidDistance ? *minSolidAlpha : 1;
}

void PinController::UpdateTransparency() {
  const float alpha = GetAlpha();
  if (alpha < 1) {
    MakeTransparent(alpha);
  } else {
    MakeSolid();
  }
}

void PinController::MakeTransparent(float alpha) {
  if (!flagAsset) return;
  transparency->SetTransparent(true);
  transparency->SetAlpha(alpha);
}

void PinController::MakeSolid() {
  if (flagAsset) transparency->SetTransparent(false);
}

bool PinController::IsTransparent() const { return transparency && transparency->IsTransparent(); }

void PinController::UpdateAnimation() {
  auto* animation = flagAsset && flagAsset->pole ? flagAsset->pole->Find<Animation>() : nullptr;
  if (animation) {
    if (DistanceToCamera() >= maxAnimationDistance) {
      animation->Stop();
    } else {
      animation->Play();
    }
  }
}
