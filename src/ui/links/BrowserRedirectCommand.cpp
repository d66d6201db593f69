#include "ui/links/BrowserRedirectCommand.h"

#include "ui/links/PurchaseRedirectDesktopPanel.h"

Ref<BrowserRedirectCommand> BrowserRedirectCommand::Create(BaseCommand* parent, const std::string& reasonMessage) {
  auto command = TypedBaseCommand::Create(parent);
  command->reasonMessage = reasonMessage;
  return command;
}

void BrowserRedirectCommand::OnRun() { StartRoutine(Listen()); }
Routine BrowserRedirectCommand::Listen() {
  const auto panel = Own(CreatePurchaseRedirectDesktopPanel());
  panel->Init(reasonMessage);
  const auto clicks = panel->CreateClicklistener();
  const auto clicked = co_await clicks->NextOrBack();
  if (panel->IsOkButton(clicked)) result = CommandResult::Redirect;
  co_await panel->FadeOut();
  Exit();
}
