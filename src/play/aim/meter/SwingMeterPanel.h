#pragma once
#include <memory>

#include "engine/draw/Color.h"
#include "engine/object/Event.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterRules.h"
#include "ui/BasePanel.h"

class Button;
class Collider;
class Label;
class PalCounter;
class Sprite;
class TweenAlpha;
class Widget;
struct Player;
struct ShotParameters;
struct SwingMeterParameters;

// The meter on which a shot is made: press, pull for power, release, and tap when the bar reaches the centre.
// SwingMeterPanel.cpp has the swing, SwingMeterLayout.cpp the start-up, the sizes and the putting aids.
class SwingMeterPanel final : public BasePanel {
 public:
  enum class SwingMeterState { Disable, Idle, SetPower, SetAccuracy, Delay };
  enum class MeterType { Normal, Putt };

  void Init();  // for the player whose turn it is
  Routine StartUp();
  bool isPanelInitialized = false;

  // The swing
  Event<void()> onPracticeSwing;
  SwingMeterState State() const { return state; }
  bool IsSwinging() const { return state == SwingMeterState::SetPower || state == SwingMeterState::SetAccuracy; }
  void OnPress(GameObject* object, bool isPressed, SwingMeterLogic::SwingMeterType type);
  void OnDrag(GameObject* object, Vector2 delta);
  void StartBackSwing();
  void StartDownSwing();
  void SetAccuracy();
  void OnPracticeEnd();
  void TellOfShortSwing();  // one that was let go before it had any power
  void Lock();
  void Unlock();  // not while the green view is open or the bar has run out and the golfer swings in vain
  void SetInitialState(SwingMeterState to);
  void Reset();

  // Putts
  void StartPreview();
  void ResetPreviewMode();
  void DisplayPreviewMarker(bool isShown);
  void SetPuttPreviewMarker();
  void CalculatePuttPowerBand(bool autoChangePuttStrength);
  void PlayPowerBandGlowEffect(bool onTarget);
  void PuttToolTipVisibility(bool isVisible);

  // What other screens point at; the places are pixels of the screen.
  Part<Sprite> centerline{this, "centerline"};  // the zero-power point
  Part<Sprite> centerRegion{this, "centerRegion"};
  Part<Collider> swingMeterCollider{this, "swingMeterCollider"};  // takes the presses
  float CenterLineY() const;
  Vector3 CenterRegionWorldSpace() const;
  Vector3 TooEarlySwingWorldSpace() const;
  Vector3 TooLateSwingWorldSpace() const;
  Vector3 MaxMeterWorldSpace() const;
  Vector3 PowerLabelPositionWorldSpace() const;

  void LateUpdate() override;

 private:
  // A zone around the centre, with a line at each of its ends.
  struct Zone {
    Ref<Sprite> area, left, right;
  };

  void Created() override;
  void Destroyed() override;

  // SwingMeterPanel.cpp
  void OnOwnPress(GameObject* object, bool isPressed);
  void OnPressAnywhere(GameObject* object, bool isPressed);
  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);
  void ReleaseBackSwing();
  void StepDownSwing();
  void ShowDownSwing(float progress);
  void DropDownSwing();
  void StartPracticeSwing();
  void SetPowerVisuals();
  void ShowZones(float powerPercent);
  void ShowZone(const Zone& zone, int width);
  void FlashEcho(int x, const Color& color);
  void TakePressesAnywhere();
  void LeavePressesAnywhere();
  void HideBarsAndMarkers();
  int BarEnd() const;

  // SwingMeterLayout.cpp
  void Subscribe();
  void Unsubscribe();
  void KeepLayout();
  void CalculateSwingMeterSizeAndPosition();
  void SizeComponents();
  void PlaceScale();
  void PlaceSurroundings();
  void ShowPuttBand(const SwingMeterRules::PuttBand& band);
  void ChangeMeter();
  void OnShotParameterUpdate(const ShotParameters& parameters, int flags);
  void OnPuttingPowerOptions();
  void OnPlayerUpdate(Player& player);
  void UpdatePals();
  float MeterWidth() const;
  void SetSize(Widget& widget, int width, float heightShare = 1) const;  // the height follows the meter's
  static void SetX(Widget& widget, float x);
  static void SetXY(Widget& widget, float x, float y);
  Vector3 OnScreen(const Widget& widget, const Vector3& point = {}) const;

  Part<Widget> meter{this, "meter"};  // its place is the zero-power point
  Part<Sprite> background{this, "background"};
  Part<Sprite> spriteBackSwing{this, "spriteBackSwing"}, spriteSwing{this, "spriteSwing"};
  Part<Sprite> powerSetting{this, "powerSetting"}, accuracySetting{this, "accuracySetting"};
  Part<Sprite> powerEcho{this, "powerEcho"};
  Part<Sprite> sweetRegion{this, "sweetRegion"}, accurateRegion{this, "accurateRegion"};
  Part<Sprite> sweetRegionLeft{this, "sweetRegionLeft"}, sweetRegionRight{this, "sweetRegionRight"};
  Part<Sprite> accurateRegionLeft{this, "accurateRegionLeft"}, accurateRegionRight{this, "accurateRegionRight"};
  PartList<Sprite> markers{this, "markers"};  // the ticks of the power scale, from the lowest
  PartList<Label> labels{this, "labels"};     // each stands at the per cent that it reads
  Part<Widget> maxMeterSprite{this, "maxMeterSprite"};
  Part<Sprite> puttPowerBand{this, "puttPowerBand"}, puttPowerBandGlow{this, "puttPowerBandGlow"};
  Part<Widget> puttPreviewMarker{this, "puttPreviewMarker"};
  Part<Widget> putterTooltip{this, "putterTooltip"}, putterTooltipArrow{this, "putterTooltipArrow"};
  Part<Button> closeTooltipButton{this, "closeTooltipButton"};
  Part<TweenAlpha> tooShort{this, "tooShort"};
  Part<PalCounter> pals{this, "pals"};
  PartList<GameObject> scaleObjectsForHigherResolutions{this, "scaleObjectsForHigherResolutions"};
  Value<Color> powerSettingColor{this, "powerSettingColor", {}}, accuracyColor{this, "accuracyColor", {}};
  Value<Color> fteBackSwingColor{this, "fteBackSwingColor", {}};
  Value<Color> puttPreviewColor{this, "puttPreviewColor", {1, 0, 0, 1}};
  Value<float> elevationChangeMultiplierPuttingPower{this, "elevationChangeMultiplierPuttingPower", 1};

  // Those of the player whose turn it was at `Init`.
  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> parameters;
  std::shared_ptr<Player> player;

  SwingMeterState state = SwingMeterState::Idle, initialState = SwingMeterState::Idle;
  bool isPractising = false;
  MeterType meterType = MeterType::Normal;
  Weak<GameObject> activePressObject;  // whose press began the gesture under way
  SwingMeterRules::ZoneWidths zones;   // as they are drawn
  int backSwingWidth = 0;
  double downSwingStart = 0;  // seconds since the release
  Color backSwingColor;       // as the template has it

  Ref<GameObject> reference;  // says where on the screen the meter stands
  Weak<Widget> meterBounds;
  Vector2 meterBoundsPos{0, 0}, meterBoundsSize{0, 0};
  int layoutScreenWidth = 0;
  int swingMeterWidth = 0;
  float nativeHeight = 1;           // of the meter in its template
  float swingMeterHeightRatio = 1;  // of its height on the screen to that
  bool autoChangePuttBand = true;   // until the player chooses a strength by hand
};

Ref<SwingMeterPanel> CreateSwingMeterPanel();
