/*
 * Declares a panel whose only own part is the chat's lines.
 */
#pragma once
#include "clubs/chat/ClubChatLines.h"
#include "ui/BasePanel.h"

class CCHomeChatPanel final : public BasePanel {
 public:
  Part<ClubChatLines> lines{this, "lines"};
};

Ref<CCHomeChatPanel> CreateCCHomeChatPanel();
