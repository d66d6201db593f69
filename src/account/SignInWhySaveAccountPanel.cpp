/*
 * Defines the creator of the panel on saving accounts, with base width.
 */
#include "account/SignInWhySaveAccountPanel.h"

PANEL(CreateSignInWhySaveAccountPanel, SignInWhySaveAccountPanel, "SignInWhySaveAccountPanel", BaseWidth)
