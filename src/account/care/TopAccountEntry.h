#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

// The page of the settings about the account: who is signed in, and what they can do with it. The screen around it acts
// on the buttons.
class TopAccountEntry final : public TemplateParts {
 public:
  void Init();
  Ref<ClickListener> CreateClicklistener() const;
  void OnUpdateFacebookSession() const;  // after signing in to the social network, or out of it

  Part<Button> facebookButton{this, "facebookButton"};
  Part<Button> logOutButton{this, "logOutButton"};
  Part<Button> termsAndPrivacyButton{this, "termsAndPrivacyButton"};
  Part<Button> deleteAcountButton{this, "deleteAcountButton"};
  Part<Button> saveButton{this, "saveButton"};  // of players who belong to this device alone
  Part<Button> changeContactInfoButton{this, "changeContactInfoButton"};
  Part<Button> changePasswordButton{this, "changePasswordButton"};
  Part<Button> transactionHistoryButton{this, "transactionHistoryButton"};

 private:
  Part<Label> playerRankLabel{this, "playerRankLabel"};  // their name
  Part<Label> dateJoinedLabel{this, "dateJoinedLabel"};
  Part<Label> emailLabel{this, "emailLabel"};
  Part<GameObject> facebookActive{this, "facebookActive"};
  Part<GameObject> facebookInactive{this, "facebookInactive"};
};
