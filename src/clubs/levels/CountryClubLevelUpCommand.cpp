#include "clubs/levels/CountryClubLevelUpCommand.h"

#include "clubs/CountryClubNewLevelMessage.h"
#include "clubs/levels/CC_LevelUpPanel.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "ui/OwnPanel.h"

Routine CountryClubLevelUpCommand::RunInternal() {
  auto& notices = ClientSession::Instance().newCountryClubLevelMessages;
  while (!notices.empty()) {
    const std::string messageId = notices.front().messageId;
    const auto levelUpPanel = OwnPanel(this, CreateCC_LevelUpPanel());
    levelUpPanel->Init(notices.front());
    const auto clicks = levelUpPanel->CreateClickListener();
    co_await clicks->NextOrBack();
    co_await levelUpPanel->ClosePanel();
    std::erase_if(notices, [&](const auto& one) { return one.messageId == messageId; });
    MarkMessageAsReadRequest::Send(MarkMessageAsReadRequest::MessageType::CountryClubNewLevel, messageId);
  }
}
