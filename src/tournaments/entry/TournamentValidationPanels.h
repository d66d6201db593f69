/*
 * Declares the panels for entering a validation code and for agreeing to the rules, on a base with
 * the buttons and branding they share. The owner creates a panel, calls Init with the form, and
 * then waits on the click listener.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "tournaments/entry/TournamentValidationForm.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Base of both validation panels: the sponsor's logo, a warning, and the buttons.
class TournamentValidationBasePanel : public BasePanel {
 public:
  Part<Button> backButton{this, "backButton"};
  Part<Button> confirmButton{this, "confirmButton"};
  Part<Button> privacyButton{this, "privacyButton"};

 protected:
  // Both Init methods call this; the parts it fills are private to the base.
  void ShowBranding(const TournamentValidationForm& form);

 private:
  Part<TextureWidget> loadedLogo{this, "loadedLogo"};
  Part<GameObject> warningSection{this, "warningSection"};
  Part<Label> warningText{this, "warningText"};
};

class TournamentValidationEnterCodePanel final : public TournamentValidationBasePanel {
 public:
  void Init(const TournamentValidationForm& form);
  // Returns a reference, so copy the text if it is needed after the panel is gone.
  const std::string& InputFieldText() const { return inputField->Value(); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(backButton, confirmButton, privacyButton); }

 private:
  Part<Label> titleText{this, "titleText"};
  Part<TextInput> inputField{this, "inputField"};
};

class TournamentValidationConfirmationPanel final : public TournamentValidationBasePanel {
 public:
  // Call it only with a form whose `rules` are set.
  void Init(const TournamentValidationForm& form);
  Ref<ClickListener> CreateClickListener() const {
    return ListenTo(backButton, confirmButton, privacyButton, rulesButton);
  }

  // Public, like the buttons of the base, so that the owner can compare it with what was clicked.
  Part<Button> rulesButton{this, "rulesButton"};

 private:
  Part<Label> agreeRulesText{this, "agreeRulesText"};
  Part<Label> agreeRulesSubText{this, "agreeRulesSubText"};
};

Ref<TournamentValidationEnterCodePanel> CreateTournamentValidationEnterCodePanel();
Ref<TournamentValidationConfirmationPanel> CreateTournamentValidationConfirmationPanel();
