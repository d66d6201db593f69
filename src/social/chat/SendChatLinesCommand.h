#pragma once
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

// Sends the player's chat lines one by one, even if the panel is closed. Each line appears as filtered by the server;
// after a failure the text returns to the input field.
class SendChatLinesCommand final : public TypedBaseCommand<SendChatLinesCommand> {
 public:
  static void Send(const std::string& line);
  static void CancelSending();  // call when the player leaves the room

 private:
  Routine RunInternal() override;

  std::vector<std::string> lines;
};
