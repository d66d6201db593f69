/*
 * Builds the ribbon of a whole flight and shows a moving window of it. `Prepare` picks colour,
 * length and alpha, turns the key frames into `ribbon` and sets the time to 0; after that,
 * `SetTime` has to be called as the flight goes on. Times become shares of `duration`, from 0 at
 * the hit to 1 at the end, and the same shares are stored in the mesh coordinates, so both can be
 * compared directly. `trailColor` keeps the unfaded colour, from which each call of `SetTime`
 * derives the painted one.
 */
#include "play/shot/ball/BallTrail.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/text/Extensions.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "play/shot/ShotResult.h"
#include "shop/equipment/BallColorTransform.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"

namespace {
constexpr float flagTrailAlpha = 0.5F, flagTrailLength = 0.4F, deviceTrailLength = 0.25F;

std::optional<Vector3> GroundDirection(const Vector3& from, const Vector3& to) {
  // Height is left out, so a purely vertical step has no direction and gives an empty result.
  const Vector3 step(to.x - from.x, 0, to.z - from.z);
  return glm::length(step) > 0 ? std::optional(glm::normalize(step)) : std::nullopt;
}

// Returns for each point the horizontal direction across the path.
std::vector<Vector3> SideDirections(const std::vector<Vector3>& points) {
  const Vector3 overall = GroundDirection(points.front(), points.back()).value_or(Vector3(1, 0, 0));
  std::vector<Vector3> sides;
  for (std::size_t i = 0; i < points.size(); ++i) {
    // Uses the points before and after, which smooths the corners; the first and the last point
    // stand in for their own missing neighbour.
    const auto way = GroundDirection(points[i > 0 ? i - 1 : 0], points[std::min(i + 1, points.size() - 1)]);
    sides.push_back(way ? Vector3(way->z, 0, -way->x) : i < 2 ? overall : sides.back());
  }
  return sides;
}

float FadeOutStart() {
  const float ofTheVenue = MobileConfigRepository::Vars().velMoraDriveRange.trailFadeOutTime;
  // A configured -1 means that the venue sets no value of its own.
  return GameLogic::IsVelMoraGame() && ofTheVenue != -1 ? ofTheVenue : BallTrail::kFadeOutTime;
}

std::optional<Color> FindTrailColor(const BallSetDef& ballSet) {
  const auto* event = GameLogic::GetDateEvent(ballSet.id);
  if (event && !event->ballTrailHexColor.empty()) return HexColorHelper::HexToRGB(event->ballTrailHexColor);
  const std::string& name = ballSet.ballParams.trailColor;
  // A ball set without a colour name counts as white, while a name that is not found yields no
  // colour and thus no trail.
  const auto transform = BallColorTransformRepository::Find(name.empty() ? "White" : name);
  return transform ? std::optional(transform->BgColor()) : std::nullopt;
}
}  // namespace

void BallTrail::Prepare(const ShotResult& shot, const BallTrailEffectConfig::BallTrailEffect* effect) {
  // Done before the look is chosen, so a ball without a trail does not keep the ribbon of the last
  // shot.
  ClearMesh();
  const bool hasTrail = TakeLook(shot, effect);
  gameObject->SetActive(hasTrail);
  if (!hasTrail) return;
  fadeOut = shot.isBallLost && shot.finalSurfaceId != "Water";
  UpdateMesh(shot.trajectory);
  SetTime(0);
}

// The first match wins: flag, custom trail, colour override, ball set. The first two keep the
// current `trailColor` and change only length and alpha, so the colour has to be set before
// `Prepare`.
bool BallTrail::TakeLook(const ShotResult& shot, const BallTrailEffectConfig::BallTrailEffect* effect) {
  if (!shot.ballEffectSubCode.empty()) {
    SetTrailProperties(trailColor, flagTrailLength, flagTrailAlpha);
  } else if (effect && effect->customTrail) {
    SetTrailProperties(trailColor, effect->customTrail->trailLength, effect->customTrail->trailAlpha);
  } else if (shot.trailColorOverride) {
    SetTrailProperties(*shot.trailColorOverride, trailLength);
  } else {
    return TakeLookOfBallSet(shot.shotParameters->ballSetId);
  }
  return true;
}

bool BallTrail::TakeLookOfBallSet(const std::string& ballSetId) {
  const auto ballSet = EquipmentDefRepository::Find<BallSetDef>(ballSetId);
  if (!ballSet) return false;
  // Without gear the length of the ball set does not count, so even a ball set with length 0 gets
  // a trail.
  const float length = CurrentSwing().usesGear ? ballSet->ballParams.trailLength : deviceTrailLength;
  const auto color = FindTrailColor(*ballSet);
  if (length <= 0 || !color) return false;
  SetTrailProperties(*color, length);
  return true;
}

void BallTrail::UpdateMesh(const Trajectory& trajectory) {
  ClearMesh();
  duration = trajectory.Duration();
  if (trajectory.keyFrames.size() < 2 || duration <= 0) return;

  std::vector<Vector3> points;
  for (const auto& key : trajectory.keyFrames) points.push_back(MathHelper::JexToEnginePosition(key.position));
  const std::vector<Vector3> sides = SideDirections(points);

  for (std::uint32_t i = 0; i < points.size(); ++i) {
    // Both edges of a point get the same position and share and differ only in the first
    // coordinate. Frame 30 of 120 gives 0.25.
    const float share = float(trajectory.keyFrames[i].frame) / float(trajectory.NumFrames());
    for (const float edge : {-0.5F, 0.5F}) {
      ribbon.positions.push_back(points[i]);
      ribbon.normals.push_back(sides[i]);
      ribbon.coordinates.emplace_back(edge, share);
    }
  }
  ShowRibbon(0, 1);
}

// When a mesh changes, the area that it covers is redrawn, so the mesh contains only the visible part.
void BallTrail::ShowRibbon(float from, float to) {
  // Cuts at whole points, keeping one beyond each limit. With points at 0, 0.25, 0.5, 0.75 and 1,
  // the window from 0.3 to 0.6 keeps 0.25 to 0.75; the exact limits go to the shader in `_Fade`.
  const auto& places = ribbon.coordinates;  // two for each point of the path
  std::size_t first = 0, end = places.size();
  while (first + 2 < end && places[first + 2].y <= from) first += 2;
  while (end >= first + 4 && places[end - 4].y >= to) end -= 2;

  MeshData& shown = Renderer().mesh->Change();
  shown = {};
  // A single point makes no surface. This happens at the hit and once the window has left the end
  // of the flight; the mesh is already empty here.
  if (end < first + 4) return;
  const auto part = [&](const auto& all) { return std::decay_t<decltype(all)>(&all[first], &all[0] + end); };
  shown = {.positions = part(ribbon.positions), .normals = part(ribbon.normals), .coordinates = part(places)};
  std::vector<std::uint32_t>& triangles = shown.parts.emplace_back().indices;
  // Two triangles join each pair of points to the next. Three points have 6 vertices and give 4
  // triangles; the indices count from the first copied vertex, not from the start of `ribbon`.
  for (std::uint32_t i = 0; i + 2 < end - first; i += 2) {
    for (const std::uint32_t corner : {0, 2, 3, 3, 1, 0}) triangles.push_back(i + corner);
  }
}

void BallTrail::ClearMesh() {
  ribbon = {};
  Renderer().mesh->Change() = {};
}

void BallTrail::SetTime(float seconds) {
  if (duration <= 0) return;
  const float share = seconds / duration, fadeStart = FadeOutStart();
  const bool isFading = fadeOut && share >= fadeStart && fadeStart != 1;
  // With a start of 0.9, a share of 0.95 is half faded, so an alpha of 0.25 becomes 0.125. A start
  // of 1 is excluded above, as it would divide by zero.
  const float faded = isFading ? std::clamp((share - fadeStart) / (1 - fadeStart), 0.0F, 1.0F) : 0;
  Renderer().materials.at(0)->SetVector("_Fade", {share - trailLength, share, 0, 0});
  ShowRibbon(share - trailLength, share);
  Paint(trailColor.WithAlpha(trailColor.a * (1 - faded)));
}

void BallTrail::SetTrailColor(const Color& color) {
  trailColor = color;
  Paint(color);
}

void BallTrail::SetTrailProperties(const Color& color, float length, float alpha) {
  trailLength = length;
  SetTrailColor(color.WithAlpha(alpha == -1 ? kTrailAlpha : alpha));
}

void BallTrail::SetMaterial(const Ref<Material>& material) { Renderer().materials = {material}; }

MeshRenderer& BallTrail::Renderer() const { return *gameObject->Find<MeshRenderer>(); }
void BallTrail::Paint(const Color& color) const { Renderer().materials.at(0)->SetColor("_Color", color); }
