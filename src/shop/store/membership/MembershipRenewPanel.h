/*
 * Declares the renewal dialog, which is filled in two calls: Init() with the membership, then
 * InitAction() when the discount is known or known to be missing. The command that opens it
 * compares clicks with the three public buttons; the close button is private, since a click on it
 * needs no case of its own.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;
struct PowerUpItem;

class MembershipRenewPanel final : public BasePanel {
 public:
  void Init(const PowerUpItem& membership);
  void InitAction(std::optional<std::int32_t> discountPercent);  // once it is known what renewing costs
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> renewButton{this, "renewButton"};    // renews Plus; shown beside the upgrade
  Part<Button> buyNowButton{this, "buyNowButton"};  // renews Premier
  Part<Button> upgradeButton{this, "upgradeButton"};

 private:
  // The tween group that InitAction() plays when the action text appears.
  static constexpr int actionTweenGroup = 101;

  Part<PlayTween> playTween{this, "playTween"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Label> membershipNameLabel{this, "membershipNameLabel"};
  Part<Label> expiredLabel{this, "expiredLabel"};
  Part<Label> actionLabel{this, "actionLabel"};
  Part<GameObject> remainingTime{this, "remainingTime"};
  Part<TimerLabel> remainingTimeLabel{this, "remainingTimeLabel"};
  Part<GameObject> plusTexture{this, "plusTexture"};
  Part<GameObject> premierTexture{this, "premierTexture"};
  Part<GameObject> spinner{this, "spinner"};
  // Set by Init() and read again by InitAction(), which isn't given the membership.
  bool canRenew = false, isPlus = false;
};

Ref<MembershipRenewPanel> CreateMembershipRenewPanel();
