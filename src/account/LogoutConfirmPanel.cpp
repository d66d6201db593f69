/*
 * Defines the creator of the logout confirmation panel, with fixed size.
 */
#include "account/LogoutConfirmPanel.h"

PANEL(CreateLogoutConfirmPanel, LogoutConfirmPanel, "LogoutConfirmPanel", FixedSize)
