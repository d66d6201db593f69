/*
 * Defines the factory CreateEntrancePanel() for the panel named "EntrancePanel".
 */
#include "account/signin/EntrancePanel.h"

PANEL(CreateEntrancePanel, EntrancePanel, "EntrancePanel", BaseWidth)
