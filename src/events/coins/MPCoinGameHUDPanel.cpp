#include "events/coins/MPCoinGameHUDPanel.h"

PANEL(CreateMPCoinGameHUDPanel, MPCoinGameHUDPanel, "MPHUDPanel", BaseWidth)
