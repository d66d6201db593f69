/*
 * Sets up the dialog either as a choice or as a notice, and tells its users which button was
 * clicked. Call one of the two Init methods first, then wait on the click listener and pass the
 * clicked object to IsAccept.
 */
#include "multiplayer/turn/DropGameRequestPanel.h"

#include "core/strings/StringTable.h"
#include "ui/ClickListener.h"

PANEL(CreateDropGameRequestPanel, DropGameRequestPanel, "Desktop/DropGameRequestPanel", BaseWidth)

void DropGameRequestPanel::InitWithChoice(const std::string& title, const std::string& description,
                                          const std::string& declineText, const std::string& acceptText) {
  SetLabels(title, description);
  declineButton->SetLabel(declineText);
  acceptButton->SetLabel(acceptText);
}

void DropGameRequestPanel::InitDecline(const std::string& title, const std::string& description) {
  SetLabels(title, description);
  // The listener still includes the hidden button, but only OK can be clicked, and IsAccept is
  // true for it.
  declineButton->gameObject->SetActive(false);
  acceptButton->SetLabel(StringTable::GetString("button.ok"));
}

void DropGameRequestPanel::SetLabels(const std::string& title, const std::string& description) {
  titleLabel->SetText(title);
  descriptionLabel->SetText(description);
}

Ref<ClickListener> DropGameRequestPanel::CreateClickListener() const {
  return ListenTo(Ref<Button>(declineButton->button), Ref<Button>(acceptButton->button));
}
// Any other object, null included, counts as not accepted.
bool DropGameRequestPanel::IsAccept(const GameObject* clicked) const { return clicked == acceptButton->gameObject; }
