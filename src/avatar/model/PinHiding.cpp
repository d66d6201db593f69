/*
 * Compares screen boxes of the figure and the pin, and then the directions of camera, figure and
 * pin, to tell whether the one hides the other.
 */
#include "avatar/model/PinHiding.h"

#include "core/util/RectExtension.h"
#include "engine/draw/Camera.h"
#include "engine/object/GameObject.h"

// Dividing by a length near zero would give unusable numbers, so such a vector becomes zero.
static Vector3 DirectionOrZero(const Vector3& way) {
  const float length = glm::length(way);
  return length > 0.00001f ? way / length : Vector3(0);
}

// The screen area of an object as high as a person. `toLeft` and `toRight` are its extents as seen by the camera.
static Rect ScreenBox(const Camera& camera, const Vector3& foot, float toLeft, float toRight) {
  // Dropping the height keeps the box's width level when the camera is tilted.
  const Vector3 right = DirectionOrZero(camera.gameObject->transform.Right() * Vector3(1, 0, 1));
  const Vector3 corner = foot - right * toLeft;
  return {Vector2(camera.WorldToScreen(corner)),
          {camera.WorldToScreen(foot + right * toRight).x, camera.WorldToScreen(corner + Vector3(0, 6, 0)).y}};
}

Rect PinHiding::FigureBox(const Camera& camera, const Transform& figure, bool isLeftHanded) const {
  // A right-hander's box reaches 3.2 to the left of the position and 1 to the right; a
  // left-hander's is the mirror image.
  return ScreenBox(camera, figure.Position(), isLeftHanded ? 1 : avatarWidth, isLeftHanded ? avatarWidth : 1);
}

bool PinHiding::Holds(const Camera& camera, const Transform& figure, bool isLeftHanded, const Vector3& pin) const {
  const Vector3 toPin = pin - figure.Position();
  if (glm::length(toPin) > maxDistance) return false;
  const Rect pinBox = ScreenBox(camera, pin, pinWidth / 2, pinWidth / 2);
  // All three tests must pass. A figure standing exactly on the pin has a zero direction, so its
  // dot product of 0 fails the default limit.
  return RectExtension::Intersects(pinBox, FigureBox(camera, figure, isLeftHanded)) &&
         glm::dot(camera.gameObject->transform.Forward(), figure.Forward()) >= minCameraDot &&
         glm::dot(figure.Forward(), DirectionOrZero(toPin)) >= minAvatarDot;
}
