#include "clubs/CountryClubLevelUpCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "state/player/PlayerLogic.h"

Routine CountryClubLevelUpCommand::RunInternal() {
  auto& notices = ClientSession::Instance().newCountryClubLevelMessages;
  while (!notices.empty()) {
    const std::string messageId = notices.front().messageId;
    levelUpPanel = Own(CreateGenericBadgedModalPanel());
    levelUpPanel->Init(StringTable::GetString("LevelUpLevel") + ToText(notices.front().level),
                       PlayerLogic::CurrentPlayer()->countryClub, levelUpPanel->ccBadge);
    const auto clicks = levelUpPanel->CreateClickListener();
    clicks->EnableDeviceKeys();
    co_await clicks;
    clicks->DisableDeviceKeys();
    levelUpPanel->Destroy();
    std::erase_if(notices, [&](const auto& one) { return one.messageId == messageId; });
    MarkMessageAsReadRequest::Send(MarkMessageAsReadRequest::MessageType::CountryClubNewLevel, messageId);
  }
}
void CountryClubLevelUpCommand::OnSuspend() {
  if (levelUpPanel) levelUpPanel->Hide(true);
}
void CountryClubLevelUpCommand::OnResume() {
  if (levelUpPanel) levelUpPanel->Hide(false);
}
