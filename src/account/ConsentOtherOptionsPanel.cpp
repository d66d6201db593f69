/*
 * Uses the PANEL macro to tie the consent panel to its creator.
 */
#include "account/ConsentOtherOptionsPanel.h"

PANEL(CreatePlayerConsentOtherOptionsPanel, ConsentOtherOptionsPanel, "PlayerConsentOtherOptionsPanel", BaseWidth)
