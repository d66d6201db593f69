#pragma once
#include "core/commands/TypedBaseCommand.h"

// Says why a page is about to open in the browser. The caller opens it, if the player goes on.
class BrowserRedirectCommand final : public TypedBaseCommand<BrowserRedirectCommand> {
 public:
  static Ref<BrowserRedirectCommand> Create(BaseCommand* parent, const std::string& reasonMessage);

  enum class CommandResult { Back, Redirect };
  CommandResult result = CommandResult::Back;

 private:
  void OnRun() override;  // listens while it is suspended, too
  Routine Listen();

  std::string reasonMessage;
};
