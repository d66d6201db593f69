/*
 * Form with four inputs, each paired with a Message. The command reads the inputs, calls
 * CheckMissingInputs before its own validators, and passes the error of a failed request to
 * SetError. The messages that the command's validators write to are public, while the repeated
 * address stays private because it is compared inside the panel.
 */
#pragma once
#include <optional>

#include "account/desktop/PasswordFormPanel.h"
#include "account/signup/SignUpErrors.h"
#include "engine/ui/Label.h"

// The form for a new account. Below each field is an error message or a hint.
class SignUpDesktopPanel final : public PasswordFormPanel {
 public:
  // Error text of one field, shown in place of its hint. After Show, ShowText or Clear, either
  // section or guidance is active, not both.
  struct Message {
    Part<GameObject> section;
    Part<Label> label;
    // May be null, since the messages below declare it Optional.
    Part<GameObject> guidance;

    void Show(const std::string& key) const;  // string table key
    void ShowText(const std::string& text) const;
    void Clear() const;
  };

  Ref<ClickListener> CreateClicklistener() const;
  void ClearErrors() const;
  bool CheckMissingInputs() const;  // true when something is missing
  void SetError(const std::optional<SignUpError>& error) const;

  Part<TextInput> displayNameInput{this, "displayNameInput"};
  Part<TextInput> emailInput{this, "emailInput"};
  Message userNameError{{this, "userNameErrorSection"}, {this, "userNameError"}, {this, "userNameGuidance", Optional}};
  Message emailError{{this, "emailErrorSection"}, {this, "emailError"}, {this, "emailGuidance", Optional}};
  Message passwordError{{this, "passwordErrorSection"}, {this, "passwordError"}, {this, "passwordGuidance", Optional}};

 private:
  void Created() override;
  // Takes the input that changed, or null when the form is first set up.
  void CheckAllFieldsEntered(TextInput*);

  Part<TextInput> confirmEmailInput{this, "confirmEmailInput"};
  Message confirmEmailError{
      {this, "confirmEmailSection"}, {this, "confirmEmailError"}, {this, "confirmEmailGuidance", Optional}};
  Part<Button> createAccountButton{this, "createAccountButton"};
  Part<Button> fakeCreateAccountButton{this, "fakeCreateAccountButton"};  // shown until all fields are filled in
  Part<Button> signInButton{this, "signInButton"};
  Part<Button> randomNameButton{this, "randomNameButton"};
  Part<Label> legalMessage{this, "legalMessage"};
};

Ref<SignUpDesktopPanel> CreateSignUpDesktopPanel();
