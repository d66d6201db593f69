/*
 * Chooses the views for a shot and prepares the cuts between them. Before the hit, the avatar and
 * zoom finders prefer the views named by the tee and otherwise ask `CameraSelection`, and
 * `SetPanForShotSetup` frames the view on screen. For the shot itself, `PrepareCameraChanges`
 * plans the cuts and starts loading, `AvoidTrees` may then replace the last view, and
 * `CleanupCameraChanges` releases the loaders. The state comes from the active game, so most
 * lookups can find nothing.
 */
#include "play/world/camera/CameraLogic.h"

#include <algorithm>

#include "core/util/MathHelper.h"
#include "engine/data/FindFirst.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CameraSelection.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/ShotCameraSelection.h"
#include "play/world/camera/ShotFraming.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"

namespace CameraLogic {
namespace {
constexpr float teeOverrideRadius = 1;  // feet

// The result points into the active hole's data, so don't keep it beyond that hole. It is null
// while no hole is active.
template <class Condition>
const CoverageDef* FindFirstView(const Condition& condition) {
  const auto& game = GameLogic::ActiveGameSession();
  if (!game || !game->activeHoleData) return nullptr;
  const auto& views = game->activeHoleData->coverageDefs;
  return FindFirst(views, condition);
}

const CoverageDef* FindBestZoomCamera() {
  const auto selection = CameraSelection::Create();
  return ShouldUseReverseZoom() ? selection.FindReversePuttCamera() : selection.FindAerialZoomCamera();
}

bool CanPitchToPin(const ShotParameters& shot) {
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  const auto yards = club ? club->clubDistances.GetMaxDistance(std::string(NameOf(SwingType::Pitch))) : std::nullopt;
  // The club's distance is in yards and the pin's in feet: a pin at 240 feet needs a pitch of at
  // least 80 yards. An unknown club, or one without a pitch distance, can't reach.
  return yards && *yards >= shot.distanceToPin / 3;
}

// Returns the part of the picture that an object of a player's height covers, or null if it is behind the camera.
std::optional<Rect> GetImageRect(const GameCamera& camera, const Vector3& standsAt) {
  const Vector3 bottom = camera.WorldToImagePoint(standsAt),
                top = camera.WorldToImagePoint(standsAt + Vector3(0, 6, 0));
  // Points behind the camera must be dropped, as projecting them would still give pixels, but
  // meaningless ones.
  if (bottom.z <= 0 || top.z <= 0) return {};
  return Rect{glm::min(bottom, top), glm::max(bottom, top)};
}

std::optional<Rect> GetAimerImageRect(const Vector3& aimPosition) {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (!objects || !objects->aimPanel) return {};
  const auto bounds = objects->aimPanel->GetImageBounds(aimPosition);
  return bounds.distance >= 0 ? std::optional(bounds.area) : std::nullopt;
}

// Prefers a loader that an earlier change already holds, then a cached one, then a new one. With
// views A, B, A the third change shares the loader of the first, so A isn't loaded twice.
Ref<CoverageLoader> LoaderFor(const CoverageDef& view, const CameraChanges& changes) {
  for (const CameraChange& change : changes) {
    if (change.coverageLoader && change.coverageDef == view) return change.coverageLoader;
  }
  const Ref<CoverageLoader> cached(CoverageLoaderCache::Find(view));
  return cached ? cached : New<CoverageLoader>(view);
}
}  // namespace

const CoverageDef* FindCoverageDef(std::string_view id) {
  return FindFirstView([id](const CoverageDef& view) { return view.id == id; });
}

const TeeDef* GetActiveTeeDef() {
  const auto& game = GameLogic::ActiveGameSession();
  const auto hole = game && game->activePlayerGameSession ? game->ActiveHoleSession() : nullptr;
  if (!hole || !hole->holeDef) return nullptr;
  const std::string teeId = CourseLogic::FindActiveTeeCode();
  const auto* marker = hole->holeDef->FindRenderObjectPosition(teeId);
  // The tee's settings hold only while the ball lies at its marker. Height is ignored, so a raised
  // ball still counts; at 0.9 feet it is on the tee, at 1 foot no longer.
  const bool isOnTee =
      marker && MathHelper::GetDistanceXY(marker->position, GameLogic::ActiveShot().startPos) < teeOverrideRadius;
  return isOnTee ? hole->holeDef->FindTeeDef(teeId) : nullptr;
}

Vector3 GetPinPosition() { return HoleViews::OfActiveHole().pinPosition; }

const CoverageDef* FindAvatarCamera() {
  const TeeDef* tee = GetActiveTeeDef();
  const CoverageDef* teeView = tee && !tee->coverageId.empty() ? FindCoverageDef(tee->coverageId) : nullptr;
  return teeView ? teeView : CameraSelection::Create().FindAvatarView();
}

// A zoom view named by the tee decides alone: if the hole lacks it the result is null, whereas
// `FindAvatarCamera` falls back to the selection.
const CoverageDef* FindZoomCamera() {
  const TeeDef* tee = GetActiveTeeDef();
  return tee && !tee->zoomCoverageId.empty() ? FindCoverageDef(tee->zoomCoverageId) : FindBestZoomCamera();
}

const CoverageDef* FindVelmoraZoomCamera(std::string_view color) {
  const CoverageDef* tagged = FindFirstView([color](const CoverageDef& view) { return view.HasTag(color); });
  return tagged ? tagged : FindBestZoomCamera();
}

// Putts and balls on the green come first, whatever the distance. A chip qualifies up to and
// including 150 feet, a pitch if the club can reach the pin, and other swings don't.
bool ShouldUseReverseZoom() {
  constexpr float longestChip = 150;  // feet
  const ShotParameters& shot = GameLogic::ActiveShot();
  if (shot.swingType == SwingType::Putt || GameLogic::IsOnGreen(true)) return true;
  if (shot.swingType == SwingType::Chip) return shot.distanceToPin <= longestChip;
  return shot.swingType == SwingType::Pitch && CanPitchToPin(shot);
}

void SetPanForShotSetup() {
  GameCamera* camera = GameCamera::Instance();
  if (!camera || !camera->activeCoverageDef) return;
  const ShotParameters& shot = GameLogic::ActiveShot();
  const float zoom = camera->pan->MinPanScale();
  // Framing works in pixels of the picture, so the screen size is divided by the scale: 1000
  // screen pixels at scale 2 show 500 of the picture.
  const ShotFraming framing{.image = Rect::FromSize({0, 0}, camera->activeCoverageDef->ImageSize()),
                            .windowSize = camera->GetPixelSize() / zoom,
                            .golfer = GetImageRect(*camera, MathHelper::JexToEnginePosition(shot.startPos)),
                            .aimer = GetAimerImageRect(MathHelper::JexToEnginePosition(shot.defaultAimPos)),
                            .pin = GameLogic::Round().hasPin ? GetImageRect(*camera, GetPinPosition()) : std::nullopt};

  if (const auto window = framing.FindWindow()) {
    // The window is measured from the top, the pan from the bottom. In a picture 678 high, a
    // window ending at 600 starts 78 from the bottom, which is 156 at scale 2.
    const Vector2 lowerLeft(window->min.x, framing.image.Height() - window->max.y);
    camera->pan->SetPanTarget({lowerLeft * zoom, zoom}, CameraPan::Move::Cut);
  } else {
    camera->pan->SetDefaultPanValues(true);
  }
}

CameraChanges PrepareCameraChanges(const ShotResult& shotResult, const CoverageDef& avatarCoverageDef) {
  CameraChanges changes = ShotCameraSelection::Create(shotResult, avatarCoverageDef).GetCameraChanges();

  // Fallbacks count as planned too, so the cache is matched against every view that may be shown.
  std::vector<CoverageDef> planned;
  for (const CameraChange& change : changes) {
    planned.push_back(change.coverageDef);
    if (change.fallbackCoverageDef) planned.push_back(*change.fallbackCoverageDef);
  }
  if (!GameLogic::IsVelMoraGame()) CoverageLoaderCache::Intersect(planned);

  for (CameraChange& change : changes) {
    change.coverageLoader = LoaderFor(change.coverageDef, changes);
    change.coverageLoader->StartLoading();
    // The fallback's loader is left to the cache and not stored in the change.
    if (change.fallbackCoverageDef) CoverageLoaderCache::Prepare(*change.fallbackCoverageDef);
  }
  return changes;
}

// Each call replaces the last view at most once, so it can be repeated as new pictures arrive. If
// trees hide the ball in A, B and C in turn, D is kept unchecked, since three views are then ruled
// out.
void AvoidTrees(CameraChanges& changes, const ShotResult& shotResult) {
  constexpr std::size_t mostTries = 3;
  if (changes.empty() || changes.back().ruledOut.size() == mostTries) return;
  CameraChange& last = changes.back();
  const Vector3 ball = MathHelper::JexToEnginePosition(shotResult.trajectory.FinalPosition());
  if (!last.coverageLoader || !last.coverageLoader->HasTreeBefore(ball)) return;
  last.ruledOut.push_back(last.coverageDef);
  const auto selection = ShotCameraSelection::Create(shotResult, last.coverageDef);
  const CoverageDef* other = selection.FindViewOfRest(last.ruledOut);
  // With no other view of the resting ball, the current one stays in use although it is ruled out.
  if (!other) return;
  last.coverageDef = *other;
  last.coverageLoader = LoaderFor(*other, {});
  last.coverageLoader->StartLoading();
}

void CleanupCameraChanges(const CameraChanges& cameraChanges) {
  for (const CameraChange& change : cameraChanges) {
    CoverageLoader* loader = change.coverageLoader;
    // Cached loaders belong to the cache and may serve later shots, so only the others are
    // disposed of.
    if (loader && !CoverageLoaderCache::Contains(loader)) loader->Dispose();
  }
}

}  // namespace CameraLogic
