#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/Transform.h"

class Camera;

// When a figure on the green stands so that it hides the pin. Lengths are feet.
struct PinHiding {
  float maxDistance = 33;
  float avatarWidth = 3.2f;  // from the ball to the side on which the figure stands; 1 to the other
  float pinWidth = 1.5f;
  float minCameraDot = 0.925f;  // the camera looks about where the figure aims,
  float minAvatarDot = 0.935f;  // and the figure aims about at the pin

  bool Holds(const Camera& camera, const Transform& figure, bool isLeftHanded, const Vector3& pin) const;
  Rect FigureBox(const Camera& camera, const Transform& figure, bool isLeftHanded) const;  // in pixels of the screen
};
