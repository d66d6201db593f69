/*
 * Turns, poses, frames and shades the menu's avatar while the wardrobe is open. The stored camera
 * position drives the figure: TransitionCamera() sets it, the pose and the club follow from it,
 * and Update() passes it to the camera again in each frame. Shading lays materials with one common
 * name over the figure, and RemoveOverlay() takes them off by that name. The figure and its
 * display are not owned here and can be missing, so they are looked up anew at each use.
 */
#include "avatar/wardrobe/ApparelPreview.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarDecoration.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarTurning.h"
#include "shop/gear/GearLogic.h"
#include "state/options/OptionsLogic.h"

namespace {
constexpr const char* overlayName = "apparel_overlay";
constexpr float fixedTimeStep = 0.02f;  // A drag turns the figure equally far at every frame rate.
constexpr float shiftSeconds = 0.2f;

AvatarMenuController* PreviewFigure() { return *AvatarManager::avatarController; }
AvatarDisplayCommand* PreviewDisplay() { return *AvatarDisplayCommand::instance; }

AvatarDecoration Overlay(const Ref<Material>& material, const Ref<Material>& forExceptions = {},
                         std::vector<std::string> exceptions = {}) {
  return {material, overlayName, true, forExceptions, std::move(exceptions)};
}

std::vector<MeshRenderer*> HandRenderers(const AvatarSkeletonAsset* figure) {
  return figure ? figure->GetAllHands(OptionsLogic::GetAvatartHandednessLeft()) : std::vector<MeshRenderer*>();
}

bool ShowsClub(AvatarCamera::CameraPosition camera) {
  using enum AvatarCamera::CameraPosition;
  return camera == Full || camera == Glove || camera == Profile || camera == Settings;
}
}  // namespace

void ApparelPreview::Created() {
  // RemoveOverlay() finds materials by name, so both need it before the first shading. Either may
  // be unset.
  for (const auto& material : {*highlightMaterial, *shadeMaterial}) {
    if (material) material->name = overlayName;
  }
}

void ApparelPreview::Update() {
  if (!PreviewFigure()) return;
  PreviewFigure()->turning->Rotate(turner->TakeAngle(fixedTimeStep));
  PreviewFigure()->camera->UpdateCamera(currentCamera, 1, false);
}

void ApparelPreview::Disabled() {
  if (setStateRoutine) setStateRoutine->Stop();
}

void ApparelPreview::Destroyed() {
  // The display is shared, so a shift left in place would outlast the wardrobe. A duration of 0
  // undoes it at once.
  if (PreviewDisplay()) PreviewDisplay()->TweenTranslateToDefaultPosition(0);
}

// ---- Camera and pose
ApparelPreview::State ApparelPreview::PoseFor(CameraPosition camera, bool isMale) {
  switch (camera) {
    case CameraPosition::Face: return State::f_pose04;
    case CameraPosition::Shoe: return isMale ? State::f_pose02 : State::f_pose01;
    case CameraPosition::Shirt: return isMale ? State::f_pose01 : State::f_pose05;
    case CameraPosition::Pants: return isMale ? State::f_pose02 : State::f_pose07;
    case CameraPosition::Apparel:
    case CameraPosition::Shaded: return State::Apparel_Shade;
    default: return State::Idle_Menu;
  }
}

void ApparelPreview::UpdateCamera(CameraPosition position) {
  // Asking for the current position again leaves a running pose alone, whereas TransitionCamera()
  // would restart it.
  if (position != currentCamera) TransitionCamera(position);
}

void ApparelPreview::TransitionCamera(CameraPosition position) {
  // Stored before the next call, which derives the pose from it.
  currentCamera = position;
  UpdateAvatarState();
  if (PreviewFigure()) PreviewFigure()->camera->UpdateCamera(currentCamera, 1, true);
}

void ApparelPreview::UpdateAvatarState() {
  if (!AvatarLogic::IsMenuAvatarReadyForEdits()) return;
  // Otherwise the older routine would go on waiting and could show the picture while the new pose
  // is still being taken.
  if (setStateRoutine) setStateRoutine->Stop();
  setStateRoutine = StartRoutine(SetState(PoseFor(currentCamera, OptionsLogic::GetAvatarMale())));
}

// The picture stays hidden until the figure has taken its pose.
Routine ApparelPreview::SetState(State state) {
  AvatarManager::HideMenuAvatar();
  PreviewFigure()->camera->UpdateRotation(currentCamera);
  PreviewFigure()->PlayState(state);
  co_await EndOfFrame();
  // A figure that disappears also ends the wait, so the routine can leave instead of asking a
  // missing figure for its state.
  co_await Until([] { return !PreviewFigure() || PreviewFigure()->IsCurrentStateComplete(); });
  if (!PreviewFigure()) co_return;
  (*AvatarManager::instance)->club->ShowClub(ShowsClub(currentCamera));
  co_await EndOfFrame();
  AvatarManager::ShowMenuAvatar();
}

void ApparelPreview::ShiftAvatarIn() {
  if (!PreviewDisplay()) return;
  // Calling this twice therefore leaves the figure 100 to the side and not 200.
  PreviewDisplay()->TweenTranslateToDefaultPosition(0);  // A shift is relative to the current position.
  PreviewDisplay()->TweenTranslate({100, 0, 0}, shiftSeconds);
}

void ApparelPreview::ShiftAvatarOut() {
  if (PreviewDisplay()) PreviewDisplay()->TweenTranslateToDefaultPosition(shiftSeconds);
}

// ---- Shading
void ApparelPreview::RemoveOverlay() {
  // Needs no preview object, so it can also be called when only the manager exists, and does
  // nothing without one.
  if (AvatarManager* manager = *AvatarManager::instance)
    AvatarDecoration::RemoveMaterial(manager->Figure(), overlayName);
}

void ApparelPreview::ShadeAvatar(const ApparelCategory* category) {
  // Transparency and dragging change even if the figure is not ready for edits; only the materials
  // have to wait for that.
  if (PreviewDisplay()) PreviewDisplay()->SetAlpha(shadedAlpha);
  EnableRotationDragging(false);
  if (!AvatarLogic::IsMenuAvatarReadyForEdits()) return;
  if (category) {
    ShadeAllBut(category->slot);
  } else {
    ShadeForOverview();
  }
}

void ApparelPreview::ShadeForOverview() const {
  const AvatarSkeletonAsset* figure = (*AvatarManager::instance)->Figure();
  // The highlight makes an exception for skin and hair, which get the shade, so that only the
  // cloth of a piece stands out.
  const auto shade = Overlay(shadeMaterial), highlight = Overlay(highlightMaterial, shadeMaterial, {"skin", "hair"});
  shade.SetMaterial(HandRenderers(figure));
  shade.SetMaterial(figure, WearableSlot::Head);
  shade.SetMaterial(figure, WearableSlot::Hair);
  for (const ApparelCategory& category : apparelCategories) {
    // Default gear is shaded like the body. With default shoes and a chosen shirt, only the shirt
    // is lit.
    const bool isPlain = GearLogic::IsDefaultGear(GearLogic::GearCodeForSlot(GearLogic::EquippedGear(), category.name));
    (isPlain ? shade : highlight).SetMaterial(figure, category.slot);
  }
}

void ApparelPreview::ShadeAllBut(WearableSlot lit) const {
  const AvatarSkeletonAsset* figure = (*AvatarManager::instance)->Figure();
  // Goes through the slots of the enum rather than the categories, so that the head and hair are
  // shaded as well.
  for (const EnumMember& member : TableOf<WearableSlot>().members) {
    const auto slot = WearableSlot(member.value);
    // In the lit slot the skin is still shaded, so bare arms do not stand out with a shirt.
    const auto overlay = slot == lit ? Overlay(highlightMaterial, shadeMaterial, {"skin"}) : Overlay(shadeMaterial);
    overlay.SetMaterial(figure, slot);
  }
  // Players may wear nothing in these two slots, so the head or the hands are highlighted as well.
  const auto highlight = Overlay(highlightMaterial);
  // This has to follow the loop, which has just shaded the head and hair. The highlight used here
  // makes no exceptions, so skin and hair are lit too.
  if (lit == WearableSlot::Hat) {
    highlight.SetMaterial(figure, WearableSlot::Head);
    highlight.SetMaterial(figure, WearableSlot::Hair);
  } else if (lit == WearableSlot::Gloves) {
    highlight.SetMaterial(HandRenderers(figure));
  }
}

void ApparelPreview::UnShadeAvatar() {
  RemoveOverlay();
  if (PreviewDisplay()) PreviewDisplay()->ResetAlpha();
  EnableRotationDragging(true);
}

void ApparelPreview::EnableRotationDragging(bool enable) {
  // Buttons and drag area go together, as either would let the player turn the shaded figure.
  turner->ShowButtons(enable);
  turner->dragObject->SetActive(enable);
}
