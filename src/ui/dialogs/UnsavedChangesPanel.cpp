#include "ui/dialogs/UnsavedChangesPanel.h"

PANEL(CreateUnsavedChangesPanel, UnsavedChangesPanel, "Options/UnsavedChangesPanel", BaseWidth)
