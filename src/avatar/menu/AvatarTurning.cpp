/*
 * Turns the menu figure's rig in place and keeps a separate shadow object under its ankles. The
 * frame update and each rotation first look for the pivots, so a rig that appears after `Begin` is
 * picked up without a further call. The update writes the midpoint of the ankles into the shadow's
 * position, and `Rotate` reads it back as the pivot, so the shadow also stores the turning point.
 */
#include "avatar/menu/AvatarTurning.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/model/AvatarController.h"
#include "engine/scene/WorldTemplate.h"

void TurnAbout(Transform& turned, const Vector3& pivot, float angle) {
  const Quaternion turn = Transform::FromEulerAngles({0, angle, 0});
  turned.SetPosition(pivot + turn * (turned.Position() - pivot));
  turned.SetRotation(turn * turned.Rotation());
}

void AvatarTurning::Created() { figure = gameObject->Find<AvatarController>(); }

void AvatarTurning::Begin() {
  if (shadowObject) shadowObject->Destroy();
  shadowObject = WorldTemplate::Open("RenderObjects/AvatarMenuShadow", gameObject);
  if (shadowObject) shadowObject->name = "AvatarShadow";
  // An empty left pivot makes `FindPivots` search again, so the new rig's bones and default
  // rotation replace the former ones.
  rotationLeftPivot = rotationRightPivot = nullptr;
}

bool AvatarTurning::IsInitialized() const {
  return rotationTransform && rotationLeftPivot && rotationRightPivot && figure->GetAvatarSkeleton() && shadowObject;
}

void AvatarTurning::FindPivots() {
  const AvatarSkeletonAsset* skeleton = figure->GetAvatarSkeleton();
  if (rotationLeftPivot || !skeleton) return;
  rotationLeftPivot = skeleton->FindBoneByNameSubstr("ankle_L_bnd_jnt");
  rotationRightPivot = skeleton->FindBoneByNameSubstr("ankle_R_bnd_jnt");
  rotationTransform = figure->skeletonRoot->FindChild("Skeleton(Clone)");
  // Taken before `Rotate` can turn a newly found rig, so `ResetRotation` has the untouched
  // rotation to return to.
  if (rotationTransform) defaultRotation = rotationTransform->transform.Rotation();
}

void AvatarTurning::UpdateShadow() {
  FindPivots();
  if (!AvatarLogic::IsMenuAvatarReadyForEdits() || !IsInitialized()) return;
  Transform& rig = figure->GetAvatarSkeleton()->gameObject->transform;
  if (rig.Position() != Vector3(0)) rig.SetPosition(Vector3(0));  // even an unchanged position would recompute the skin
  const Vector3 between = (rotationLeftPivot->transform.Position() + rotationRightPivot->transform.Position()) / 2.0f;
  // Only x and z follow the ankles: with ankles at x 1 and 3, the shadow lies at x 2, height 0.
  shadowObject->transform.SetPosition({between.x, 0, between.z});
}

void AvatarTurning::Rotate(float angle) {
  FindPivots();
  if (!AvatarLogic::IsMenuAvatarReadyForEdits() || !IsInitialized()) return;
  TurnAbout(rotationTransform->transform, shadowObject->transform.Position(), angle);
}
void AvatarTurning::ResetRotation() {
  if (rotationTransform) rotationTransform->transform.SetRotation(defaultRotation);
}
void AvatarTurning::ResetPosition() {
  if (rotationTransform) rotationTransform->transform.SetLocalPosition(Vector3(0));
}
void AvatarTurning::ResetTransform() {
  ResetRotation();
  ResetPosition();
}
