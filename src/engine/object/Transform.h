#pragma once
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>

using Vector2 = glm::vec2;
using Vector3 = glm::vec3;
using Vector4 = glm::vec4;
using Quaternion = glm::quat;
using Matrix4 = glm::mat4;

class GameObject;

// An object's position, rotation and scale in left-handed coordinates with y up; heading 0 is +z. Euler angles are in
// degrees and applied about z, then x, then y.
class Transform {
 public:
  explicit Transform(GameObject* owner) : owner(owner) {}
  Transform(const Transform&) = delete;
  Transform& operator=(const Transform&) = delete;

  const Vector3& LocalPosition() const { return localPosition; }
  const Quaternion& LocalRotation() const { return localRotation; }
  const Vector3& LocalScale() const { return localScale; }
  Vector3 LocalEulerAngles() const;
  void SetLocalPosition(const Vector3& position);
  void SetLocalRotation(const Quaternion& rotation);
  void SetLocalScale(const Vector3& scale);
  void SetLocalEulerAngles(const Vector3& degrees);

  Vector3 Position() const;
  Quaternion Rotation() const;
  Vector3 EulerAngles() const;
  Vector3 LossyScale() const;
  void SetPosition(const Vector3& position);
  void SetRotation(const Quaternion& rotation);
  void SetEulerAngles(const Vector3& degrees);

  Vector3 Forward() const;  // +z of the object, in the world
  Vector3 Up() const;
  Vector3 Right() const;
  void LookAt(const Vector3& target, const Vector3& up = {0, 1, 0});

  const Matrix4& ToWorld() const;
  Matrix4 ToLocal() const;
  Vector3 TransformPoint(const Vector3& local) const;
  Vector3 InverseTransformPoint(const Vector3& world) const;
  Vector3 TransformDirection(const Vector3& local) const;  // rotates only

  // Increases with every change of this transform or an ancestor's, so that callers can detect movement.
  std::uint32_t Version() const;

  static Quaternion FromEulerAngles(const Vector3& degrees);
  static Vector3 ToEulerAngles(const Quaternion& rotation);

 private:
  friend class GameObject;
  void Changed() { ++ownVersion; }
  const Transform* Above() const;
  void Refresh() const;

  GameObject* const owner;
  Vector3 localPosition{0, 0, 0};
  Quaternion localRotation{1, 0, 0, 0};
  Vector3 localScale{1, 1, 1};
  std::uint32_t ownVersion = 1;
  mutable std::uint32_t seenOwn = 0, seenAbove = 0, version = 0;
  mutable Matrix4 toWorld{1};
};
