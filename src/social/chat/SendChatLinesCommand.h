#pragma once
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

// Takes the player's lines to the others, one after the other, whatever becomes of the panel in which they were typed.
// Each appears with its reply, as the server filtered it. After a failure the player has the text back.
class SendChatLinesCommand final : public TypedBaseCommand<SendChatLinesCommand> {
 public:
  static void Send(const std::string& line);
  static void CallOff();  // for who has left the room

 private:
  Routine RunInternal() override;

  std::vector<std::string> lines;
};
