#include "data/update/UpdatePanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateUpdatePanel, UpdatePanel, "UpdatePanel", FixedSize)

void UpdatePanel::Init(bool isHardUpdate) {
  hardParent->SetActive(isHardUpdate);
  softParent->SetActive(!isHardUpdate);
  restartMessage->SetText(StringTable::GetExpandedString("UpdatePanel.message2"));
}
Ref<ClickListener> UpdatePanel::CreateClickListener() const {
  return ListenTo(hardUpdateNowButton, softUpdateNowButton, softUpdateLaterButton);
}
