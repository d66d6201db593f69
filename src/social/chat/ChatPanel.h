#pragma once
#include "social/chat/BaseChatPanel.h"

// The chat of a lobby. Where room is short, its template has a section that a button shows and hides.
class ChatPanel final : public BaseChatPanel {
 public:
  static Ref<ChatPanel> Create();  // the one for this kind of device

  Ref<ClickListener> CreateClicklistener() const override;
  void TogglePanel();
  void RefreshTable() { ShowRows(true); }
  void BlockChat() { DisableButtons(); }

 private:
  void Created() override;
  bool AreLinesShown() const override { return !chatSection || chatSection->IsActive(); }
  void OnInputChange(TextInput* input);

  Part<GameObject> chatSection{this, "chatSection", Optional};
  Part<Button> chatVisibilityButton{this, "chatVisibilityButton", Optional};
};

Ref<ChatPanel> CreateChatPanel();
Ref<ChatPanel> CreateMobileChatPanel();
