/*
 * Declares a panel whose close button ends the wait of InlineWebViewCommand.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class InlineWebViewPanel final : public BasePanel {
 public:
  Part<Button> buttonClose{this, "buttonClose"};
};

Ref<InlineWebViewPanel> CreateInlineWebViewPanel();
