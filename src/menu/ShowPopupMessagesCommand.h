#pragma once
#include "core/commands/TypedBaseCommand.h"

class ShotMessagePanel;

// Shows short messages one after the other, each for `timerOverride` seconds (-1: the panel's default).
class ShowPopupMessagesCommand final : public TypedBaseCommand<ShowPopupMessagesCommand> {
 public:
  static Ref<ShowPopupMessagesCommand> Create(BaseCommand* parent, const std::string& message,
                                              float timerOverride = -1);
  static Ref<ShowPopupMessagesCommand> Create(BaseCommand* parent, std::vector<std::string> messages,
                                              float timerOverride = -1);

 private:
  Routine RunInternal() override;

  std::vector<std::string> messages;
  float timerOverride = -1;
  Ref<ShotMessagePanel> panel;
};
