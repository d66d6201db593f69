/*
 * Shows the lobby's chat in the form for desktop or mobile, and opens and closes its section.
 * Opening marks the lines as read and puts the focus into the input. A panel without a section
 * counts as open and ignores toggling.
 */
#include "social/chat/ChatPanel.h"

#include "ui/ClickListener.h"
#include "ui/device/DeviceLogic.h"

PANEL(CreateChatPanel, ChatPanel, "GameModes/GameModeChatPanel", BaseWidth)
PANEL(CreateMobileChatPanel, ChatPanel, "GameModesMobile/GameModeMobileChatPanel", BaseWidth)

Ref<ChatPanel> ChatPanel::Create() {
  return DeviceLogic::IsDesktopBuild() ? CreateChatPanel() : CreateMobileChatPanel();
}

void ChatPanel::Created() {
  BaseChatPanel::Created();
  // Flips the state set in the template: a section that is active there starts closed.
  TogglePanel();
  chatInput->onChange.Add(this, &ChatPanel::OnInputChange);
}

Ref<ClickListener> ChatPanel::CreateClicklistener() const {
  return ListenTo(toggleChatButton, blockChatButton, sendChatMessageButton, chatVisibilityButton);
}

void ChatPanel::Update() {
  BaseChatPanel::Update();
  chatArea->SetHeight(std::min(HeightOfRows(), *mostHeight));
}

void ChatPanel::TogglePanel() {
  if (!chatSection) return;
  chatSection->SetActive(!chatSection->IsActive());
  if (IsOpen()) MarkAsRead();
  if (IsOpen()) BeginTyping(chatSection);
  ShowNewest();
}

// The button lights up when there is something to send.
void ChatPanel::OnInputChange(TextInput* input) {
  using enum Button::State;
  // Just the colour changes; the button still takes clicks when the input is empty.
  sendChatMessageButton->SetStateColor(Normal,
                                       sendChatMessageButton->StateColor(input->Value().empty() ? Disabled : Hover));
}
