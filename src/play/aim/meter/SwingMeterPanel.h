#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "ui/BasePanel.h"

class Collider;
class PalCounter;
class PuttGuide;
class SwingMeterDisplay;
class TweenAlpha;
struct Player;
struct ShotParameters;
struct SwingMeterParameters;

// The meter on which a shot is made: press, pull for power, release, and tap when the bar reaches the centre.
class SwingMeterPanel final : public BasePanel {
 public:
  enum class SwingMeterState { Disable, Idle, SetPower, SetAccuracy, Delay };
  enum class MeterType { Normal, Putt };

  void Init();  // for the player whose turn it is
  Routine StartUp();
  bool isPanelInitialized = false;

  Part<SwingMeterDisplay> display{this, "meter"};
  Part<PuttGuide> putts{this, "meter"};
  Part<Collider> swingMeterCollider{this, "swingMeterCollider"};  // takes the presses

  Event<void()> onPracticeSwing;
  SwingMeterState State() const { return state; }
  bool WasTappedTooEarly() const { return wasTappedTooEarly; }  // in the last down-swing; such a tap doesn't count
  bool IsSwinging() const { return state == SwingMeterState::SetPower || state == SwingMeterState::SetAccuracy; }
  void OnPress(GameObject* object, bool isPressed, SwingMeterLogic::SwingMeterType type);
  void OnDrag(GameObject* object, Vector2 delta);
  void StartBackSwing();
  void StartDownSwing();
  void SetAccuracy();
  void OnPracticeEnd();
  void ShowShortSwingHint();  // a swing that was released without any power
  void Lock();
  void Unlock();  // does nothing in the green view and during a practice swing
  void SetInitialState(SwingMeterState to);
  void Reset();
  void StartPreview();
  void ResetPreviewMode();
  void PlayPowerBandGlowEffect(bool onTarget);

  void LateUpdate() override;

 private:
  void Destroyed() override;
  void Subscribe();

  void OnOwnPress(GameObject* object, bool isPressed);
  void OnPressAnywhere(GameObject* object, bool isPressed);
  void ReleaseBackSwing();
  void StepDownSwing();
  void DropDownSwing();
  void StartPracticeSwing();
  void SetPowerVisuals();
  void ShowZones(float powerPercent);
  void CapturePresses();
  void ReleasePresses();

  void SizeComponents();
  void ChangeMeter();
  void OnShotParameterUpdate(const ShotParameters& parameters, int flags);
  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);
  void OnPlayerUpdate(Player& player);
  void UpdatePals();

  Part<TweenAlpha> tooShort{this, "tooShort"};
  Part<PalCounter> pals{this, "pals"};

  // `shot` and `parameters` are those of the player whose turn it was at `Init`.
  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> parameters;
  std::shared_ptr<Player> player;

  SwingMeterState state = SwingMeterState::Idle, initialState = SwingMeterState::Idle;
  bool isPractising = false, wasTappedTooEarly = false;
  MeterType meterType = MeterType::Normal;
  Weak<GameObject> activePressObject;  // the object whose press began the current gesture
  double downSwingStart = 0;           // seconds since the release
};

Ref<SwingMeterPanel> CreateSwingMeterPanel();
