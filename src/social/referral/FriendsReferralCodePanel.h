#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"

// Asks for a friend's referral code, and then shows the ball that the player gets for it.
class FriendsReferralCodePanel final : public BasePanel {
 public:
  void Init();
  void ShowError();
  void SetSuccessful();

  Part<TextInput> codeInput{this, "codeInput"};
  Part<Button> submitCodeButton{this, "submitCodeButton"};
  Part<Button> equipNowButton{this, "equipNowButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  void SetTexts(const char* headerKey, const char* messageKey);

  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> messageLabel{this, "messageLabel"};
  Part<GameObject> inputCodeParent{this, "inputCodeParent"};
  Part<GameObject> errorParent{this, "errorParent"};
  Part<GameObject> imageParent{this, "imageParent"};
  Part<GUIStreamedTexture> ballImage{this, "ballImage"};
};

Ref<FriendsReferralCodePanel> CreateFriendsReferralCodePanel();
