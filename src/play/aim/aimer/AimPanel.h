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

// The marker at the point that the player aims at, with its distance and height. The player moves it by dragging, or by
// a double tap on the ground.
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
  void RenderUpdate();                                    // called once a frame, after the camera's update
  void SetPlatformReverseView(bool /*isReverseView*/) {}  // it looks the same from both sides

  Part<AutoTapMessage> autoTapMessage{this, "autoTapMessage"};
  void AimerDragFteVisibility(bool visible);

  // The area that the marker would cover in the camera's picture at a given aim, with y down, and its distance from the
  // camera.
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

  // The marker's size on the screen, near the camera and far from it. Distances are in feet.
  Value<float> nearScale{this, "nearScale", 1}, nearDistance{this, "nearDistance", 0};
  Value<float> farScale{this, "farScale", 1}, farDistance{this, "farDistance", 1000};
  Value<float> nearDistanceAdvancedPutting{this, "nearDistanceAdvancedPutting", 20};
  // The aim keeps this many pixels from the edges of the screen.
  Value<float> topMargin{this, "topMargin", 0}, bottomMargin{this, "bottomMargin", 0};
  Value<float> leftMargin{this, "leftMargin", 0}, rightMargin{this, "rightMargin", 0};
  // Fractions of the screen's width: the height of the HUD at the top, the height of the temporary hints in the right
  // corner, and that corner's width.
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
  std::optional<Vector2> dragTouchOffset;  // from the marker to the finger, during a drag
  Vector3 lastPosition{0};                 // the aim before its last move
  double enabledAt = -1;                   // since when it can be moved
};
