/*
 * Feeds the banner one message at a time: AddMessage stores the next one and makes the current one
 * leave, and OnMessageLeft then shows it. A newer message replaces one that is still waiting.
 */
#include "venue/room/VelMoraMessageCommand.h"

void VelMoraMessageCommand::OnRun() {
  messagePanel = Own(CreateVelmoraMessagePanel());
  messagePanel->MessageTweenComplete.Add(this, &VelMoraMessageCommand::OnMessageLeft);
  messagePanel->Hide(true);
}

void VelMoraMessageCommand::AddMessage(MessageState message) {
  if (message == currentMessage) return;
  nextMessage = message;
  hidePanel = false;
  if (!IsSuspended()) messagePanel->Hide(false);
  if (currentMessage != MessageState::None) {
    messagePanel->ExitCurrentState();
  } else if (!messagePanel->tweenIsActive) {
    // While a tween still runs, nothing is shown here: OnMessageLeft does it when the tween ends.
    DisplayNextMessage();
  }
}

void VelMoraMessageCommand::DisplayNextMessage() {
  currentMessage = std::exchange(nextMessage, MessageState::None);
  messagePanel->Show(currentMessage);
  if (!IsSuspended()) messagePanel->Hide(false);
  messagePanel->DisplayMessage();
}

void VelMoraMessageCommand::OnMessageLeft() {
  if (nextMessage != MessageState::None) return DisplayNextMessage();
  if (std::exchange(hidePanel, false)) messagePanel->Hide(true);
}

void VelMoraMessageCommand::ExitAllStates() {
  hidePanel = true;
  currentMessage = nextMessage = MessageState::None;
  messagePanel->ExitCurrentState();
}
