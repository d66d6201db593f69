#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// The prize for a number of friends who joined with the player's code.
class FriendsReferralBonusPrizeEntry final : public TemplateParts {
 public:
  void Init();
  void SetAwarded();

  Value<int> referralThreshold{this, "referralThreshold", 1};

 private:
  Part<GUIStreamedTexture> prizeTexture{this, "prizeTexture"};
  Part<Label> friendsLabel{this, "friendsLabel"};
  Part<GameObject> achievedParent{this, "achievedParent"};
  Part<PlayTween> playTween{this, "playTween"};
};

// The player's referral code, the ways to share it, and the prizes earned with it.
class FriendsReferralPanel final : public BasePanel {
 public:
  void Init();

  Part<Button> referralCodeButton{this, "referralCodeButton"};
  Part<Button> facebookButton{this, "facebookButton"};
  Part<Button> smsButton{this, "smsButton"};
  Part<Button> contactsButton{this, "contactsButton"};
  Part<Button> shareButton{this, "shareButton"};

 private:
  void SetAwards();

  Part<Label> friendCodeLabel{this, "friendCodeLabel"};
  Part<Label> progressLabel{this, "progressLabel"};
  Part<ProgressBar> progressBar{this, "progressBar"};
  PartList<FriendsReferralBonusPrizeEntry> entries{this, "entries"};
};

Ref<FriendsReferralPanel> CreateFriendsReferralPanel();
