#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "venue/room/VelMoraMessagePanel.h"

// Owns the room's banner, which shows one message after the other. Lives as long as the room.
class VelMoraMessageCommand final : public TypedBaseCommand<VelMoraMessageCommand> {
 public:
  MessageState CurrentState() const { return currentMessage; }
  void AddMessage(MessageState message);
  void ExitAllStates();

  void UpdateTimer(int seconds) { messagePanel->UpdateTimeLabel(seconds); }
  void PlayerJoinedRoom(const Player& player) { messagePanel->PlayerJoinedRoom(player); }
  void PlayerDidNotJoin(const std::string& username) { messagePanel->PlayerDidNotJoin(username); }
  void ClearPlayerNames() { messagePanel->ClearNameEntries(); }

 private:
  void OnRun() override;
  void OnSuspend() override { messagePanel->Hide(true); }
  void OnResume() override { messagePanel->Hide(currentMessage == MessageState::None); }
  void DisplayNextMessage();
  void OnMessageLeft();

  Ref<VelMoraMessagePanel> messagePanel;
  MessageState currentMessage = MessageState::None;
  MessageState nextMessage = MessageState::None;  // shown once the current message has left
  bool hidePanel = false;
};
