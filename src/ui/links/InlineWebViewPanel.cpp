/*
 * Defines the function that creates the web dialog's panel.
 */
#include "ui/links/InlineWebViewPanel.h"

PANEL(CreateInlineWebViewPanel, InlineWebViewPanel, "InlineWebViewPanel", FixedSize)
