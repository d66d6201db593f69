/*
 * Places a left and a right marker whenever the camera activates a view. Each marker's picture is
 * chosen by the sun's direction relative to the camera, or by shadow, and then scaled to the
 * view's image. The marker objects are kept from view to view until a view has no tee, a picture
 * is missing or the bundle changes.
 */
#include "play/world/objects/TeeMarkerController.h"

#include "engine/data/Format.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/scene/WorldTemplate.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/GameCamera.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

static void DestroyTeeMarker(Ref<GameObject>& marker) {
  if (marker) marker->DestroyNow();
  marker = nullptr;
}

void TeeMarkerController::Started() {
  GameCamera::Instance()->onCoverageActivated.Add(this, &TeeMarkerController::OnCoverageActivated);
}

void TeeMarkerController::DestroyMarkers() {
  DestroyTeeMarker(leftMarker);
  DestroyTeeMarker(rightMarker);
}

// The markers go first, because they show textures of the old bundle. Markers from a new bundle
// appear only when the next view is activated.
void TeeMarkerController::SetAssetBundle(std::unique_ptr<TeeMarkerAssetBundle> bundle) {
  DestroyMarkers();
  if (teeMarkerAssetBundle) {
    ErrorTrackingManager::LeaveBreadcrumb(
        "TeeMarkerAssetBundle.Destroy -- AssetBundle.Unload() -- checkAssetBundle: True");
  }
  teeMarkerAssetBundle = std::move(bundle);
}

void TeeMarkerController::OnCoverageActivated(GameCamera* camera) {
  if (!teeMarkerAssetBundle) return;
  if (!camera->activeCoverageDef->teeMarker) return DestroyMarkers();
  ShowMarker(Position::Left, leftMarker, *camera);
  ShowMarker(Position::Right, rightMarker, *camera);
}

int TeeMarkerController::SunSector(int sunDirection, float cameraTurn) {
  // With the camera's turn at 0, a sun at 90 gives angle 0 and sector 3, and a sun at 0 gives -90,
  // then 270, and sector 1.
  const float angle = std::fmod(float(sunDirection) - 90 - glm::degrees(cameraTurn), 360.0f);
  // A turn that isn't finite counts as sixth 0, since it can't be converted to int. A tiny
  // negative angle may round up to 360 and give sixth 6, which the modulo below treats like 0.
  const int sixth = std::isfinite(angle) ? int(angle < 0 ? angle + 360 : angle) / 60 : 0;
  return (sixth + 2) % 6 + 1;
}

// Prefers a picture in the tee's colour to the one for all tees.
std::optional<TeeMarkerAsset> TeeMarkerController::FindPicture(Position position, const CoverageDef& view) const {
  const bool isLeft = position == Position::Left;
  const bool isInShadow = isLeft ? view.teeMarker->leftShadow : view.teeMarker->rightShadow;
  const int sun = GameLogic::Game().ActiveHoleSession()->holeDef->holeData.sun.direction;
  const int sector = isInShadow ? shadowSector : SunSector(sun, view.cameraPos.rotation.z);
  const std::string id = AssetId(), side = isLeft ? "Left" : "Right";
  // For id "A", colour "Blue" and sector 3, the left marker tries "MC_A_Blue_D3_Left", then
  // "MC_A_D3_Left".
  auto picture = teeMarkerAssetBundle->Load(Format("MC_{0}_{1}_D{2}_{3}", {id, view.teeMarker->color, sector, side}));
  return picture ? picture : teeMarkerAssetBundle->Load(Format("MC_{0}_D{1}_{2}", {id, sector, side}));
}

void TeeMarkerController::ShowMarker(Position position, Ref<GameObject>& marker, const GameCamera& camera) {
  const CoverageDef& view = *camera.activeCoverageDef;
  const auto picture = FindPicture(position, view);
  if (!picture) return DestroyTeeMarker(marker);
  if (!marker) marker = WorldTemplate::Open("RenderObjects/TeeMarker", camera.BackdropRoot());

  const CoverageDef::TeeMarker& points = *view.teeMarker;
  const Rect area = picture->rect.Moved(position == Position::Left ? Vector2(points.leftX, points.leftY)
                                                                   : Vector2(points.rightX, points.rightY));
  const float scale = view.ImageWidthScaleFactor();
  // The area's y runs down and the world's runs up, so the area's bottom edge gives the position.
  // With scale 2 and an image height of 1536, an area from (100, 300) to (140, 350) goes to (200,
  // 836) with size (80, 100).
  marker->transform.SetLocalPosition({scale * area.min.x, float(view.imageHeight) - scale * area.max.y, -5});
  marker->transform.SetLocalScale({area.Size() * scale, 1});
  marker->Find<MeshRenderer>()->materials.front()->SetTexture("_MainTex", picture->texture);
}
