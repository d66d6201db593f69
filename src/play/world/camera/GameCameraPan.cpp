// How the screen moves over the picture.
#include <algorithm>

#include "core/util/MatrixHelper.h"
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "play/world/camera/GameCamera.h"

Vector2 GameCamera::GetPixelSize() const { return worldCamera->PixelSize(); }

// The larger ratio leaves no gap on either axis. A screen of 1000 by 800 and a picture of 2000 by
// 1000 give 0.5 and 0.8; at 0.8 the picture measures 1600 by 800.
float GameCamera::ScaleToCover(const Vector2& screenSize) const {
  const Vector2 scale = screenSize / imageRect.Size();
  return std::max(scale.x, scale.y);
}

void GameCamera::LookAt(GameObject* target, Move move) {
  panTarget = target;
  panTargetScreenPos = GetPixelSize() / 2.0f;
  panCut = move == Move::Cut;
}

void GameCamera::SetPanTarget(const Vector3& pan, Move move) {
  // A followed object would overwrite these values in the next `RenderUpdate`, so it is dropped.
  panTarget = nullptr;
  panCut = move == Move::Cut;
  panTargetValues = ClampPanValues(pan);
}

void GameCamera::SetDefaultPanValues(bool cutToPan) {
  panZoomMinScale = panDefaultZoomMinScale;
  panZoomMaxScale = panDefaultZoomMaxScale;
  panCut = cutToPan;
  if (cutToPan) panTargetValues = GetDefaultPanValues();
}

Vector3 GameCamera::GetDefaultPanValues() const {
  // Pan values are the screen's offset from the picture's lower left corner in scaled pixels, then
  // the zoom. At 0.8, a picture 2000 pixels wide on a screen 1000 wide gives (1600 - 1000) / 2 =
  // 300, which centres it.
  return {(minPanScale * imageRect.Width() - GetPixelSize().x) / 2, 0, minPanScale};
}

Vector3 GameCamera::ClampPanValues(const Vector3& pan) const {
  // The zoom is limited first, because the room to move depends on it. The lower limit of 0 keeps
  // the range valid if rounding makes the picture slightly smaller than the screen.
  const float zoom = std::max(pan.z, minPanScale);
  const Vector2 room = glm::max(zoom * imageRect.Size() - GetPixelSize(), 0.0f);
  return {glm::clamp(Vector2(pan), Vector2(0), room), zoom};
}

void GameCamera::Update() {
  static constexpr std::pair<KeyCode, Vector3> steps[] = {
      {KeyCode::UpArrow, {0, 10, 0}},    {KeyCode::DownArrow, {0, -10, 0}},   {KeyCode::LeftArrow, {-10, 0, 0}},
      {KeyCode::RightArrow, {10, 0, 0}}, {KeyCode::KeypadPlus, {0, 0, 0.1f}}, {KeyCode::KeypadMinus, {0, 0, -0.1f}}};
  for (const auto& [key, step] : steps) {
    if (Input::WasPressed(key)) panTargetValues += step;
  }
}

void GameCamera::RenderUpdate() {
  if (!activeCoverageDef) return;
  if (panTarget) UpdatePanTargetValues(panTarget->transform.Position());
  if (!panningEnabled) return;
  // A cut is used up by the one frame that performs it. While panning is off this line isn't
  // reached, so a requested cut waits.
  if (std::exchange(panCut, false) || panSmoothTime <= 0) {
    UpdatePan(panTargetValues);
  } else {
    // Covers a share of the remaining way: 0.02 seconds with a smooth time of 0.2 is a tenth. The
    // limit of 1 keeps a long frame from overshooting.
    UpdatePan(glm::mix(panCurrentValues, panTargetValues, std::min(float(Clock::DeltaTime()) / panSmoothTime, 1.0f)));
  }
}

// The farther away the point is, the closer the zoom.
void GameCamera::UpdatePanTargetValues(const Vector3& worldPos) {
  const Vector3 point = WorldToImagePoint(worldPos);
  // A point that isn't in front of the camera has no useful place in the picture, so the last
  // target stays.
  if (!(point.z > 0)) return;
  const float range = panZoomMaxDistance - panZoomMinDistance;
  // With limits of 100 and 500 feet, a point at 300 is halfway, so scales of 1 and 3 give twice
  // the smallest zoom. Equal limits would divide by zero and count as near.
  const float farness = range == 0 ? 0 : std::clamp((point.z - panZoomMinDistance) / range, 0.0f, 1.0f);
  const float zoom = minPanScale * std::lerp(*panZoomMinScale, *panZoomMaxScale, farness);
  const Vector2 fromLowerLeft(point.x, imageRect.Height() - point.y);
  panTargetValues = ClampPanValues({fromLowerLeft * zoom - panTargetScreenPos, zoom});
}

// The lens is cut to the window of the picture that is on the screen, so that both show the same.
void GameCamera::UpdatePan(const Vector3& pan) {
  panCurrentValues = ClampPanValues(pan);
  const float zoom = panCurrentValues.z;
  // Dividing by the zoom leads back to picture pixels. A pan of (300, 0) at 0.8 on a screen of
  // 1000 by 800 shows 1250 by 1000 pixels from (375, 0).
  const Rect window = Rect::FromSize(Vector2(panCurrentValues) / zoom, GetPixelSize() / zoom);

  const Vector4 panZoom(window.Size() / imageRect.Size(), window.min / imageRect.Size());
  backdropMaterial->SetVector("_PanZoom", panZoom);
  Material::Shared().SetVector("jex_PanZoom", panZoom);

  const float feetPerPixel = worldCamera->nearPlane / activeCoverageDef->cameraPos.distance;
  const Vector2 low = (window.min - CenterFromLowerLeft()) * feetPerPixel;
  const Vector2 high = (window.max - CenterFromLowerLeft()) * feetPerPixel;
  worldCamera->SetProjection(MatrixHelper::PerspectiveOffCenterMatrix(low.x, high.x, low.y, high.y,
                                                                      worldCamera->nearPlane, worldCamera->farPlane));
}

void GameCamera::UpdatePanAfterResize(const Vector2& oldSize, const Vector2& newSize) {
  if (!activeImageTexture) return;
  const Vector2 growth = newSize / oldSize;
  panTargetScreenPos *= growth;
  // Must come before `keepMiddle`, which uses the new limit. `ClampPanValues` reads the camera's
  // own pixel size, so the camera must already have the new size.
  minPanScale = ScaleToCover(newSize);

  const auto keepMiddle = [&](const Vector3& pan) {
    const float zoom = std::max(minPanScale, std::min(growth.x, growth.y) * pan.z);
    // The picture's point in the middle of the screen stays there. When 1000 by 800 doubles, a pan
    // of (300, 0, 0.8) has its middle at (1000, 500) and becomes (600, 0, 1.6).
    const Vector2 middle = (oldSize / 2.0f + Vector2(pan)) / pan.z;
    return ClampPanValues({middle * zoom - newSize / 2.0f, zoom});
  };
  panCurrentValues = keepMiddle(panCurrentValues);
  panTargetValues = keepMiddle(panTargetValues);
}
