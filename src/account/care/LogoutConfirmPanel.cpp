#include "account/care/LogoutConfirmPanel.h"

PANEL(CreateLogoutConfirmPanel, LogoutConfirmPanel, "LogoutConfirmPanel", FixedSize)
