#include "ui/dialogs/ProgressPopupPanel.h"

PANEL(CreateProgressPopupPanel, ProgressPopupPanel, "ProgressPopupPanel", FixedSize)

void ProgressPopupPanel::Init(bool showCancelButton) {
  buttonCancel->gameObject->SetActive(showCancelButton);
  buttonCancel->onClick.RemoveAll(this);
  buttonCancel->onClick.Add(this, [this](GameObject*) { onCancel.Raise(); });
}
