#include "options/LowMemoryWarningPanel.h"

PANEL(CreateLowMemoryWarningPanel, LowMemoryWarningPanel, "LowMemoryPanel", FixedSize)
