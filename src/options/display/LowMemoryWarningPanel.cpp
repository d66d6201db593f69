#include "options/display/LowMemoryWarningPanel.h"

PANEL(CreateLowMemoryWarningPanel, LowMemoryWarningPanel, "LowMemoryPanel", FixedSize)
