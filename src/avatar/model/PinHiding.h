#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/Transform.h"

class Camera;

// Decides whether a figure on the green hides the pin. Lengths are in feet.
struct PinHiding {
  float maxDistance = 33;
  float avatarWidth = 3.2f;  // from the ball, on the figure's side; 1 on the other side
  float pinWidth = 1.5f;
  float minCameraDot = 0.925f;  // cosine of the angle between the camera's direction and the figure's
  float minAvatarDot = 0.935f;  // cosine of the angle between the figure's direction and the pin

  bool Holds(const Camera& camera, const Transform& figure, bool isLeftHanded, const Vector3& pin) const;
  Rect FigureBox(const Camera& camera, const Transform& figure, bool isLeftHanded) const;  // in pixels of the screen
};
