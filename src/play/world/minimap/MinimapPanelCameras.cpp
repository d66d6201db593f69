// The numbered cameras: their buttons beside the map, and their icons on it.
#include "core/config/MobileConfigRepository.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/templates/Template.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/minimap/CameraButtonRules.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"

// Fills glamCams from the active hole's coverage definitions and decides when its buttons and
// icons are seen. SetupCameras takes one of two ways to fill the list, and both add through
// AddCameraButton, which leaves the last button's offset in totalOffset for AnchorCamButtons.
// Glamour cameras also get an icon on the map, and a candidate whose icon is in the way is
// dropped. Icons use the feetPerPixel and rotation of the current map layout, so the map has to be
// laid out before they are made.
static bool IconsOverlap(const MinimapCameraIcon& first, const MinimapCameraIcon& other) {
  const Transform &a = first.cameraSprite->gameObject->transform, &b = other.cameraSprite->gameObject->transform;
  // Both icons use the first one's radius, half its shorter side rounded down, scaled by their own
  // size along the line between them. A 41 by 50 sprite gives 20, so two icons at scale 0.5
  // overlap up to a distance of 20.
  const Vector2 size = Layout::Measure(*first.cameraSprite, 0), way(b.Position() - a.Position());
  const float radius = std::floor(std::min(size.x, size.y) / 2), distance = glm::length(way);
  // Icons on the same spot have no direction, which makes both reaches 0; the last test below
  // still counts them as overlapping.
  const Vector2 direction = distance > 1e-5f ? way / distance : Vector2(0);
  const auto reach = [&](const Transform& icon) {
    return radius * glm::length(direction * Vector2(icon.LossyScale()));
  };
  return distance <= reach(a) + reach(b) || distance <= 1e-5f;
}

void MinimapPanel::ResetGlamourCameras() {
  // The list is emptied before the loop, so SetupCameras starts again with no cameras.
  for (const auto& camera : std::exchange(glamCams, {})) {
    if (allButtons) allButtons->Detach(camera->button);
    camera->gameObject->DestroyNow();
  }
  SetupCameras();
}

void MinimapPanel::SetupCameras() {
  if (!GameLogic::HasGameSession() || !GameLogic::Game().activeHoleData) return;
  GameLogic::IsVelMoraGame() ? SetupVelmoraCameras() : SetupGlamourCameras();
  if (glamCams.empty()) return;
  currentSelectedCamera = glamCams.front();
  currentSelectedCamera->Select();
  // Has to follow the setup, which leaves the totalOffset used here.
  AnchorCamButtons();
  ShowAdditionalCameras(CameraDisplay::Hidden);
}

void MinimapPanel::SetupGlamourCameras() {
  if (IsFTE() || !HasStarted()) return;
  const int maxCams = MobileConfigRepository::Vars().glamourCamVars.maxCams;
  const auto& views = GameLogic::Game().activeHoleData->coverageDefs;
  for (const CoverageDef* view : CameraButtonRules::GlamourCandidates(CameraLogic::FindZoomCamera(), views, maxCams)) {
    // Dropped candidates don't count: with a limit of 3 and the second of five dropped, the first,
    // third and fourth become cameras 1, 2 and 3.
    if (CameraCount() >= maxCams) break;
    const Ref<MinimapCamera> camera = CreateCameraButton(*view);
    camera->cameraIcon = CreateCameraIcon(*view, camera->gameObject->name);
    if (IsInTheWay(*camera->cameraIcon)) {
      camera->gameObject->DestroyNow();
    } else {
      AddCameraButton(camera);
    }
  }
}

void MinimapPanel::SetupVelmoraCameras() {
  for (const CoverageDef* view : CameraButtonRules::VelmoraCameras(GameLogic::Game().activeHoleData->coverageDefs)) {
    const Ref<MinimapCamera> camera = CreateCameraButton(*view);
    camera->UpdateVelMoraSprite();
    AddCameraButton(camera);
  }
}

Ref<MinimapCamera> MinimapPanel::CreateCameraButton(const CoverageDef& view) const {
  const std::string number = std::to_string(CameraCount() + 1);
  const Ref<MinimapCamera> camera = Instantiate(cameraButtonPrefab, cameraParent);
  camera->gameObject->name = "ButtonCamera_" + number + "_" + view.cameraPos.label;
  camera->buttonLabel->SetText(number);
  camera->coverageDef = view;
  return camera;
}

Ref<MinimapCameraIcon> MinimapPanel::CreateCameraIcon(const CoverageDef& view, const std::string& name) const {
  constexpr float feetPerAnchorStep = 5;
  const CoverageDef::CameraPos& place = view.cameraPos;
  const Ref<MinimapCameraIcon> icon = Instantiate(cameraPrefab, place.forceMapOverride ? camerasS : objectsT);
  icon->gameObject->name = name;
  icon->camLabel->SetText(std::to_string(CameraCount() + 1));
  icon->worldPos = place.EnginePosition();
  icon->rotationObject->transform.SetLocalRotation(place.SpriteRotation(mapAsset.mapRot));

  // An override counts in steps of 5 feet and y is flipped: (10, -4) becomes (50, -20) feet and is
  // placed at (50, 20).
  const Vector2 feet = place.forceMapOverride ? *place.forceMapOverride * feetPerAnchorStep : Vector2(place.position);
  icon->gameObject->transform.SetLocalPosition({feet.x, -feet.y, 0});
  // Cancels the parent's scale of 1 / feetPerPixel, so the icon keeps its size on any map.
  icon->scaleObject->transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
  // Icons under camerasS don't get the turn of objectsR, so their labels need no turning back.
  if (!place.forceMapOverride) icon->camLabel->gameObject->transform.SetLocalRotation(inverseObjectRotation);
  icon->SelectCamera(false);
  return icon;
}

// A camera behind the golfer is of no more use, and one on top of the first would hide it. Beyond the pin all stay.
bool MinimapPanel::IsInTheWay(const MinimapCameraIcon& icon) const {
  const float height = icon.gameObject->transform.Position().y;
  // The first candidate always passes, which also guarantees that front() exists below.
  if (glamCams.empty() || height > mapPin->gameObject->transform.Position().y) return false;
  return height < AvatarMapPosition().y || IconsOverlap(*glamCams.front()->cameraIcon, icon);
}

void MinimapPanel::AddCameraButton(const Ref<MinimapCamera>& camera) {
  const bool isRow = glamCamAlignment == GlamCameraAlignment::Horizontal;
  // The offset is taken before the camera joins the list: with a padding of 60 the first three lie
  // at 0, 60 and 120, and totalOffset stays at 120.
  totalOffset = CameraCount() * (isRow ? camera->widthPadding : camera->heightPadding);
  camera->gameObject->transform.SetLocalPosition(isRow ? Vector3(totalOffset, 0, 0) : Vector3(0, totalOffset, 0));
  camera->Unselect();
  if (allButtons) allButtons->Attach(camera->button);
  glamCams.push_back(camera);
}

void MinimapPanel::ResetZoomCamera(const CoverageDef& coverageDef) {
  // Only the view of the last button changes; its number and icon stay as they were made.
  if (!glamCams.empty()) glamCams.back()->coverageDef = coverageDef;
}

void MinimapPanel::ShowAdditionalCameras(CameraDisplay display) {
  if (mode == Mode::Green) display = CameraDisplay::Hidden;
  cameraParent->SetActive(display == CameraDisplay::Shown);
  if (mode != Mode::VelMora) ShowGlamCamsOnMap(display);
}

// A single camera is no choice, and isn't shown.
void MinimapPanel::ShowGlamCamsOnMap(CameraDisplay display) {
  const bool hasChoice = display == CameraDisplay::Shown && CameraCount() > 1;
  for (const auto& camera : glamCams) {
    // Hidden leaves the buttons' own state alone, since their parent is switched off. IconsOnly
    // hides the buttons and leaves the icons as they are.
    if (display != CameraDisplay::Hidden) camera->ShowButton(hasChoice);
    if (display != CameraDisplay::IconsOnly && camera->cameraIcon) {
      camera->cameraIcon->gameObject->SetActive(hasChoice && mode == Mode::Fairway);
    }
  }
}

void MinimapPanel::AnchorCamButtons() {
  // A row beside a map on the right is shifted back by its last offset, so that it ends at the
  // anchor: offsets 0, 60 and 120 come to lie at -120, -60 and 0.
  const bool growsLeft = !isMeterRight && glamCamAlignment == GlamCameraAlignment::Horizontal;
  cameraParent->SetParent(CurrentCameraSetup().glamCamAnchor);
  cameraParent->transform.SetLocalPosition({growsLeft ? -totalOffset : 0, 0, 0});
}
