#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Rect.h"
#include "engine/object/Event.h"
#include "ui/BasePanel.h"

class Button;
class Collider;
class GameCamera;
class Label;
class MeshRenderer;
class Sprite;
class TweenAlpha;
class TweenScale;
class Widget;
struct ShotParameters;

// The marker that stands in the world on the point that is aimed at, and tells its distance and height. The player
// drags it, or taps the ground twice.
class AimPanel final : public BasePanel {
 public:
  static Ref<AimPanel> Create(GameObject* parent = nullptr);

  Event<void(bool pressed)> onPressed;

  void SetupShot(const ShotParameters& shot) { Refresh(shot); }
  void Refresh(const ShotParameters& shot);
  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void EndShotSetup();
  void EnableAimer(bool enable);  // whether it can be moved

  void HandleOnCoverageActivated(GameCamera* camera);     // turns it towards the camera
  void RenderUpdate();                                    // once a frame, after the camera's
  void SetPlatformReverseView(bool /*isReverseView*/) {}  // it looks the same from both sides

  Routine ShowAutoTapMessage();
  void ClearAutoTapMessage();
  void AimerDragFteVisibility(bool visible);

  // What it would cover of the view's picture if it stood there, y down, and how far that is in front of the camera.
  struct ImageBounds {
    Rect area;
    float distance = 0;
  };
  ImageBounds GetImageBounds(const Vector3& aimPosition) const;
  float GetDistanceScale(float distance) const;
};
