#include "social/sharing/TwitterMessagePanel.h"

PANEL(CreateTwitterMessagePanel, TwitterMessagePanel, "PNC_DialogPanel", FixedSize)
