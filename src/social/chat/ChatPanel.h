#pragma once
#include "social/chat/BaseChatPanel.h"

// The chat of a lobby. A button shows and hides the section with the lines and the input.
class ChatPanel final : public BaseChatPanel {
 public:
  static Ref<ChatPanel> Create();  // the one for this kind of device

  Ref<ClickListener> CreateClicklistener() const override;
  void TogglePanel();
  bool IsOpen() const { return !chatSection || chatSection->IsActive(); }
  void RefreshTable() { ShowRows(true); }
  void BlockChat() { DisableButtons(); }

 private:
  void Created() override;
  void Update() override;
  bool AreLinesShown() const override { return IsOpen() && gameObject->IsActiveInTree(); }
  void OnInputChange(TextInput* input);

  Part<GameObject> chatSection{this, "chatSection", Optional};
  Part<Widget> chatArea{this, "chatArea"};
  Value<int> mostHeight{this, "mostHeight", 240};  // of the lines: the players' cards lie behind them
  Part<Button> chatVisibilityButton{this, "chatVisibilityButton", Optional};
};

Ref<ChatPanel> CreateChatPanel();
Ref<ChatPanel> CreateMobileChatPanel();
