/*
 * Shows a list of messages in a single panel, which is destroyed after the last one. A lone
 * message becomes a list of one, so both ways of creating the command share the same path.
 */
#include "menu/ShowPopupMessagesCommand.h"

#include "play/shot/messages/ShotMessagePanel.h"
#include "ui/OwnPanel.h"

Ref<ShowPopupMessagesCommand> ShowPopupMessagesCommand::Create(BaseCommand* parent, const std::string& message,
                                                               float timerOverride) {
  return Create(parent, std::vector{message}, timerOverride);
}
Ref<ShowPopupMessagesCommand> ShowPopupMessagesCommand::Create(BaseCommand* parent, std::vector<std::string> messages,
                                                               float timerOverride) {
  auto command = TypedBaseCommand::Create(parent);
  command->messages = std::move(messages);
  command->timerOverride = timerOverride;
  return command;
}

Routine ShowPopupMessagesCommand::RunInternal() {
  panel = OwnPanel(this, CreateShotMessagePanel());
  // Each message is awaited before the next begins; an empty list shows nothing.
  for (const std::string& message : messages) co_await panel->ShowNormalMessage(message, timerOverride);
  panel->Destroy();
}
