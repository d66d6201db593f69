#include "account/care/LogoutConfirmPanel.h"

#include "ui/device/DeviceLogic.h"

PANEL(CreateLogoutConfirmPanel, LogoutConfirmPanel, "LogoutConfirmPanel", FixedSize)

void LogoutConfirmPanel::Created() { messagesRow->SetActive(DeviceLogic::IsMobileBuild()); }
