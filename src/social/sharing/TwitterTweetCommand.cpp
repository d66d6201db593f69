#include "social/sharing/TwitterTweetCommand.h"

#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/web/WebForm.h"
#include "services/adverts/AdLogic.h"
#include "social/sharing/TwitterMessagePanel.h"
#include "ui/ClickListener.h"
#include "ui/links/InlineWebViewCommand.h"

Routine TwitterTweetCommand::RunInternal() {
  const auto panel = Own(CreateTwitterMessagePanel());
  panel->messageLabel->SetText(AdLogic::GetTwitterPanelMessage());
  const auto clicks = ListenTo(panel->continueGameButton, panel->twitterButton);
  if (co_await clicks->NextOrBack() != panel->twitterButton->gameObject) co_return;
  panel->Hide(true);
  co_await Call(SendTweetCommand::Create(this, AdLogic::GetTwitterTweetMessage()));
}

Ref<SendTweetCommand> SendTweetCommand::Create(BaseCommand* parent, std::string message) {
  const auto command = TypedBaseCommand::Create(parent);
  command->message = std::move(message);
  return command;
}

Routine SendTweetCommand::RunInternal() {
  const std::string url = EnvironmentConfig::Instance().userInteraction.socialPost +
                          Format("/intent/tweet?text={0}&lang={1}", {EscapeUrl(message), StringTable::LanguageCode()});
  co_await Call(InlineWebViewCommand::Create(this, url, InlineWebViewCommand::DisplayMode::FullScreen));
}
