#pragma once
#include "engine/ui/templates/TemplateParts.h"

class Camera;
enum class KeyCode;
struct Rect;

// Which part of the painted view is on the screen: a window that is moved and zoomed, or follows what moves. It never
// leaves the picture.
class CameraPan final : public TemplateParts {
 public:
  // A pan is (x, y, zoom): how many pixels of the screen its lower left corner lies from the picture's, and the pixels
  // of the screen for each of the picture.
  enum class Move { Cut, Blend };
  void Begin(const Vector2& sizeOfPicture);
  void LookAt(GameObject* target, Move move);  // keeps it in the middle from now on
  void SetPanTarget(const Vector3& pan, Move move);
  void SetDefaultPanValues(bool cutToPan);
  Vector3 GetDefaultPanValues() const;
  Vector3 ClampPanValues(const Vector3& pan) const;
  const Vector3& PanCurrentValues() const { return panCurrentValues; }
  float MinPanScale() const { return minPanScale; }  // the smallest zoom at which the picture covers the screen
  static bool TakesKey(KeyCode key);                 // it pans or zooms
  void UpdatePanAfterResize(const Vector2& oldSize, const Vector2& newSize);

  // The zoom on a followed object, as a multiple of the smallest: when it is near, and when it is far away.
  Value<float> panZoomMinScale{this, "panZoomMinScale", 1}, panZoomMaxScale{this, "panZoomMaxScale", 1};

  // Once a frame
  const GameObject* Followed() const { return panTarget; }
  void Follow(const Vector3& imagePoint);  // where it is seen, as `GameCamera::WorldToImagePoint` tells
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
  Vector2 pictureSize{0, 0};  // before the first view there is none
  Weak<GameObject> panTarget;
  Vector2 panTargetScreenPos{0, 0};
  Vector3 panCurrentValues{0, 0, 1}, panTargetValues{0, 0, 1};
  float minPanScale = 1, panDefaultZoomMinScale = 1, panDefaultZoomMaxScale = 1;
  bool panCut = true;
};
