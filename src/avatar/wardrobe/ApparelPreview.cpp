#include "avatar/wardrobe/ApparelPreview.h"

#include "avatar/AvatarLogic.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "shop/gear/GearLogic.h"
#include "state/options/OptionsLogic.h"

namespace {
constexpr const char* overlayName = "apparel_overlay";
constexpr float fixedTimeStep = 0.02f;  // A drag turns the figure equally far at every frame rate.
constexpr float shiftSeconds = 0.2f;

AvatarMenuController* PreviewFigure() { return *AvatarManager::avatarController; }
AvatarDisplayCommand* PreviewDisplay() { return *AvatarDisplayCommand::instance; }

AvatarManager::Decoration Overlay(const Ref<Material>& material, const Ref<Material>& forExceptions = {},
                                  std::vector<std::string> exceptions = {}) {
  return {material, overlayName, true, forExceptions, std::move(exceptions)};
}

bool ShowsClub(AvatarCamera::CameraPosition camera) {
  using enum AvatarCamera::CameraPosition;
  return camera == Full || camera == Glove || camera == Profile || camera == Settings;
}
}  // namespace

void ApparelPreview::Created() {
  for (const auto& material : {*highlightMaterial, *shadeMaterial}) {
    if (material) material->name = overlayName;
  }
}

void ApparelPreview::Update() {
  if (!PreviewFigure()) return;
  PreviewFigure()->Rotate(turner->TakeAngle(fixedTimeStep));
  PreviewFigure()->UpdateCamera(currentCamera, 1, false);
}

void ApparelPreview::Disabled() {
  if (setStateRoutine) setStateRoutine->Stop();
}

void ApparelPreview::Destroyed() {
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
  if (position != currentCamera) TransitionCamera(position);
}

void ApparelPreview::TransitionCamera(CameraPosition position) {
  currentCamera = position;
  UpdateAvatarState();
  if (PreviewFigure()) PreviewFigure()->UpdateCamera(currentCamera, 1, true);
}

void ApparelPreview::UpdateAvatarState() {
  if (!AvatarLogic::IsMenuAvatarReadyForEdits()) return;
  if (setStateRoutine) setStateRoutine->Stop();
  setStateRoutine = StartRoutine(SetState(PoseFor(currentCamera, OptionsLogic::GetAvatarMale())));
}

// The picture stays hidden until the figure has taken its pose.
Routine ApparelPreview::SetState(State state) {
  AvatarManager::HideMenuAvatar();
  PreviewFigure()->UpdateRotation(currentCamera);
  PreviewFigure()->PlayState(state);
  co_await EndOfFrame();
  co_await Until([] { return !PreviewFigure() || PreviewFigure()->IsCurrentStateComplete(); });
  if (!PreviewFigure()) co_return;
  (*AvatarManager::instance)->ShowClub(ShowsClub(currentCamera));
  co_await EndOfFrame();
  AvatarManager::ShowMenuAvatar();
}

void ApparelPreview::ShiftAvatarIn() {
  if (!PreviewDisplay()) return;
  PreviewDisplay()->TweenTranslateToDefaultPosition(0);  // A shift counts from where the picture stands.
  PreviewDisplay()->TweenTranslate({100, 0, 0}, shiftSeconds);
}

void ApparelPreview::ShiftAvatarOut() {
  if (PreviewDisplay()) PreviewDisplay()->TweenTranslateToDefaultPosition(shiftSeconds);
}

// ---- Shading
void ApparelPreview::RemoveOverlay() {
  if (AvatarManager* manager = *AvatarManager::instance) manager->RemoveMaterial(overlayName);
}

void ApparelPreview::ShadeAvatar(const ApparelCategory* category) {
  if (PreviewDisplay()) PreviewDisplay()->SetAlpha(shadedAlpha);
  EnableRotationDragging(false);
  if (!AvatarLogic::IsMenuAvatarReadyForEdits()) return;
  category ? ShadeAllBut(category->slot) : ShadeForOverview();
}

void ApparelPreview::ShadeForOverview() const {
  AvatarManager& manager = **AvatarManager::instance;
  const auto shade = Overlay(shadeMaterial), highlight = Overlay(highlightMaterial, shadeMaterial, {"skin", "hair"});
  manager.SetMaterial(manager.GetHandRenderers(OptionsLogic::GetAvatartHandednessLeft()), shade);
  manager.SetMaterial(WearableSlot::Head, shade);
  manager.SetMaterial(WearableSlot::Hair, shade);
  for (const ApparelCategory& category : apparelCategories) {
    const bool isPlain = GearLogic::IsDefaultGear(GearLogic::GearCodeForSlot(firstGear, category.name));
    manager.SetMaterial(category.slot, isPlain ? shade : highlight);
  }
}

void ApparelPreview::ShadeAllBut(WearableSlot lit) const {
  AvatarManager& manager = **AvatarManager::instance;
  for (const EnumMember& member : TableOf<WearableSlot>().members) {
    const auto slot = WearableSlot(member.value);
    manager.SetMaterial(slot,
                        slot == lit ? Overlay(highlightMaterial, shadeMaterial, {"skin"}) : Overlay(shadeMaterial));
  }
  // The player may wear nothing in these two slots, so what they would cover is lit as well.
  const auto highlight = Overlay(highlightMaterial);
  if (lit == WearableSlot::Hat) {
    manager.SetMaterial(WearableSlot::Head, highlight);
    manager.SetMaterial(WearableSlot::Hair, highlight);
  } else if (lit == WearableSlot::Gloves) {
    manager.SetMaterial(manager.GetHandRenderers(OptionsLogic::GetAvatartHandednessLeft()), highlight);
  }
}

void ApparelPreview::UnShadeAvatar() {
  RemoveOverlay();
  if (PreviewDisplay()) PreviewDisplay()->ResetAlpha();
  EnableRotationDragging(true);
}

void ApparelPreview::EnableRotationDragging(bool enable) {
  turner->ShowButtons(enable);
  turner->dragObject->SetActive(enable);
}
