#pragma once
#include "engine/ui/templates/TemplateParts.h"

class Camera;
enum class KeyCode;
struct Rect;

// Chooses the part of the view's picture that is on the screen: a window that is moved and zoomed, or follows an
// object.
class CameraPan final : public TemplateParts {
 public:
  // A pan is (x, y, zoom): the offset of the window's lower left corner from the picture's in screen pixels, and the
  // number of screen pixels per picture pixel.
  enum class Move { Cut, Blend };
  void Begin(const Vector2& sizeOfPicture);
  void LookAt(GameObject* target, Move move);  // keeps `target` in the middle of the screen
  void SetPanTarget(const Vector3& pan, Move move);
  void SetDefaultPanValues(bool cutToPan);
  Vector3 GetDefaultPanValues() const;
  Vector3 ClampPanValues(const Vector3& pan) const;
  const Vector3& PanCurrentValues() const { return panCurrentValues; }
  float MinPanScale() const { return minPanScale; }  // the smallest zoom at which the picture covers the screen
  static bool TakesKey(KeyCode key);                 // true for keys that pan or zoom
  void UpdatePanAfterResize(const Vector2& oldSize, const Vector2& newSize);

  // Zoom on a followed object that is near or far away, as a multiple of the smallest zoom.
  Value<float> panZoomMinScale{this, "panZoomMinScale", 1}, panZoomMaxScale{this, "panZoomMaxScale", 1};

  // Called once per frame
  const GameObject* Followed() const { return panTarget; }
  void Follow(const Vector3& imagePoint);  // the followed object's, from `GameCamera::WorldToImagePoint`
  void Advance();
  Rect Window() const;  // in pixels from the picture's lower left corner

 private:
  void Created() override;
  void Update() override;
  Vector2 ScreenSize() const;
  float ScaleToCover(const Vector2& screenSize) const;

  Value<float> panSmoothTime{this, "panSmoothTime", 0.25f};
  Value<float> panZoomMinDistance{this, "panZoomMinDistance", 60}, panZoomMaxDistance{this, "panZoomMaxDistance", 600};

  Weak<Camera> camera;
  Vector2 pictureSize{0, 0};  // 0 before the first view
  Weak<GameObject> panTarget;
  Vector2 panTargetScreenPos{0, 0};
  Vector3 panCurrentValues{0, 0, 1}, panTargetValues{0, 0, 1};
  float minPanScale = 1, panDefaultZoomMinScale = 1, panDefaultZoomMaxScale = 1;
  bool panCut = true;
};
