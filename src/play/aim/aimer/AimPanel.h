#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Rect.h"
#include "engine/object/Event.h"
#include "ui/BasePanel.h"

class AimSign;
class AutoTapMessage;
class Button;
class Camera;
class Collider;
class GameCamera;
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

  Part<AutoTapMessage> autoTapMessage{this, "autoTapMessage"};
  void AimerDragFteVisibility(bool visible);

  // What it would cover of the view's picture if it stood there, y down, and how far that is in front of the camera.
  struct ImageBounds {
    Rect area;
    float distance = 0;
  };
  ImageBounds GetImageBounds(const Vector3& aimPosition) const;
  float GetDistanceScale(float distance) const;

 private:
  void Created() override;
  void Destroyed() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

  void ChoosePointer();
  void MeasureWidgets();
  void ForgetShot();

  void OnShotChange(const ShotParameters& shot, int flags);
  void OnPress(GameObject* self, bool isPressed);
  void OnDrag(GameObject* self, Vector2 delta);
  void OnDoubleClick(GameObject* self);
  void MoveToScreenPos(const Vector2& pixel);
  void SetAim(const Vector3& aimPos);

  void UpdateScale();
  void UpdateAimerHeight();

  // How large it is in the picture, near the camera and far from it. Distances are feet.
  Value<float> nearScale{this, "nearScale", 1}, nearDistance{this, "nearDistance", 0};
  Value<float> farScale{this, "farScale", 1}, farDistance{this, "farDistance", 1000};
  Value<float> nearDistanceAdvancedPutting{this, "nearDistanceAdvancedPutting", 20};
  // The aim keeps this many pixels from the edges of the screen.
  Value<float> topMargin{this, "topMargin", 0}, bottomMargin{this, "bottomMargin", 0};
  Value<float> leftMargin{this, "leftMargin", 0}, rightMargin{this, "rightMargin", 0};
  // The height of the board, of the screen's width, and of what helps the player for a time, in the corner at the
  // right.
  Value<float> hudShare{this, "hudShare", 0}, cornerShare{this, "cornerShare", 0}, cornerWidth{this, "cornerWidth", 0};
  Value<float> minArrowScale{this, "minArrowScale", 0};

  Part<AimSign> aimerRoot{this, "aimerRoot"};
  Part<Widget> pointerBar{this, "pointerBar"};
  Part<GameObject> foreGroundSprite{this, "foreGroundSprite"}, velmoraForeGroundSprite{this, "velmoraForeGroundSprite"};
  Part<GameObject> moveAimerLabel{this, "moveAimerLabel"};
  Part<Button> closeTooltipButton{this, "closeTooltipButton"};

  Ref<GameObject> foot;  // its shadow and its halo, which lie on the ground
  Ref<Collider> boxCollider;
  Weak<Camera> worldCamera;
  float arrowHeight = 0, aimerHeight = 0;
  Rect originalColliderBounds, localImageRect;

  std::shared_ptr<ShotParameters> activeShotParameters;
  std::optional<Vector2> dragTouchOffset;  // of the finger from the aimer, once it drags
  Vector3 lastPosition{0};                 // the aim before its last move
  double enabledAt = -1;                   // since when it can be moved
};
