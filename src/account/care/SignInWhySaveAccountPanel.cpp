/*
 * Binds the explaining panel to its template and its factory function.
 */
#include "account/care/SignInWhySaveAccountPanel.h"

PANEL(CreateSignInWhySaveAccountPanel, SignInWhySaveAccountPanel, "SignInWhySaveAccountPanel", BaseWidth)
