#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"
#include "social/chat/ChatMessage.h"

// The row of one player's message. Rows of blocked players are hidden.
class MultiplayerChatEntry final : public TemplateParts {
 public:
  static constexpr std::size_t longestText = 200;  // in characters; what goes beyond is cut

  void Init(ChatMessagePtr line);
  void UpdateVisuals(bool isPanelOpen);
  bool UpdateBlockedStatus();

  Part<Label> text{this, "text"};

 private:
  ChatMessagePtr messageReference;
  Part<Label> playerNameText{this, "playerNameText", Optional};
  Part<TextureWidget> playerImage{this, "playerImage", Optional};
};
