/*
 * Uses the PANEL macro to tie the entrance panel to its creator.
 */
#include "account/EntrancePanel.h"

PANEL(CreateEntrancePanel, EntrancePanel, "EntrancePanel", BaseWidth)
