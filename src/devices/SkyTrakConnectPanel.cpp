#include "devices/SkyTrakConnectPanel.h"

#include "ui/PanelFactory.h"

PANEL(CreateSkyTrakConnectPanel, SkyTrakConnectPanel, "SkyTrakConnectPanel", BaseWidth)
