/*
 * Defines the creation function for a panel without behaviour of its own.
 */
#include "devices/SkyTrakConnectPanel.h"

PANEL(CreateSkyTrakConnectPanel, SkyTrakConnectPanel, "SkyTrakConnectPanel", BaseWidth)
