/*
 * Builds the numbered camera buttons for the current hole and, except in a VelMora game, a
 * matching icon on the map. A reset destroys the old buttons, picks new views from the hole data
 * and selects the first. The order in `glamCams` ties everything together: the count so far gives
 * a new camera its number and its place in the row. Buttons are shown through their common parent
 * and icons through the picture's mode, so a change of map needs `RefreshIcons`.
 */
#include "play/world/minimap/MinimapCameras.h"

#include "core/config/MobileConfigRepository.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/templates/Template.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/minimap/CameraButtonRules.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapPicture.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "tutorial/state/FTEMode.h"
#include "ui/ClickListener.h"

// Treats both icons as circles whose radius is half the shorter side of the first sprite,
// stretched by each icon's own scale along the line between them. A sprite of 40 by 30 gives a
// radius of 15, so two unscaled icons overlap at a distance of 30 or less.
static bool IconsOverlap(const MinimapCameraIcon& first, const MinimapCameraIcon& other) {
  const Transform &a = first.cameraSprite->gameObject->transform, &b = other.cameraSprite->gameObject->transform;
  const Vector2 size = Layout::Measure(*first.cameraSprite, 0), way(b.Position() - a.Position());
  const float radius = std::floor(std::min(size.x, size.y) / 2), distance = glm::length(way);
  const Vector2 direction = distance > 1e-5f ? way / distance : Vector2(0);
  const auto reach = [&](const Transform& icon) {
    return radius * glm::length(direction * Vector2(icon.LossyScale()));
  };
  // Icons at the same spot have no direction, so their reach is 0, and the second test is what
  // catches them.
  return distance <= reach(a) + reach(b) || distance <= 1e-5f;
}

void MinimapCameras::ResetGlamourCameras() {
  // The list is emptied before the loop, so numbering starts again at 1 and stays right even if
  // the set-up returns early.
  for (const auto& camera : std::exchange(glamCams, {})) {
    if (clicks) clicks->Detach(camera->button);
    camera->gameObject->DestroyNow();
  }
  SetupCameras();
}

void MinimapCameras::SetupCameras() {
  if (!GameLogic::HasGameSession() || !GameLogic::Game().activeHoleData) return;
  if (GameLogic::IsVelMoraGame()) {
    SetupVelmoraCameras();
  } else {
    SetupGlamourCameras();
  }
  if (glamCams.empty()) return;
  currentSelectedCamera = glamCams.front();
  currentSelectedCamera->Select();
  PlaceCamButtons();
  ShowAdditionalCameras(CameraDisplay::Hidden);
}

void MinimapCameras::SetupGlamourCameras() {
  const bool isFTE = FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Driving;
  if (isFTE || !picture->HasMarkers()) return;
  const int maxCams = MobileConfigRepository::Vars().glamourCamVars.maxCams;
  const auto& views = GameLogic::Game().activeHoleData->coverageDefs;
  for (const CoverageDef* view : CameraButtonRules::GlamourCandidates(CameraLogic::FindZoomCamera(), views, maxCams)) {
    // Only accepted cameras count, so a rejected view uses up neither a number nor a place.
    if (CameraCount() >= maxCams) break;
    const Ref<MinimapCamera> camera = CreateCameraButton(*view);
    camera->cameraIcon = picture->CreateCameraIcon(*view, camera->gameObject->name, CameraCount() + 1);
    // The new camera isn't in `glamCams` yet, so its icon is compared with an earlier one and not
    // with itself.
    if (IsInTheWay(*camera->cameraIcon)) {
      camera->gameObject->DestroyNow();
    } else {
      AddCameraButton(camera);
    }
  }
}

void MinimapCameras::SetupVelmoraCameras() {
  for (const CoverageDef* view : CameraButtonRules::VelmoraCameras(GameLogic::Game().activeHoleData->coverageDefs)) {
    const Ref<MinimapCamera> camera = CreateCameraButton(*view);
    camera->UpdateVelMoraSprite();
    AddCameraButton(camera);
  }
}

Ref<MinimapCamera> MinimapCameras::CreateCameraButton(const CoverageDef& view) const {
  const std::string number = std::to_string(CameraCount() + 1);
  const Ref<MinimapCamera> camera = Instantiate(cameraButtonPrefab, cameraParent);
  camera->gameObject->name = "ButtonCamera_" + number + "_" + view.cameraPos.label;
  camera->buttonLabel->SetText(number);
  camera->coverageDef = view;
  return camera;
}

// A camera behind the golfer is useless, and an icon on top of the first one would hide it. Cameras beyond the pin
// always stay.
bool MinimapCameras::IsInTheWay(const MinimapCameraIcon& icon) const {
  const float height = icon.gameObject->transform.Position().y;
  // With the golfer at height 10 and the pin at 50, an icon at 60 stays, one at 5 goes, and one at
  // 30 goes only if it overlaps the first icon. The first camera is kept wherever it lies.
  if (glamCams.empty() || height > picture->PinMapPosition().y) return false;
  return height < picture->AvatarMapPosition().y || IconsOverlap(*glamCams.front()->cameraIcon, icon);
}

void MinimapCameras::AddCameraButton(const Ref<MinimapCamera>& camera) {
  const bool isRow = glamCamAlignment == GlamCameraAlignment::Horizontal;
  // The count is taken before the button is added: with a padding of 60 the first button stands at
  // 0 and the third at 120.
  totalOffset = CameraCount() * (isRow ? camera->widthPadding : camera->heightPadding);
  camera->gameObject->transform.SetLocalPosition(isRow ? Vector3(totalOffset, 0, 0) : Vector3(0, totalOffset, 0));
  camera->Unselect();
  if (clicks) clicks->Attach(camera->button);
  glamCams.push_back(camera);
}

void MinimapCameras::ResetZoomCamera(const CoverageDef& coverageDef) {
  if (!glamCams.empty()) glamCams.back()->coverageDef = coverageDef;
}

void MinimapCameras::ShowAdditionalCameras(CameraDisplay display) {
  const auto mode = picture->ShownMode();
  // The green has no numbered cameras, so this overrides whatever the caller asked for.
  if (mode == MinimapPicture::Mode::Green) display = CameraDisplay::Hidden;
  cameraParent->SetActive(display == CameraDisplay::Shown);
  if (mode != MinimapPicture::Mode::VelMora) ShowGlamCamsOnMap(display);
}

// A single camera isn't shown, because it leaves no choice.
void MinimapCameras::ShowGlamCamsOnMap(CameraDisplay display) {
  const bool hasChoice = display == CameraDisplay::Shown && CameraCount() > 1;
  for (const auto& camera : glamCams) {
    if (display != CameraDisplay::Hidden) camera->ShowButton(hasChoice);
    if (display != CameraDisplay::IconsOnly && camera->cameraIcon) {
      camera->cameraIcon->gameObject->SetActive(hasChoice && picture->ShownMode() == MinimapPicture::Mode::Fairway);
    }
  }
}

void MinimapCameras::RefreshIcons() {
  // The parent's state stands in for the last request. After `IconsOnly` the parent is inactive
  // too, so that counts as hidden here.
  ShowGlamCamsOnMap(cameraParent->IsActive() ? CameraDisplay::Shown : CameraDisplay::Hidden);
}

void MinimapCameras::AnchorCamButtons(GameObject* anchor, Side side) {
  isLeft = side == Side::Left;
  cameraParent->SetParent(anchor);
  PlaceCamButtons();
}

void MinimapCameras::PlaceCamButtons() {
  // The row grows to the right from its parent. On the right side the parent moves back by the
  // last offset, so three buttons 60 apart stand at -120, -60 and 0, and the last one meets the
  // anchor.
  const bool growsLeft = !isLeft && glamCamAlignment == GlamCameraAlignment::Horizontal;
  cameraParent->transform.SetLocalPosition({growsLeft ? -totalOffset : 0, 0, 0});
}
