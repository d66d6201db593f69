#pragma once
#include "core/commands/TypedBaseCommand.h"

// Explains why a page is about to open in the browser. The caller opens the page if the result is `Redirect`.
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
