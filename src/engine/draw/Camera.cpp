/*
 * Converts points between the world, the camera's viewport and the pixels of its target, and lists
 * enabled cameras for drawing. The way to the viewport multiplies by WorldToCamera and Projection,
 * and the way back inverts the same two matrices, so a projection set from outside works in both
 * directions. The screen variants add only the pixel rectangle.
 */
#include "engine/draw/Camera.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/GameObject.h"
#include "engine/ui/Screen.h"

Rect Camera::PixelRect() const {
  const Vector2 size = target ? Vector2(target->Width(), target->Height()) : Vector2(Screen::Width(), Screen::Height());
  return {viewport.min * size, viewport.max * size};
}
Vector2 Camera::PixelSize() const { return PixelRect().Size(); }

// The mask keeps the shift within 32 bits: layer 33 counts as layer 1.
bool Camera::Shows(const GameObject& object) const { return layers >> (object.layer & 31) & 1; }

Matrix4 Camera::Projection() const {
  if (ownProjection) return *ownProjection;
  // At least one pixel each way, so that an empty viewport doesn't divide by zero.
  const Vector2 size = glm::max(PixelSize(), 1.0f);
  const float aspect = size.x / size.y;
  if (orthographicSize > 0) {
    return glm::ortho(-orthographicSize * aspect, orthographicSize * aspect, -orthographicSize, orthographicSize,
                      nearPlane, farPlane);
  }
  return glm::perspective(glm::radians(fieldOfView), aspect, nearPlane, farPlane);
}

Matrix4 Camera::WorldToCamera() const {
  const Transform& transform = gameObject->transform;
  const Matrix4 place = glm::translate(Matrix4(1), transform.Position()) * glm::mat4_cast(transform.Rotation());
  // The object looks along +z but camera space along -z, so z is flipped after the inverse. The
  // object's scale plays no part.
  return glm::scale(Matrix4(1), Vector3(1, 1, -1)) * glm::inverse(place);
}

Vector3 Camera::WorldToViewport(const Vector3& world) const {
  const Vector4 seen = WorldToCamera() * Vector4(world, 1);
  const Vector4 clip = Projection() * seen;
  // With perspective, a point in the camera's own plane has w = 0; dividing by 1 keeps the result
  // finite.
  const float w = clip.w != 0 ? clip.w : 1;
  return {clip.x / w * 0.5f + 0.5f, clip.y / w * 0.5f + 0.5f, -seen.z};
}

// `point.z` is the distance in front of the camera.
Vector3 Camera::ViewportToWorld(const Vector3& point) const {
  const Matrix4 projection = Projection();
  // Projects a point straight ahead at this distance to learn its depth and w. Multiplying by w
  // then undoes the perspective divide: at distance 10, where w is 10, a viewport x of 0.75
  // becomes 0.5 and then 5.
  const Vector4 clip = projection * Vector4(0, 0, -point.z, 1);
  const Vector4 shown((Vector2(point) * 2.0f - 1.0f) * clip.w, clip.z, clip.w);
  const Vector4 seen = glm::inverse(projection) * shown;
  return glm::inverse(WorldToCamera()) * Vector4(Vector3(seen) / seen.w, 1);
}

Vector3 Camera::WorldToScreen(const Vector3& world) const {
  const Rect pixels = PixelRect();
  const Vector3 point = WorldToViewport(world);
  return {pixels.min + Vector2(point) * pixels.Size(), point.z};
}
Vector3 Camera::ScreenToWorld(const Vector3& pixel) const {
  const Rect pixels = PixelRect();
  return ViewportToWorld({(Vector2(pixel) - pixels.min) / pixels.Size(), pixel.z});
}
Ray Camera::ScreenToRay(const Vector2& pixel) const {
  // Both ends are needed, since in an orthographic view the origin moves with the pixel while the
  // direction stays the same.
  const Vector3 begin = ScreenToWorld({pixel, nearPlane}), end = ScreenToWorld({pixel, farPlane});
  return {begin, glm::normalize(end - begin)};
}

void Camera::Enabled() { WorldParts::Now().cameras.push_back(this); }
void Camera::Disabled() { std::erase(WorldParts::Now().cameras, this); }
void Camera::Render() {
  if (Graphics::Exists()) DrawWorldWith({this});
}
