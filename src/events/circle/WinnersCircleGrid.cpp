/*
 * Draws the rings as a grid mesh laid over the terrain around the pin, and lights the ring that
 * the ball is over. The controller places the grid when a shot is set up, when the camera reports
 * coverage and when the aim moves; the grid then recomputes its vertices and passes the center to
 * the material. CheckTarget() finds the ring for a ball position and leaves it in targetIndex,
 * which BallCameToRest() reads later. Bands are given in inches, while distances and shader radii
 * are in feet. Init() has to come first, as it finds the grid and stores the bands.
 */
#include "events/circle/WinnersCircleGrid.h"

#include "core/logging/DebugUtils.h"
#include "core/util/MathHelper.h"
#include "data/BundleLoader.h"
#include "data/LoadAssetsCommand.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "engine/scene/Shapes.h"
#include "events/circle/WinnersCirclePackAssetConfig.h"
#include "net/records/WinnersCircleEvent.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/texts/UnitHelper.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"

// ---- The rings

void WinnersCircleGrid::Created() { mesh = Ref<MeshRenderer>(PartOf<MeshRenderer>(gameObject)); }

// Only makes room for the vertices: they all lie at zero until UpdateMesh() places them, using the
// extent and cell size set here.
void WinnersCircleGrid::SetGridRect(const Rect& area, float cellSize) {
  gridSize = cellSize;
  extent = GridExtent::Of(area, cellSize, {0, 0});
  const auto count = std::size_t(extent.VertexCount());
  mesh->mesh->Change() = {.positions = std::vector<Vector3>(count),
                          .colors = std::vector(count, colors::White),
                          .parts = {Shapes::GridTriangles(extent.dx, extent.dy)}};
}

void WinnersCircleGrid::UpdateMesh(const Bands& bands) {
  const Terrain* terrain = ShotScene::FindTerrain();
  const Transform& transform = gameObject->transform;
  MeshData& data = mesh->mesh->Change();
  // Both loops include the end, because a side of n cells has n + 1 vertices: 2 by 3 cells need 3
  // * 4 = 12.
  for (int j = 0; j <= extent.dy; ++j) {
    for (int i = 0; i <= extent.dx; ++i) {
      Vector3 place(float(i + extent.minX) * gridSize, 0, float(j + extent.minY) * gridSize);
      const Vector3 inWorld = transform.TransformPoint(place);
      // The terrain is sampled at the world position, but the vertex is stored relative to the
      // object: ground at 12 under an object at 10 gives y = 2. Without a terrain the grid is
      // flat.
      if (terrain) place.y = terrain->GetSmoothElevation(inWorld) - transform.Position().y;
      const auto index = std::size_t(extent.GetVertexIndex(i, j));
      data.positions[index] = place;
      // Clear border vertices let the mesh fade out over its outermost cells instead of ending in
      // a hard edge.
      data.colors[index] = colors::White.WithAlpha(extent.IsBorder(i, j) ? 0 : 1);
    }
  }
  SetShaderValues(bands);
}
void WinnersCircleGrid::SetShaderValues(const Bands& bands) {
  mesh->materials.front()->SetVector("_Center", Vector4(gameObject->transform.Position(), 0));
  // The center moves with the grid and is set each time, the rest only once. Otherwise each move
  // of the aim would undo radii set by the "target" command and dim a lit ring.
  if (std::exchange(targetsSet, true)) return;
  for (const auto& band : bands) {
    SetRadii(band.target, UnitHelper::InchesToFeet(float(band.inner)), UnitHelper::InchesToFeet(float(band.outer)));
  }
  for (int ring = 1; ring <= rings; ++ring) FadeTarget(ring, 0.25F, 0.5F);
}
void WinnersCircleGrid::SetRadii(int target, float innerFeet, float outerFeet) {
  // Target 3 sets "_Inner3Radius" and "_Outer3Radius".
  const std::string ring = std::to_string(target) + "Radius";
  mesh->materials.front()->SetFloat("_Inner" + ring, innerFeet);
  mesh->materials.front()->SetFloat("_Outer" + ring, outerFeet);
}
void WinnersCircleGrid::SetAlpha(float alpha) { mesh->materials.front()->SetFloat("_Alpha", alpha); }

// ---- Lighting of the rings

void WinnersCircleGrid::FadeTarget(int target, float alpha, float seconds) {
  // Rings count from 1, so slot 0 of the lights stays unused, and -1 for "no ring" is ignored.
  if (target < 1 || target > rings) return;
  Light& light = lights[std::size_t(target)];
  // Starts from the alpha reached so far, so a fade that interrupts another one does not jump.
  light = {.alpha = light.alpha, .from = light.alpha, .to = alpha, .begin = Clock::Time(), .seconds = seconds};
}
void WinnersCircleGrid::Update() {
  for (int ring = 1; ring <= rings; ++ring) {
    Light& light = lights[std::size_t(ring)];
    if (light.alpha == light.to) continue;
    // Fading from 0.25 to 0.75 in 0.1 seconds, the share after 0.05 seconds is 0.5 and alpha is
    // 0.5. At share 1 alpha equals its goal, and the test above skips the ring from then on.
    const double share = std::clamp((Clock::Time() - light.begin) / light.seconds, 0.0, 1.0);
    light.alpha = share == 1 ? light.to : std::lerp(light.from, light.to, float(share));
    mesh->materials.front()->SetColor(TargetColorName(ring),
                                      WinnersCircleLogic::ChestColor(ring).WithAlpha(light.alpha));
  }
}

void WinnersCircleGrid::HighlightTarget(int target, float heightAbovePin) {
  static constexpr float kMaxHeightForTargetPingSound = 10;  // feet
  // Without this, a ball that stays over a ring would restart the fade and the sound at each call.
  if (target == currentTargetIndex && isActiveLit) return;
  // Must run before currentTargetIndex changes, because it dims the ring stored there.
  ClearActiveTarget();
  currentTargetIndex = target;
  isActiveLit = true;
  FadeTarget(target, 0.75F, 0.1F);
  // The height counts only on entry: a ball that comes in 12 feet above the pin lights the ring
  // without a sound. Ring 3 plays "WC_zone03".
  if (heightAbovePin < kMaxHeightForTargetPingSound) PlaySound("WC_zone0" + std::to_string(target));
}
void WinnersCircleGrid::ClearActiveTarget() {
  // The flag is cleared in the same step, so repeated calls while no ring is lit start no new
  // fade.
  if (std::exchange(isActiveLit, false)) FadeTarget(currentTargetIndex, 0.25F, 0.5F);
}

void WinnersCircleGrid::PlayRewardAudio(bool isInCup) {
  PlaySound(isInCup ? "4.1_holeInOneCelebration" : "4.04_epicApplause");
}
void WinnersCircleGrid::PlaySound(const std::string& name) {
  // Silent until LoadAudio() has delivered the bundle, and also if the bundle lacks the sound.
  if (const auto clip = audioBundle ? audioBundle->FindSound(name) : nullptr) {
    PartOf<SoundSource>(gameObject)->PlayOnce(clip);
  }
}

// ---- The shot

void WinnersCircleGridController::Init(const WinnersCircleGrid::Bands& bands) {
  winnersCircleGrid = Ref<WinnersCircleGrid>(PartOf<WinnersCircleGrid>(gameObject));
  targetTuples = bands;
  Used(GameCamera::Instance())->onCoverageActivated.Add(this, [this](GameCamera*) { SetupGrid(); });
  CommandHook::onCommand->Add(this, &WinnersCircleGridController::OnCommand);
  StartRoutine(LoadAudio());
}
Routine WinnersCircleGridController::LoadAudio() {
  const auto* pack = WinnersCirclePackAssetConfig::Instance().FindByName("audio");
  if (!pack) co_return DebugUtils::LogWarning("Could not find winners circle audio pack asset");
  const auto assets = LoadAssetsCommand::Create(nullptr);
  assets->importance = Importance::Decoration;
  assets->Add(pack->asset);
  co_await assets->RunAndWait();
  // The grid takes its share of the bundle before the loader is destroyed. The loader was created
  // without an owner, so it is destroyed by hand.
  winnersCircleGrid->audioBundle = assets->ShareBundle(pack->asset);
  assets->Destroy();
}

void WinnersCircleGridController::BeginShotSetup(const std::shared_ptr<ShotParameters>& shot) {
  // Stops listening to the previous shot, so that its aim can no longer move the grid and a shot
  // passed twice is not listened to twice.
  if (shotParameters) shotParameters->onUpdate.RemoveAll(this);
  shotParameters = shot;
  shot->onUpdate.Add(this, [this](const ShotParameters&, int flags) {
    if (flags & ShotParameters::EventFlags::AimPos) PlaceGrid();
  });
  SetupGrid();
}
void WinnersCircleGridController::SetupGrid() {
  static constexpr int meshBuffer = 60;  // inches beyond the outermost ring
  const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  if (!event || event->targets.empty()) return;
  // Relies on the last target having the largest radius. A radius of 240 inches gives 240 + 60 =
  // 300 inches, a reach of 25 feet.
  const float reach = UnitHelper::InchesToFeet(float(event->targets.back().radius + meshBuffer));
  winnersCircleGrid->SetGridRect(Rect().Grown(reach), 1);
  PlaceGrid();
}
void WinnersCircleGridController::PlaceGrid() {
  const GameObject* pin = ShotScene::Objects().pin;
  if (!pin) return;
  const bool isAtAim = isDebug && shotParameters;
  // Turns the grid with the camera, but only around the vertical axis. Rotation and position must
  // be set before UpdateMesh(), which samples the terrain through this transform.
  gameObject->transform.SetEulerAngles({0, Used(GameCamera::Instance())->gameObject->transform.EulerAngles().y, 0});
  gameObject->transform.SetPosition(isAtAim ? MathHelper::JexToEnginePosition(shotParameters->aimPos)
                                            : pin->transform.Position());
  winnersCircleGrid->UpdateMesh(targetTuples);
  winnersCircleGrid->SetAlpha(1);
}

// For tuning: "target aim" toggles whether the rings follow the aim, "target 3 6.5 12" sets a ring's radii in feet, and
// "target alpha 0.5" sets the opacity of all rings.
void WinnersCircleGridController::OnCommand(const CommandHook::Words& words) {
  if (words.size() < 2 || ToLower(words[0]) != "target") return;
  // A missing or unreadable number gives nullopt, so an incomplete command changes nothing.
  const auto number = [&](std::size_t at) { return at < words.size() ? FromText<float>(words[at]) : std::nullopt; };
  if (words[1] == "aim") {
    isDebug = !isDebug;
    PlaceGrid();
  } else if (words[1] == "alpha" && number(2)) {
    winnersCircleGrid->SetAlpha(*number(2));
  } else if (const auto ring = FromText<int>(words[1]); ring && number(2) && number(3)) {
    // Changes only what is drawn. CheckTarget() goes on using the radii in targetTuples.
    winnersCircleGrid->SetRadii(*ring, *number(2), *number(3));
  }
}

void WinnersCircleGridController::CheckTarget(const Vector3& ball) {
  const RenderObjectController& objects = ShotScene::Objects();
  // Height is left out, so a ball high in the air also counts as over a ring.
  const float distance = MathHelper::GetDistanceXZ(objects.hole->transform.Position(), ball);
  targetIndex = -1;
  for (const auto& band : targetTuples) {  // on a shared edge the inner band wins, because it comes last
    const bool isInside = distance >= UnitHelper::InchesToFeet(float(band.inner)) &&
                          distance <= UnitHelper::InchesToFeet(float(band.outer));
    // At exactly 5 feet, bands of 60 to 120 and 0 to 60 inches both match, and the later one
    // replaces the first. If the inner one is already won, the outer one stays.
    if (isInside && !band.IsWon()) targetIndex = band.target;
  }
  if (targetIndex < 0) return winnersCircleGrid->ClearActiveTarget();
  winnersCircleGrid->HighlightTarget(targetIndex, ball.y - objects.pin->transform.Position().y);
}
void WinnersCircleGridController::BallCameToRest(bool isInCup) {
  // Uses the ring from the last CheckTarget(), so that must have seen the final position. A ball
  // outside the rings that can still be won gets no sound, unless it is in the cup.
  if (isInCup || targetIndex >= 0) winnersCircleGrid->PlayRewardAudio(isInCup);
}
