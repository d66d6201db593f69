/*
 * Defines the creator of the account reactivation panel, with base width.
 */
#include "account/ReactivateAccountPanel.h"

PANEL(CreateReactivateAccountPanel, ReactivateAccountPanel, "ReactivateAccountPanel", BaseWidth)
