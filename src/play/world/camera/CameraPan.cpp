#include "play/world/camera/CameraPan.h"

#include <algorithm>

#include "engine/draw/Camera.h"
#include "engine/draw/Rect.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/ui/touch/UiInput.h"

void CameraPan::Created() {
  camera = PartOf<Camera>(gameObject);
  panDefaultZoomMinScale = panZoomMinScale;
  panDefaultZoomMaxScale = panZoomMaxScale;
}

Vector2 CameraPan::ScreenSize() const { return camera->PixelSize(); }

float CameraPan::ScaleToCover(const Vector2& screenSize) const {
  const Vector2 scale = screenSize / pictureSize;
  return std::max(scale.x, scale.y);
}

void CameraPan::Begin(const Vector2& sizeOfPicture) {
  pictureSize = sizeOfPicture;
  minPanScale = ScaleToCover(ScreenSize());
  panTargetValues = GetDefaultPanValues();
  panCut = true;
}

void CameraPan::LookAt(GameObject* target, Move move) {
  panTarget = target;
  panTargetScreenPos = ScreenSize() / 2.0f;
  panCut = move == Move::Cut;
}

void CameraPan::SetPanTarget(const Vector3& pan, Move move) {
  panTarget = nullptr;
  panCut = move == Move::Cut;
  panTargetValues = ClampPanValues(pan);
}

void CameraPan::SetDefaultPanValues(bool cutToPan) {
  panZoomMinScale = panDefaultZoomMinScale;
  panZoomMaxScale = panDefaultZoomMaxScale;
  panCut = cutToPan;
  if (cutToPan) SetPanTarget(GetDefaultPanValues(), Move::Cut);
}

Vector3 CameraPan::GetDefaultPanValues() const {
  return {(minPanScale * pictureSize.x - ScreenSize().x) / 2, 0, minPanScale};
}

Vector3 CameraPan::ClampPanValues(const Vector3& pan) const {
  const float zoom = std::max(pan.z, minPanScale);
  const Vector2 room = glm::max(zoom * pictureSize - ScreenSize(), 0.0f);
  return {glm::clamp(Vector2(pan), Vector2(0), room), zoom};
}

static constexpr std::pair<KeyCode, Vector3> steps[] = {
    {KeyCode::UpArrow, {0, 10, 0}},    {KeyCode::DownArrow, {0, -10, 0}},   {KeyCode::LeftArrow, {-10, 0, 0}},
    {KeyCode::RightArrow, {10, 0, 0}}, {KeyCode::KeypadPlus, {0, 0, 0.1f}}, {KeyCode::KeypadMinus, {0, 0, -0.1f}}};
bool CameraPan::TakesKey(KeyCode key) {
  return std::ranges::any_of(steps, [key](const auto& step) { return step.first == key; });
}

void CameraPan::Update() {
  if (UiInput::Selected()) return;  // the keys move the focus or edit a text field
  for (const auto& [key, step] : steps) {
    if (Input::WasPressed(key)) panTargetValues = ClampPanValues(panTargetValues + step);
  }
}

// The farther away the point is, the closer the zoom.
void CameraPan::Follow(const Vector3& imagePoint) {
  if (!(imagePoint.z > 0)) return;
  const float range = panZoomMaxDistance - panZoomMinDistance;
  const float farness = range == 0 ? 0 : std::clamp((imagePoint.z - panZoomMinDistance) / range, 0.0f, 1.0f);
  const float zoom = minPanScale * std::lerp(*panZoomMinScale, *panZoomMaxScale, farness);
  const Vector2 fromLowerLeft(imagePoint.x, pictureSize.y - imagePoint.y);
  panTargetValues = ClampPanValues({fromLowerLeft * zoom - panTargetScreenPos, zoom});
}

void CameraPan::Advance() {
  if (!std::exchange(panCut, false) && panSmoothTime > 0) {
    const float share = std::min(float(Clock::DeltaTime()) / panSmoothTime, 1.0f);
    panCurrentValues = ClampPanValues(glm::mix(panCurrentValues, panTargetValues, share));
  } else {
    panCurrentValues = ClampPanValues(panTargetValues);
  }
}

Rect CameraPan::Window() const {
  const float zoom = panCurrentValues.z;
  return Rect::FromSize(Vector2(panCurrentValues) / zoom, ScreenSize() / zoom);
}

void CameraPan::UpdatePanAfterResize(const Vector2& oldSize, const Vector2& newSize) {
  if (pictureSize == Vector2(0)) return;
  const Vector2 growth = newSize / oldSize;
  panTargetScreenPos *= growth;
  minPanScale = ScaleToCover(newSize);

  const auto keepMiddle = [&](const Vector3& pan) {
    const float zoom = std::max(minPanScale, std::min(growth.x, growth.y) * pan.z);
    const Vector2 middle = (oldSize / 2.0f + Vector2(pan)) / pan.z;
    return ClampPanValues({middle * zoom - newSize / 2.0f, zoom});
  };
  panCurrentValues = keepMiddle(panCurrentValues);
  panTargetValues = keepMiddle(panTargetValues);
}
