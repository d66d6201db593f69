#pragma once
#include <memory>

#include "engine/ui/TextureWidget.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "state/options/OptionsTable.h"
#include "ui/BasePanel.h"

class BallDisplay;
class Button;
class ClickListener;
class ClubDisplay;
class Label;
class PlayTween;
class ProgressBar;
class PurchaseBallPanel;
class PurchaseSlowBoostPanel;
class PuttingAids;
class ShotFeedbackEntry;
class ShotHints;
class SoundSource;
class WatchedPlayer;
class Widget;
struct Player;
struct ShotParameters;
struct SwingMeterParameters;

// The panel above the swing meter while a shot is prepared: lie, ball, swing type, club, and the buttons of the putting
// aids. It follows changes of the shot; the command that created it handles its clicks. During another player's turn it
// shows that player.
class SetupShotPanel final : public BasePanel {
 public:
  bool isFTE = false;  // it belongs to a tutorial; set before its first frame

  Ref<ClickListener> CreateSetupShotListener(bool isRemotePlayer);
  void EnableButtons(bool enabled);   // false while a chooser is open or the club swings; ignored in tutorials
  void HoldButtonsBack(bool isHeld);  // overrides `EnableButtons`
  void ActivateBallDimmer(bool isDimmed);
  void EnableBuyBoost();
  void SetSlowBoostAnchor(GameObject* container);
  void HidePuttPreview(bool hide);
  void UpdateEffectDisplay();
  void ActivateVelmoraPromoGlow();
  Routine DisplayFinalShotMessage();

  Part<ShotHints> hints{this, "hints"};
  Part<WatchedPlayer> watched{this, "watched"};

  Part<Button> swingTypeButton{this, "swingTypeButton"}, spinControlButton{this, "spinControlButton"};
  Part<Button> putterArrowLeftButton{this, "putterArrowLeftButton"};
  Part<Button> putterArrowRightButton{this, "putterArrowRightButton"};
  Part<Button> buyBoostButton{this, "buyBoostButton"};
  Part<Button> purchasePremiumButton{this, "purchasePremiumButton"};  // shown and hidden with its parent
  Part<Label> swingTypeLabel{this, "swingTypeLabel"};
  Part<PurchaseBallPanel> purchaseBallPanel{this, "purchaseBallPanel"};
  Part<PurchaseSlowBoostPanel> purchaseSlowBoostPanel{this, "purchaseSlowBoostPanel"};
  Part<SoundSource> openSound{this, "openSound"}, closeSound{this, "closeSound"};

  void Started() override;
  void Update() override;

 private:
  void Destroyed() override;
  void Subscribe();
  void ShowWatchingView();
  void Initialize();
  void AdjustToSwingDevice();
  void HidePutterArrows();
  void UpdateClub();
  void UpdateClubDistance();
  void UpdateButtons();
  void UpdatePreviewButtons();
  void UpdateLie();
  void UpdateBall();
  void UpdateActiveBall();
  void CheckSpin();
  void UpdateSlowBoost();
  void SetMeterActivity(bool isSwinging);
  bool MayShowHint() const;
  Routine CheckPremiumBall();
  void OnSwingMeterChange(OptionsLogic::SwingMeterOption option);
  void OnShotParameterUpdate(const ShotParameters& parameters, int flags);
  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);
  void OnInventory();
  void OnBallDrag(GameObject* object, Vector2 delta);
  void UpdateSpinOnDrag(ProgressBar* indicator);

  Part<ClubDisplay> clubPanel{this, "clubPanel"}, putterPanel{this, "putterPanel"};
  Part<Button> clubSelectionButton{this, "clubSelectionButton"}, putterSelectionButton{this, "putterSelectionButton"};
  Part<BallDisplay> ball{this, "ball"};
  Part<Label> surfaceTypeLabel{this, "surfaceTypeLabel"};
  Part<GameObject> lieCaption{this, "lieCaption"};
  Part<PuttingAids> aidsLeft{this, "aidsLeft"}, aidsRight{this, "aidsRight"};
  Part<Widget> buySlowBoostAnchor{this, "buySlowBoostAnchor"};

  Part<ShotFeedbackEntry> finalHolePrefab{this, "finalHolePrefab"};
  Part<GameObject> finalHoleMessageParent{this, "finalHoleMessageParent"};
  Part<GameObject> velmoraPromoGlow{this, "velmoraPromoGlow"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 2};
  Part<PlayTween> watchingTween{this, "watchingTween"};

  // `shot` and `meter` are those of the player whose turn it was when the panel started, `localPlayer` is the signed-in
  // one.
  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> meter;
  std::shared_ptr<Player> localPlayer;
  Ref<PuttingAids> aids;  // on the side of the swing slider
  Ref<ClickListener> allButtons;
  Weak<GameObject> slowBoostTarget;
  bool areButtonsEnabled = true, areButtonsHeldBack = false;
  bool isPreviewHidden = false;  // for all clubs
  bool isWatching = false;
};

Ref<SetupShotPanel> CreateSetupShotPanel();
Ref<SetupShotPanel> CreatePhigolfSetupShotPanel();
