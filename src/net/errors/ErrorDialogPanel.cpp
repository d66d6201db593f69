/*
 * Fills in the dialog's texts and switches between its one-button and two-button layouts by the
 * number of labels.
 */
#include "net/errors/ErrorDialogPanel.h"

PANEL(CreateErrorDialogPanel, ErrorDialogPanel, "ErrorDialogPanel", FixedSize)

static void SetButtonText(const Ref<Button>& button, const std::string& text) {
  if (Label* label = button->gameObject->FindInChildren<Label>(GameObject::Search::All)) label->SetText(text);
}

void ErrorDialogPanel::Init(const std::string& title, const std::string& message,
                            const std::vector<std::string>& buttonLabels) {
  titleMessageLabel->SetText(title);
  subMessageLabel->SetText(message);
  const bool isSingle = buttonLabels.size() == 1;
  oneButtonParent->SetActive(isSingle);
  twoButtonParent->SetActive(!isSingle);
  if (isSingle) SetButtonText(button1, buttonLabels[0]);
  // With no labels the two-button layout is active but its texts stay unchanged; labels after the
  // second are ignored.
  if (buttonLabels.size() > 1) {
    SetButtonText(button2_1, buttonLabels[0]);
    SetButtonText(button2_2, buttonLabels[1]);
  }
}
