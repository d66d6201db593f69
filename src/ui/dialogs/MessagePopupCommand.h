#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "ui/dialogs/MessagePopupPanel.h"

// Shows a popup whose buttons call functions:
//   co_await Call(MessagePopupCommand::Create(this, OneButtonPopup(title, text, {ok, [] { return false; }})));
class MessagePopupCommand final : public TypedBaseCommand<MessagePopupCommand> {
 public:
  static Ref<MessagePopupCommand> Create(BaseCommand* parent, MessagePopupFunction function);

  int depthOffset = 0;  // lifts it above other panels

 private:
  Routine RunInternal() override;

  MessagePopupFunction function;
};
