/*
 * Switches one panel between the steps of the sign-in by fading its sections. SetActivePanel()
 * records the section first, because ResetPanel() works on the recorded one, and then sets the
 * visibility. Created() starts with the welcome section, so one is recorded from then on.
 * SetSignUp() fills the sign-up step from the current player and sets fromLogoff, on which later
 * resets and warnings depend.
 */
#include "account/signin/LoginPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/ui/templates/Theme.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateLoginPanel, LoginPanel, "LoginPanel", BaseWidth)

void LoginPanel::Created() {
  signUpBindParent->SetActive(false);
  SetActivePanel(welcomeParent);
}

// The welcome section can stay visible, since it doesn't disturb the others.
std::vector<LoginSection*> LoginPanel::SectionsThatFade() const {
  return {signInParent,
          signUpParent,
          signUpFBParent,
          signInFBFail_NoAccount_Parent,
          loginChoiceParent,
          guestNameSelectParent,
          signInFBFail_Conflict_Parent,
          introParent,
          saveConfirmParent,
          helpParent,
          bindParent,
          recoverFoundAccount,
          recoverNoAccount,
          recoverNoEmail};
}

void LoginPanel::SetActivePanel(LoginSection* section) {
  activePanel = Ref<LoginSection>(section);
  ResetPanel();
  // This step hides the whole panel, and the sections keep their last alpha.
  if (section == guestNameSelectParent) return Hide(true);
  Hide(false);
  // For welcomeParent no listed section matches, so all of them are hidden.
  for (LoginSection* one : SectionsThatFade()) one->Show(one == section);
  backgroundPanel->SetAlpha(section == welcomeParent ? 0 : 1);
}

void LoginPanel::ResetPanel() {
  // Reset() would empty the inputs, and with them the name that SetSignUp() filled in for a player
  // who signs off.
  const bool isNameFixed = activePanel == signUpFBParent && fromLogoff;
  if (isNameFixed) {
    ClearAlerts();
  } else {
    activePanel->Reset();
  }
}

void LoginPanel::SetSignUp(bool fromLogout) {
  fromLogoff = fromLogout;
  SetCreditDisplay();
  SetForFacebookbind();
  const std::string& username = PlayerLogic::CurrentPlayer()->username;
  signInPlayerName->SetText(username);
  signUpFBPlayerInput->SetValue(username);
  signUpLogoutButton->gameObject->SetActive(fromLogout);
  warningLabel->gameObject->SetActive(fromLogout);
}
void LoginPanel::SetForFacebookbind() {
  signUpBindParent->SetActive(true);
  signUpNormalParent->SetActive(false);
}
void LoginPanel::SetCreditDisplay() {
  const auto& giveaway = MobileConfigRepository::Vars().bindCreditGiveAway;
  // Without a giveaway the amount is 0, which hides the label; from 1 on it shows.
  const std::int32_t amount = giveaway ? giveaway->amount : 0;
  signUpCreditsLabel->gameObject->SetActive(amount >= 1);
  signUpCreditsLabel->SetText(StringTable::GetFormattedString("SignUpCreditAmount", ToText(amount, "N0")));
}
void LoginPanel::SetWarningTitle(const std::string& message) {
  warningLabel->SetText(message);
  // Stays hidden unless the last SetSignUp() was called with true.
  warningLabel->gameObject->SetActive(fromLogoff);
}

void LoginPanel::SetDeviceId(const std::string& text) {
  for (Label* label : deviceIdLabels) label->SetText(text);
}
void LoginPanel::SetAccountName(const std::string& name) {
  for (Label* label : accountNames) label->SetText(name);
}
void LoginPanel::SetNextButtonToSuggestedColor() {
  guestNextButton->SetStateColor(Button::State::Normal, Theme::Now().FindColor("green").value_or(colors::White));
}
