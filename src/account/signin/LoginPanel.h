/*
 * Gives the sign-in flow one panel to steer: SetActivePanel() chooses a section, and the calls for
 * alerts, resetting and clicks are passed on to it. The sections and some inputs are public, so
 * the flow can name a step and use its fields directly. A click listener belongs to the section
 * that was active when it was made, so a change of section calls for a new one.
 */
#pragma once
#include "account/signin/LoginSection.h"
#include "engine/ui/UiPanel.h"
#include "ui/BasePanel.h"

// The panel of the sign-in flow. It has a section for each step and shows one at a time; steps with a screen of their
// own hide it.
class LoginPanel final : public BasePanel {
 public:
  void SetActivePanel(LoginSection* section);
  // Empties and rechecks the active section, but keeps the inputs of signUpFBParent after
  // SetSignUp(true).
  void ResetPanel();
  std::string ActivePanelName() const { return activePanel->gameObject->name; }
  void ClearAlerts() { activePanel->ClearAlerts(); }
  void ShowAlert(const PanelError& error) { activePanel->ShowAlert(error); }
  Ref<ClickListener> CreateClickListener() const { return activePanel->CreateClickListener(); }

  // For a player who is signed in, and perhaps about to sign off.
  void SetSignUp(bool fromLogout);
  // One way: signUpBindParent replaces signUpNormalParent, and no method here reverses it.
  void SetForFacebookbind();
  void SetWarningTitle(const std::string& message);

  void SetDeviceId(const std::string& text);
  void SetAccountName(const std::string& name);  // on the social network
  void SetNextButtonToSuggestedColor();          // after the server suggested the name
  // Independent of the section: SetActivePanel() changes the alpha of backgroundPanel and leaves
  // these elements alone.
  void HideBackground() { backgroundElements->SetActive(false); }
  void ShowBackground() { backgroundElements->SetActive(true); }

  // Not among the sections that fade; making it active hides those and the background panel.
  Part<LoginSection> welcomeParent{this, "welcomeParent"};
  Part<LoginSection> loginChoiceParent{this, "loginChoiceParent"};
  Part<LoginSection> signInParent{this, "signInParent"};
  Part<LoginSection> signUpParent{this, "signUpParent"};
  Part<LoginSection> signUpFBParent{this, "signUpFBParent"};
  Part<LoginSection> signInFBFail_NoAccount_Parent{this, "signInFBFail_NoAccount_Parent"};
  Part<LoginSection> signInFBFail_Conflict_Parent{this, "signInFBFail_Conflict_Parent"};
  // Making it active hides the whole panel.
  Part<LoginSection> guestNameSelectParent{this, "guestNameSelectParent"};
  Part<LoginSection> introParent{this, "introParent"};
  Part<LoginSection> helpParent{this, "helpParent"};
  Part<LoginSection> bindParent{this, "bindParent"};
  Part<LoginSection> recoverNoAccount{this, "recoverNoAccount"};
  Part<LoginSection> recoverFoundAccount{this, "recoverFoundAccount"};
  Part<LoginSection> recoverNoEmail{this, "recoverNoEmail"};
  Part<LoginSection> saveConfirmParent{this, "saveConfirmParent"};

  Part<TextInput> signInPlayerInput{this, "signInPlayerInput"};
  Part<TextInput> signUpFBPlayerInput{this, "signUpFBPlayerInput"};
  Part<TextInput> guestPlayerInput{this, "guestPlayerInput"};
  Part<Label> signInFBFail_Conflict_Message{this, "signInFBFail_Conflict_Message"};
  Part<Label> noRecoverUsernameLabel{this, "noRecoverUsernameLabel"};

 private:
  void Created() override;
  std::vector<LoginSection*> SectionsThatFade() const;
  void SetCreditDisplay();

  // Set by SetActivePanel(), first from Created(); the calls passed on to it need it non-null.
  Ref<LoginSection> activePanel;
  // Written by SetSignUp() and false until then, so ResetPanel() empties each section in full.
  bool fromLogoff = false;

  Part<UiPanel> backgroundPanel{this, "backgroundPanel"};
  Part<GameObject> backgroundElements{this, "backgroundElements"};
  PartList<Label> deviceIdLabels{this, "deviceIdLabels"};
  PartList<Label> accountNames{this, "accountName"};
  Part<GameObject> signUpNormalParent{this, "signUpNormalParent"};
  Part<GameObject> signUpBindParent{this, "signUpBindParent"};
  Part<Label> signInPlayerName{this, "signInPlayerName"};
  Part<Label> signUpCreditsLabel{this, "signUpCreditsLabel"};
  Part<Label> warningLabel{this, "warningLabel"};
  Part<Button> signUpLogoutButton{this, "signUpLogoutButton"};
  Part<Button> guestNextButton{this, "guestNextButton"};
};

Ref<LoginPanel> CreateLoginPanel();
