/*
 * Lays the mark of a divot flat on sloping ground. `DivotCollision` reports where the particles of
 * a splash hit the ground, `DivotCollisionHandler` keeps the report under the id of the splash,
 * and `DivotGroundSpawm` takes it out and tilts its object. Both must be direct children of the
 * same splash object, because the parent's id links them.
 */
#include "play/shot/ball/Divots.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/ParticleSystem.h"
#include "engine/object/World.h"
#include "play/shot/ShotScene.h"
#include "play/world/terrain/Terrain.h"

void DivotCollisionHandler::Init() {
  if (*instance) return;
  *instance = GameObject::Create("DivotCollisionHandler", World::Now().Root())->Add<DivotCollisionHandler>();
}

void DivotCollisionHandler::AddDivotInfo(const Vector3& normal, const Vector3& position, const GameObject& splash) {
  // The first collision stays; further ones are ignored until the entry has been taken.
  divotInfos.try_emplace(splash.id, DivotInfo{normal, position});
}

std::optional<DivotCollisionHandler::DivotInfo> DivotCollisionHandler::UseDivotInfo(const GameObject& splash) {
  const auto entry = divotInfos.extract(splash.id);
  return entry ? std::optional(entry.mapped()) : std::nullopt;
}

void DivotCollision::Created() {
  auto* particles = gameObject->FindInChildren<ParticleSystem>();
  if (!particles) return;
  particles->groundHeight = [](const Vector3& place) {
    const Terrain* terrain = ShotScene::FindTerrain();
    return terrain ? terrain->GetSmoothElevation(place) : 0;
  };
  particles->onCollision.Add(this, [this](const std::vector<ParticleSystem::Collision>& collisions) {
    if (DivotCollisionHandler* handler = DivotCollisionHandler::Instance()) {
      handler->AddDivotInfo(collisions.front().normal, collisions.front().point, *gameObject->Parent());
    }
  });
}

void DivotGroundSpawm::Update() {
  DivotCollisionHandler* handler = DivotCollisionHandler::Instance();
  const auto info = handler ? handler->UseDivotInfo(*gameObject->Parent()) : std::nullopt;
  if (!info || std::exchange(isTilted, true)) return;  // later particles would tilt the mark again

  const Vector3 &normal = info->divotNormal, axis(normal.z, 0, -normal.x);
  // On level ground the normal points straight up and there is no axis to turn about.
  if (glm::length(axis) <= 0.00001F) return;
  // The axis is the cross product of up and the normal. A normal of (0.6, 0.8, 0) gives the axis
  // (0, 0, -0.6) and an angle of about 37 degrees.
  const Quaternion tilt = glm::angleAxis(std::acos(std::clamp(normal.y, -1.0F, 1.0F)), glm::normalize(axis));
  Transform& mark = gameObject->transform;
  // Turns the mark about the point of impact, which itself stays in place.
  mark.SetPosition(info->divotPosition + tilt * (mark.Position() - info->divotPosition));
  mark.SetRotation(tilt * mark.Rotation());
}
