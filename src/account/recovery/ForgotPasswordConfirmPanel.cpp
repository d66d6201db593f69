#include "account/recovery/ForgotPasswordConfirmPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateForgotPasswordConfirmPanel, ForgotPasswordConfirmPanel, "ForgotPasswordConfirmPanel", BaseWidth)

void ForgotPasswordConfirmPanel::Init(const std::string& address, bool success) {
  const std::string popup = success ? "ForgotPasswordPopup" : "ForgotPasswordFailedPopup";
  title->SetText(StringTable::GetString(popup + "Title"));
  description->SetText(StringTable::GetString(popup + "Desc"));
  email->SetText(address);
  arrow->SetActive(success);
  warning->SetActive(!success);
}
