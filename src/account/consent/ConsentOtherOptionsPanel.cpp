/*
 * Binds the second consent screen to its template and factory.
 */
#include "account/consent/ConsentOtherOptionsPanel.h"

PANEL(CreatePlayerConsentOtherOptionsPanel, ConsentOtherOptionsPanel, "PlayerConsentOtherOptionsPanel", BaseWidth)
