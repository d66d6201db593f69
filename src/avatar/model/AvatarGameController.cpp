/*
 * Places a player's figure at the ball and keeps it in step with the shot and the swing meter.
 * Changes arrive as bit flags from both: the shot's turn the figure, swap the club and set the
 * power, while the meter's start or cancel the backswing. The animation itself is left to the
 * rig's animation controller, and each call to it is skipped if there is none. Position, heading
 * and ground fit build on each other in that order, and the see-through test comes after them
 * because it measures from where the figure stands.
 */
#include "avatar/model/AvatarGameController.h"

#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/model/PinHiding.h"
#include "core/util/MathHelper.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/Transparency.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

// For the body and the club; either may be null.
static std::array<Transparency*, 2> SeeThroughParts(const AvatarSkeletonAsset* rig) {
  using enum AvatarSkeletonAsset::TransparencyObject;
  // Two null entries, so callers can unpack the result without checking the rig first.
  if (!rig) return {};
  return {rig->GetTransparencyRoot(Avatar), rig->GetTransparencyRoot(Club)};
}

void AvatarGameController::SetPlayerGameSession(PlayerGameSession& session) {
  session.swingMeterParameters->onUpdate.Add(this, &AvatarGameController::OnSwingMeterUpdate);
  // Only the figure of this device's player reacts at once when the option changes; the others
  // take it over in their next `SetupShot`.
  const auto& own = PlayerLogic::CurrentPlayer();
  if (own && session.player && session.player->userId == own->userId) HookHandedness();
}

void AvatarGameController::HookHandedness() {
  // The flag keeps repeated calls from adding the handler twice.
  if (std::exchange(listeningToHandedness, true)) return;
  OptionsLogic::OnAvatarHandednessChange->Add(this, &AvatarGameController::ChangeHand);
}
void AvatarGameController::UnHookHandedness() {
  if (!std::exchange(listeningToHandedness, false)) return;
  OptionsLogic::OnAvatarHandednessChange->Remove(this, &AvatarGameController::ChangeHand);
}
void AvatarGameController::ChangeHand(bool left) {
  UpdateHandedness(left);
  // Needed after each change of hand, because `UpdateHandedness` resets the rig to the level
  // stance and the feet are now on the other side of the ball.
  StandOnGround();
}

void AvatarGameController::SetupShot(const ShotParameters& shot) {
  UpdateHandedness(OptionsLogic::GetAvatartHandednessLeft());  // the option on this device applies to all figures
  UpdateSwingAnimation(shot);
  // Must come before `FaceAim`, which takes both the heading and the ground height from the
  // figure's position.
  MoveTo(MathHelper::JexToEnginePosition(shot.startPos));
  FaceAim(shot);
  SetActiveClub(shot.clubId);
  UpdateTransparency(false);
  UpdateAvatarScale(GameCamera::Instance());
}

void AvatarGameController::FaceAim(const ShotParameters& shot) {
  LookAt(MathHelper::JexToEnginePosition(shot.aimPos));
  StandOnGround();
}

// The ground at the feet may be higher or lower than the ball. The figure leans with the slope to keep the club at the
// ball, and moves up or down only if the slope is too steep.
void AvatarGameController::StandOnGround() {
  constexpr float toFeet = 2.8F, mostLean = 15;  // feet, degrees
  const Transform& ball = gameObject->transform;
  const Quaternion stance = Transform::FromEulerAngles(IsLeftHanded() ? *stanceRotationLeft : *stanceRotationRight);
  // With the default stance of 90 degrees to either side, this point lies beside the line of aim,
  // where the feet are.
  const float rise = RiseTo(ball.Position() + ball.Rotation() * stance * Vector3(0, 0, -toFeet));
  // A rise of 0.5 over 2.8 needs about 10 degrees, so leaning covers it and the height offset is
  // 0. A rise of 1.4 would need about 27; the lean stops at 15, which covers 0.75, and the
  // remaining 0.65 is added as height.
  const float lean = std::clamp(glm::degrees(std::atan(rise / toFeet)), -mostLean, mostLean);
  // The lean is multiplied on the right, so it tilts about the rig's own x axis after the stance,
  // towards or away from the ball.
  skeletonRoot->transform.SetLocalRotation(stance * Transform::FromEulerAngles({lean, 0, 0}));
  skeletonRoot->transform.SetLocalPosition({0, rise - toFeet * std::tan(glm::radians(lean)), 0});
}

// Height of `place` above the ball, or 0 if the ball isn't on the ground, for instance in a bay.
float AvatarGameController::RiseTo(const Vector3& place) const {
  const auto hole = GameLogic::HasGameSession() ? GameLogic::Game().activeHoleData : nullptr;
  if (!hole || !hole->terrain) return 0;
  const Vector3 ball = gameObject->transform.Position();
  const float ground = hole->terrain->GetSmoothElevation(ball);
  // The difference is taken from the ground below the ball, not from the ball, so a small gap
  // between the two doesn't tilt the figure.
  return std::abs(ball.y - ground) < 1 ? hole->terrain->GetSmoothElevation(place) - ground : 0;
}

void AvatarGameController::BeginShotSetup(ShotParameters& shot) {
  UpdateSwingAnimation(shot);
  // A new owner replaces the former one, so calling this again for another shot doesn't leave the
  // figure following both.
  followingShot = New<Object>();
  shot.onUpdate.Add(followingShot,
                    [this](const ShotParameters& changed, int changes) { OnShotParametersChanged(changed, changes); });
}
void AvatarGameController::EndShotSetup() {
  followingShot = nullptr;
  UpdateTransparency(false);  // the figure may still hide the pin while the ball rolls
}

void AvatarGameController::OnShotParametersChanged(const ShotParameters& shot, int changes) {
  using Flags = ShotParameters::EventFlags;
  if (changes & Flags::AimPos) FaceAim(shot);
  if (changes & Flags::ClubId) SetActiveClub(shot.clubId);
  // `UpdateSwingAnimation` enters the idle pose, which would break off a swing in progress, so a
  // new club or swing type is applied only from the stance.
  const bool isIdle = animController && animController->IsIdle();
  if (changes & (Flags::ClubId | Flags::SwingType) && isIdle) UpdateSwingAnimation(shot);
  if (changes & Flags::Power) UpdatePower(shot);
}

void AvatarGameController::OnSwingMeterUpdate(SwingMeterParameters&, int changes) {
  if (!animController) return;
  // If both flags are set, the backswing is requested last and withdraws the idle trigger.
  if (changes & SwingMeterParameters::Inactive) animController->StartIdle();
  if (changes & SwingMeterParameters::Active) animController->StartBackwing();
}

void AvatarGameController::UpdateSwingAnimation(const ShotParameters& shot) {
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  if (animController) animController->SetSwingType(GetAvatarSwingAnimationType(club.get(), shot.swingType), true);
}
void AvatarGameController::UpdatePower(const ShotParameters& shot) {
  if (animController) animController->SetBackswingPower(SwingMeterLogic::GetBackswingPosition(shot));
}
void AvatarGameController::SetToIdle() {
  if (animController) animController->StartIdle();
}
void AvatarGameController::PlayDownswing() {
  if (animController) animController->StartDownswing();
}
Routine AvatarGameController::WaitForDownSwing(BlockMode mode) {
  // Without a rig there is no swing to wait for, so the shot goes on at once.
  if (!animController) co_return;
  co_await (mode == BlockMode::Contact ? animController->WaitForDownswingContact()
                                       : animController->WaitForDownswingComplete());
}

void AvatarGameController::OnCoverageActivated(const GameCamera* camera, bool isShotSetupActive) {
  UpdateAvatarScale(camera);
  // If both conditions hold, the second call decides, and the figure may turn see-through again.
  if (GameLogic::IsInAdvancedPuttingView()) UpdateTransparency(true);
  if (isShotSetupActive) UpdateTransparency(false);
}

// The view of a tee may have its own scale for figures.
void AvatarGameController::UpdateAvatarScale(const GameCamera* camera) {
  // Without an active coverage the tee stays null, which also guards the access to the camera in
  // the next line. The scale then returns to 1, so a tee's scale doesn't last beyond its view.
  const TeeDef* tee = camera && camera->activeCoverageDef ? CameraLogic::GetActiveTeeDef() : nullptr;
  const bool isViewOfTee = tee && tee->coverageId == camera->activeCoverageDef->id;
  UpdateAvatarScale(Vector3(isViewOfTee ? tee->avatarScale : 1));
}

std::optional<Rect> AvatarGameController::FindOutline() const {
  const GameCamera* camera = GameCamera::Instance();
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!IsVisible() || IsTransparent() || !camera || !camera->worldCamera || !world || !world->avatar) return {};
  // A depth of 0 or less means the figure is level with or behind the camera, where a projected
  // box would be meaningless.
  if (camera->worldCamera->WorldToScreen(world->avatar->transform.Position()).z <= 0) return {};
  constexpr PinHiding withElbows{.avatarWidth = 4.2f};
  return withElbows.FigureBox(*camera->worldCamera, world->avatar->transform, OptionsLogic::GetAvatartHandednessLeft());
}

// False doesn't mean see-through; it means that the view decides. If the camera, pin, ball or
// figure is missing, the present state is kept.
void AvatarGameController::UpdateTransparency(bool forceOpaque) {
  if (forceOpaque) return SetSeeThrough(false);
  const GameCamera* camera = GameCamera::Instance();
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!camera || !camera->worldCamera || !world || !world->pin || !world->ball || !world->avatar) return;
  // The values are matched by position and are all numbers, so a changed order would still
  // compile.
  const PinHiding hiding{maxTransparentDistanceFeet, avatarWidth, pinWidth, minCameraDot, minAvatarDot};
  SetSeeThrough(GameLogic::IsOnGreen(true) &&
                hiding.Holds(*camera->worldCamera, world->avatar->transform, OptionsLogic::GetAvatartHandednessLeft(),
                             world->pin->transform.Position()));
}

void AvatarGameController::SetSeeThrough(bool on) {
  const auto [body, club] = SeeThroughParts(skeleton);
  // Both parts are required, so that body and club don't end up in different states.
  if (!body || !club) return;
  body->SetTransparent(on);
  club->SetTransparent(on);
}

// Unlike `SetSeeThrough`, this also sets the alpha: 0 makes the parts vanish, and false restores
// 1.
void AvatarGameController::SetTransparent(bool hide) {
  for (Transparency* part : SeeThroughParts(skeleton)) {
    if (!part) return;
    part->SetTransparent(hide);
    part->SetAlpha(hide ? 0 : 1);
  }
}

bool AvatarGameController::IsTransparent() const {
  // The body stands for both parts; without a rig the figure counts as opaque.
  const Transparency* body = SeeThroughParts(skeleton).front();
  return body && body->IsTransparent();
}
