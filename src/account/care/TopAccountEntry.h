#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

// The account page of the settings: who is signed in, and the account's actions. The settings screen handles the
// buttons.
class TopAccountEntry final : public TemplateParts {
 public:
  void Init();
  Ref<ClickListener> CreateClicklistener() const;
  void OnUpdateFacebookSession() const;  // after signing in to the social network, or out of it

  Part<Button> facebookButton{this, "facebookButton"};
  Part<Button> logOutButton{this, "logOutButton"};
  Part<Button> termsAndPrivacyButton{this, "termsAndPrivacyButton"};
  Part<Button> deleteAcountButton{this, "deleteAcountButton"};
  Part<Button> saveButton{this, "saveButton"};  // only for guests of this device
  Part<Button> changeContactInfoButton{this, "changeContactInfoButton"};
  Part<Button> changePasswordButton{this, "changePasswordButton"};
  Part<Button> transactionHistoryButton{this, "transactionHistoryButton"};

 private:
  Part<Label> playerRankLabel{this, "playerRankLabel"};  // shows the player's name
  Part<Label> dateJoinedLabel{this, "dateJoinedLabel"};
  Part<Label> emailLabel{this, "emailLabel"};
  Part<GameObject> facebookActive{this, "facebookActive"};
  Part<GameObject> facebookInactive{this, "facebookInactive"};
};
