/*
 * Turns button presses and drags into an angle that the caller fetches once per frame through
 * TakeAngle. The press events only store state, and a drag takes precedence over a held button.
 */
#include "avatar/editor/FigureTurner.h"

#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"

void FigureTurner::Created() {
  const auto turnWhileHeld = [this](Button* button, float direction) {
    PointerEvents::Of(button->gameObject)->onPress.Add(this, [this, direction](GameObject*, bool pressed) {
      rotationDirection = pressed ? direction : 0;
    });
  };
  turnWhileHeld(rotateLeft, -1);
  turnWhileHeld(rotateRight, 1);
  PointerEvents::Of(dragObject)->onPress.Add(this, &FigureTurner::OnPressDrag);
}

// Disabled controls don't receive the release event.
void FigureTurner::Disabled() {
  rotationDirection = 0;
  isDragging = false;
}

// Starting from the point of the press keeps the first frame of a drag from jumping.
void FigureTurner::OnPressDrag(GameObject*, bool pressed) {
  isDragging = pressed;
  lastPointerX = UiInput::LastPosition().x;
}

// A held button gives a fixed step per call, 3 degrees by default. A drag of 10 pixels to the
// right in 0.02 seconds gives -(10 * 0.02 * 11) = -2.2 degrees.
float FigureTurner::TakeAngle(float seconds) {
  if (!isDragging) return rotationDirection * rotationFactor;
  const float pointerX = UiInput::LastPosition().x;
  return -(pointerX - std::exchange(lastPointerX, pointerX)) * seconds * dragRotationFactor;
}

void FigureTurner::ShowButtons(bool show) {
  rotationDirection = 0;
  rotateLeft->gameObject->SetActive(show);
  rotateRight->gameObject->SetActive(show);
}
