/*
 * Fills the two validation panels from a `TournamentValidationForm`. Each Init applies the shared
 * branding first and then its own texts. The code panel also ties its confirm button to the form's
 * pattern.
 */
#include "tournaments/entry/TournamentValidationPanels.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

PANEL(CreateTournamentValidationEnterCodePanel, TournamentValidationEnterCodePanel,
      "Tournaments2021/TournamentValidationEnterCodePanel", BaseWidth)
PANEL(CreateTournamentValidationConfirmationPanel, TournamentValidationConfirmationPanel,
      "Tournaments2021/TournamentValidationConfirmationPanel", BaseWidth)

void TournamentValidationBasePanel::ShowBranding(const TournamentValidationForm& form) {
  warningSection->SetActive(!form.warning.empty());
  warningText->SetText(form.warning);
  // Hidden until the image has loaded, and for good if the form names no logo.
  loadedLogo->gameObject->SetActive(false);
  if (form.logo.empty()) return;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl("assets/images/jex/tournaments/" + form.logo), loadedLogo,
                    ImageLoader::SetActive);
}

void TournamentValidationEnterCodePanel::Init(const TournamentValidationForm& form) {
  ShowBranding(form);
  titleText->SetText(form.title);
  titleText->gameObject->SetActive(!form.title.empty());
  inputField->limit = form.maxLength;
  inputField->allowed = form.isNumber ? TextInput::Allowed::Integer : TextInput::Allowed::Anything;
  // The pattern is copied into the handler, because `form` is a reference that need not outlive
  // this call.
  inputField->onChange.Add(
      this, [this, valid = form.valid](TextInput* input) { confirmButton->SetEnabled(valid.IsIn(input->Value())); });
  // The button stays disabled until the first change of the input, even if the pattern would
  // accept empty text.
  confirmButton->SetEnabled(false);
}

void TournamentValidationConfirmationPanel::Init(const TournamentValidationForm& form) {
  ShowBranding(form);
  // Needs `form.rules` to be set, since it is read here without a check.
  agreeRulesText->SetText(form.rules->text);
  agreeRulesSubText->SetText(form.rules->subText);
  agreeRulesSubText->gameObject->SetActive(!form.rules->subText.empty());
}
