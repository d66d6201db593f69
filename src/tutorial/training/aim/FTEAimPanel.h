#pragma once
#include <memory>

#include "engine/draw/Camera.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Animated.h"

class MinimapPanel;
class SwingMeterPanel;
struct ShotParameters;

// Lets the player drag a marker onto the halo around the pin. An accepted marker stays and shows its distance and
// elevation; otherwise the marker returns to its start.
class FTEAimPanel final : public BasePanel {
 public:
  bool Aimed() const { return aimed; }
  const Vector3& FinalAimPosition() const { return finalAimPosition; }  // the server's axes

  void Init(SwingMeterPanel* meter, MinimapPanel* map);
  void ZoomOut();  // moves the glove to the button that leads back to the golfer
  Ref<ClickListener> CreateClickListener() const { return ListenTo(zoomOutCollider); }
  void RemoveGlove() { glove->gameObject->SetActive(false); }
  void SetBalloonTip();  // shows how far the putter reaches

 private:
  void Update() override;
  Routine Begin();
  void PlaceHalo();
  void OnPress(GameObject* marker, bool isPressed);
  void OnDrag(GameObject* marker, Vector2 delta);
  void MoveMarkerTo(const Vector2& pixel);
  void RefreshAimer();
  void ShowDistance(const ShotParameters& shot);
  void Accept();
  void Reject();
  Routine ShowBalloons();

  Part<Widget> haloParent{this, "haloParent"}, aimDrag{this, "aimDrag"}, zoomHint{this, "zoomHint"};
  Part<Widget> puttMax{this, "puttMax", Optional};
  Part<Widget> haloSprite{this, "haloSprite"};
  Part<GameObject> darkGradient{this, "darkGradient"}, upDownArrow{this, "upDownArrow"};
  Part<GameObject> zoomOutCollider{this, "zoomOutCollider"}, balloonsRight{this, "balloonsRight"};
  PartList<GameObject> balloons{this, "balloons"};  // in the order in which they appear
  Part<Label> aimFeet{this, "aimFeet"}, aimYards{this, "aimYards"};
  Part<Label> unitsTop{this, "unitsTop"}, unitsBottom{this, "unitsBottom"}, tapHereLabel{this, "tapHereLabel"};
  Part<Label> balloonTipLabel{this, "balloonTipLabel", Optional};
  Part<UIGlove> glove{this, "glove"}, zoomGlove{this, "zoomGlove"};

  Value<Vector3> haloScreenPositionOffset{this, "haloScreenPositionOffset", Vector3(0)};
  Value<float> distanceThreshold{this, "distanceThreshold", 0.05F};  // of the screen's width
  Value<float> elevationThresholdFeet{this, "elevationThresholdFeet", 100};
  Value<bool> snapToCorrectSpot{this, "snapToCorrectSpot", true};
  Value<Color> offTargetColor{this, "offTargetColor", Color::FromBytes(255, 235, 4)};
  Value<Color> onTargetColor{this, "onTargetColor", Color::FromBytes(0, 255, 0)};

  Weak<SwingMeterPanel> swingMeterPanel;
  Weak<MinimapPanel> miniMapPanel;
  std::shared_ptr<ShotParameters> shotParameters;
  Vector2 haloScreenPosition{0, 0}, fingerOffset{0, 0};
  Vector3 finalAimPosition{0};
  float elevationChangeFeet = 0;
  bool isHeld = false, canAimHere = false, aimed = false;
};

Ref<FTEAimPanel> CreateFTEAimPanel();
Ref<FTEAimPanel> CreateFTEPuttAimPanel();
