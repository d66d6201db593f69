#include "ui/dialogs/ConfirmPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"

PANEL(CreateConfirmPanel, ConfirmPanel, "ConfirmPanel", FixedSize)
PANEL(CreateSkyTrakConfirmPanel, ConfirmPanel, "SkyTrakConfirmPanel", FixedSize)
PANEL(CreateCoinGameConfirmPanel, ConfirmPanel, "ForfeitMatchPanel", FixedSize)
PANEL(CreateAllInConfirmPanel, ConfirmPanel, "AllInConfirmPanel", FixedSize)
PANEL(CreateCCConfirmPanel, ConfirmPanel, "CCConfirmPanel", FixedSize)
PANEL(CreateCC2ButtonConfirmPanel, ConfirmPanel, "CC2ButtonConfirmPanel", FixedSize)
PANEL(CreateChatBlockConfirmPanel, ConfirmPanel, "ChatBlockConfirmPanel", FixedSize)
PANEL(CreateBlockedInfoPanel, ConfirmPanel, "BlockedPlayersInfoPanel", BaseWidth)
PANEL(CreateCCAutoJoinDenyInvitationConfirmation, ConfirmPanel, "CountryClubs/CCAutoJoinModalCancelConfirmationPanel",
      FixedSize)
PANEL(CreateCCBuyPassesConfirmationPanel, ConfirmPanel, "CountryClubs/CCGenericModalPanelSuperPassesSuccessfulVariant",
      BaseWidth)
PANEL(CreateCCJoinConfirmation, ConfirmPanel, "CountryClubs/CCAutoJoinModalJoinConfirmationPanel", FixedSize)
PANEL(CreateCCJoinMessage, ConfirmPanel, "CountryClubs/CCAutoJoinModalWelcomePanel", FixedSize)
PANEL(CreateCCMembershipRequestedPanel, ConfirmPanel, "CountryClubs/CCAutoJoinModalMembershipRequestedPanel", FixedSize)
PANEL(CreateCCMessageModalPanel, ConfirmPanel, "CountryClubs/CCAutoJoinModalClubMessagePanel", FixedSize)
PANEL(CreateCCNewClubCreatedWelcomeMessage, ConfirmPanel, "CountryClubs/CCGenericModalPanelCreateNewClubVariant",
      FixedSize)
PANEL(CreateCCSuperPassesPanel, ConfirmPanel, "CountryClubs/CCGenericModalPaneSuperPassesVariant", BaseWidth)
PANEL(CreateCCWarningPanel, ConfirmPanel, "CountryClubs/CCAutoJoinModalClubWarningsPanel", FixedSize)
PANEL(CreateCodeErrorPanel, ConfirmPanel, "InboxAndBonus/CodeErrorPanel", FixedSize)
PANEL(CreateCountryClubCourseHoleInfoPanel, ConfirmPanel, "CountryClubs/CCCustomCourseCreationStartPanel", FixedSize)
PANEL(CreateCountryClubCustomCourseConfirmExitPanel, ConfirmPanel, "CountryClubs/CCCustomCourseConfirmExitPanel",
      FixedSize)
PANEL(CreateCountryClubSkipConfirmationPanel, ConfirmPanel, "CountryClubs/CCCreateNewClubSkipConfirmationPanel",
      FixedSize)
PANEL(CreateGameModeLoadingPanel, ConfirmPanel, "GameModes/GameModeSearchPanel", BaseWidth)
PANEL(CreateTrainingConfirmExitPanel, ConfirmPanel, "TrainingConfirmExitPanel", BaseWidth)

static void SetText(const Ref<Label>& label, const std::string& text) {
  if (label) label->SetText(text);
}
static void SetButton(const Ref<Button>& button, const Ref<Label>& label, const std::string& text) {
  if (button) button->gameObject->SetActive(!text.empty());
  if (!text.empty()) SetText(label, text);
}

void ConfirmPanel::SetLabels(const std::string& header, const std::string& body, const std::string& cancel,
                             const std::string& confirm) {
  SetHeaderLabel(header);
  SetMessageLabel(body);
  SetCancelLabel(cancel);
  SetConfirmLabel(confirm);
  if (cancelButton) cancelButton->takesReturn = confirm.empty();  // there is nothing else to press
}
void ConfirmPanel::SetHeaderLabel(const std::string& text) {
  SetText(headerLabel, text);
  if (headerLabel) headerLabel->gameObject->SetActive(!text.empty());  // otherwise it would take up space
}
void ConfirmPanel::SetMessageLabel(const std::string& text) { SetText(messageLabel, text); }
void ConfirmPanel::SetCancelLabel(const std::string& text) { SetButton(cancelButton, cancelLabel, text); }
void ConfirmPanel::SetConfirmLabel(const std::string& text) { SetButton(confirmButton, confirmLabel, text); }
void ConfirmPanel::SetLabelsAndHideButtons(const std::string& header, const std::string& body) {
  SetLabels(header, body, {}, {});
}
void ConfirmPanel::SetOtherLabels(int index, const std::string& text) {
  if (index < 0 || index >= int(otherLabels.size())) {
    DebugUtils::LogError("Unable to assign label for text :" + text);
    return;
  }
  SetText(otherLabels[std::size_t(index)], text);
}
void ConfirmPanel::SetExitLabels() {
  SetLabels(StringTable::GetString("ExitAppTitle"), StringTable::GetString("ExitAppMessage"),
            StringTable::GetString("cancelTxt"), StringTable::GetString("ExitAppConfirm"));
}

Ref<ClickListener> ConfirmPanel::CreateClickListener() const {
  return ListenTo(cancelButton, confirmButton, closeButton);
}
static bool IsOf(const Ref<Button>& button, const GameObject* clicked) {
  return button && button->gameObject == clicked;
}
bool ConfirmPanel::IsConfirmButton(const GameObject* clicked) const { return IsOf(confirmButton, clicked); }

Routine ConfirmPanel::RunConfirmPanel(Ref<ConfirmPanel> panel) {
  const auto clicks = panel->CreateClickListener();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  if (IsOf(panel->cancelButton, clicked)) panel->result = ConfirmPanelResult::Cancel;
  if (IsOf(panel->confirmButton, clicked)) panel->result = ConfirmPanelResult::Confirm;
  if (IsOf(panel->closeButton, clicked)) panel->result = ConfirmPanelResult::Close;
  panel->Destroy();
}
