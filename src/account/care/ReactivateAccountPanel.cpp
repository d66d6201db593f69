#include "account/care/ReactivateAccountPanel.h"

PANEL(CreateReactivateAccountPanel, ReactivateAccountPanel, "ReactivateAccountPanel", BaseWidth)
