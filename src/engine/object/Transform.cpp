/*
 * Stores position, rotation and scale relative to the parent and derives the world values on
 * demand. A setter only raises `ownVersion`; `Refresh` compares versions up the parents and
 * rebuilds the cached matrix where something changed. World setters convert to local values and go
 * through the local setters.
 */
#include "engine/object/Transform.h"

#include <glm/gtc/matrix_transform.hpp>
#include <glm/trigonometric.hpp>

#include "engine/object/GameObject.h"

// The rightmost factor acts first. (0, 90, 0) turns +z to +x.
Quaternion Transform::FromEulerAngles(const Vector3& degrees) {
  const Vector3 angle = glm::radians(degrees);
  return glm::angleAxis(angle.y, Vector3(0, 1, 0)) * glm::angleAxis(angle.x, Vector3(1, 0, 0)) *
         glm::angleAxis(angle.z, Vector3(0, 0, 1));
}
Vector3 Transform::ToEulerAngles(const Quaternion& rotation) {
  const glm::mat3 m = glm::mat3_cast(rotation);
  // Column 2 is the forward direction, so this is the cosine of the pitch, which therefore stays
  // within -90 to 90 degrees before wrapping.
  const float level = std::hypot(m[2][0], m[2][2]);
  Vector3 angle(std::atan2(-m[2][1], level), 0, 0);
  if (level > 1e-5f) {
    angle.y = std::atan2(m[2][0], m[2][2]);
    angle.z = std::atan2(m[0][1], m[1][1]);
  } else {  // looking straight up or down, only the sum of the other two is known
    // Roll stays 0 and the heading carries the whole turn.
    angle.y = std::atan2(-m[0][2], m[0][0]);
  }
  Vector3 degrees = glm::degrees(angle);
  for (int i = 0; i < 3; ++i) {
    // A pitch of -30 is returned as 330.
    if (degrees[i] < 0) degrees[i] += 360;
  }
  return degrees;
}

const Transform* Transform::Above() const { return owner->Parent() ? &owner->Parent()->transform : nullptr; }

void Transform::SetLocalPosition(const Vector3& position) {
  // An equal value keeps the version, so callers that watch it see no movement.
  if (position == localPosition) return;
  localPosition = position;
  Changed();
}
void Transform::SetLocalRotation(const Quaternion& rotation) {
  if (rotation == localRotation) return;
  localRotation = rotation;
  Changed();
}
void Transform::SetLocalScale(const Vector3& scale) {
  if (scale == localScale) return;
  localScale = scale;
  Changed();
}
Vector3 Transform::LocalEulerAngles() const { return ToEulerAngles(localRotation); }
void Transform::SetLocalEulerAngles(const Vector3& degrees) { SetLocalRotation(FromEulerAngles(degrees)); }

void Transform::Refresh() const {
  const Transform* above = Above();
  // Asking for the version refreshes the ancestors first, so `above->toWorld` is current below.
  // Two parents can have equal versions, so a change of parent must also raise `ownVersion`.
  const std::uint32_t aboveVersion = above ? above->Version() : 0;
  if (seenOwn == ownVersion && seenAbove == aboveVersion) return;
  seenOwn = ownVersion;
  seenAbove = aboveVersion;
  ++version;
  Matrix4 local = glm::mat4_cast(localRotation);
  // Scaling the columns applies the scale before the rotation.
  local[0] *= localScale.x;
  local[1] *= localScale.y;
  local[2] *= localScale.z;
  local[3] = Vector4(localPosition, 1);
  toWorld = above ? above->toWorld * local : local;
}
std::uint32_t Transform::Version() const {
  Refresh();
  return version;
}
const Matrix4& Transform::ToWorld() const {
  Refresh();
  return toWorld;
}
// Needs nonzero scales up to the root, and so does `SetPosition` below a parent.
Matrix4 Transform::ToLocal() const { return glm::inverse(ToWorld()); }

Vector3 Transform::Position() const { return Vector3(ToWorld()[3]); }
Quaternion Transform::Rotation() const {
  const Transform* above = Above();
  return above ? above->Rotation() * localRotation : localRotation;
}
Vector3 Transform::EulerAngles() const { return ToEulerAngles(Rotation()); }
// Multiplies per axis and ignores rotation: below a parent scaled (2, 1, 1), an unscaled child
// turned 90 degrees about y reports (2, 1, 1), though its z axis is the stretched one.
Vector3 Transform::LossyScale() const {
  const Transform* above = Above();
  return above ? above->LossyScale() * localScale : localScale;
}
void Transform::SetPosition(const Vector3& position) {
  const Transform* above = Above();
  SetLocalPosition(above ? above->InverseTransformPoint(position) : position);
}
void Transform::SetRotation(const Quaternion& rotation) {
  const Transform* above = Above();
  // Parent times local gives world: for heading 120 below a parent at 90, local becomes 30.
  SetLocalRotation(above ? glm::inverse(above->Rotation()) * rotation : rotation);
}
void Transform::SetEulerAngles(const Vector3& degrees) { SetRotation(FromEulerAngles(degrees)); }

Vector3 Transform::Forward() const { return Rotation() * Vector3(0, 0, 1); }
Vector3 Transform::Up() const { return Rotation() * Vector3(0, 1, 0); }
Vector3 Transform::Right() const { return Rotation() * Vector3(1, 0, 0); }

void Transform::LookAt(const Vector3& target, const Vector3& up) {
  const Vector3 way = target - Position();
  // Closer than about 1e-6 there is no direction, so the rotation stays.
  if (glm::dot(way, way) < 1e-12f) return;
  const Vector3 forward = glm::normalize(way);
  Vector3 right = glm::cross(up, forward);
  if (glm::dot(right, right) < 1e-12f) right = glm::cross(Rotation() * Vector3(0, 1, 0), forward);  // along `up`
  // The object's own up and back are perpendicular, so the new direction can't be parallel to
  // both. Turning from +z to straight up keeps right at +x.
  if (glm::dot(right, right) < 1e-12f) right = glm::cross(Rotation() * Vector3(0, 0, -1), forward);
  right = glm::normalize(right);
  SetRotation(glm::quat_cast(glm::mat3(right, glm::cross(forward, right), forward)));
}

Vector3 Transform::TransformPoint(const Vector3& local) const { return Vector3(ToWorld() * Vector4(local, 1)); }
Vector3 Transform::InverseTransformPoint(const Vector3& world) const { return Vector3(ToLocal() * Vector4(world, 1)); }
Vector3 Transform::TransformDirection(const Vector3& local) const { return Rotation() * local; }
