#include "account/care/DeleteAccountPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/touch/Collider.h"

using StringTable::GetExpandedString;

PANEL(CreateDeleteAccountPanel, DeleteAccountPanel, "DeleteAccountPanel", BaseWidth)

void DeleteAccountPanel::Created() {
  SetTexts(GetExpandedString("FriendsAreYouSure"), GetExpandedString("Account.BodyText.AreYouSure"));
  passwordVisibilityToggle->onChange.Add(this, &DeleteAccountPanel::OnPasswordToggleChange);
  passwordInput->onChange.Add(this, [this](TextInput* input) {  // the error was about the previous input
    if (!input->Value().empty()) passwordErrorSection->SetActive(false);
  });
}
void DeleteAccountPanel::OnPasswordToggleChange(Toggle* toggle) { passwordInput->SetMasked(!toggle->Value()); }
void DeleteAccountPanel::SetTexts(const std::string& header, const std::string& body) {
  headerLabel->SetText(header);
  bodyLabel->SetText(body);
}

void DeleteAccountPanel::ConfirmAccountDeletion(Proof proof) {
  const bool isPassword = proof == Proof::Password;
  if (isPassword) {
    SetTexts(GetExpandedString("Account.Header.InputAccount"), GetExpandedString("Account.BodyText.InputPassword"));
  } else {
    SetTexts(GetExpandedString("Account.Header.ConfirmToDelete"),
             StringTable::GetFormattedString("Account.BodyText.Confirmation",
                                             ToUpper(GetExpandedString("Generic.Confirm"))));
  }
  passwordInput->SetPassword(isPassword);
  if (!isPassword) passwordInput->limit = 0;  // the confirmation word may be longer
  passwordInput->SetPlaceholder(isPassword ? GetExpandedString("LoginPanel.input.password") : "");
  passwordVisibilityToggle->gameObject->SetActive(isPassword);
  passwordErrorSection->SetActive(false);
  passwordSection->SetActive(true);
  passwordInput->Select();
  deleteButton->gameObject->Find<Collider>()->BeginAnew();  // ignores a press that began before the button could delete
}

void DeleteAccountPanel::ShowError(const std::string& text) {
  passwordErrorSection->SetActive(true);
  passwordInput->SetValue("");
  passwordInput->Select();
  passwordInput->ShowError(true);
  passwordError->SetText(text);
}

void DeleteAccountPanel::ShowGoodBye() {
  SetTexts(GetExpandedString("Account.Header.Sorry"), GetExpandedString("Account.BodyText.Sorry"));
  passwordErrorSection->SetActive(false);
  passwordSection->SetActive(false);
  cancelButton->gameObject->SetActive(false);
  deleteButton->gameObject->SetActive(false);
  okayButton->gameObject->SetActive(true);
}
