/*
 * Shows the session's level notices one after another until the shared list is empty, removing
 * each and marking it as read once the player has closed it.
 */
#include "clubs/CountryClubLevelUpCommand.h"

#include "clubs/CountryClubNewLevelMessage.h"
#include "core/strings/StringTable.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

Routine CountryClubLevelUpCommand::RunInternal() {
  auto& notices = ClientSession::Instance().newCountryClubLevelMessages;
  while (!notices.empty()) {
    // Copied, because the list may change while the panel waits and a reference into it could
    // dangle.
    const std::string messageId = notices.front().messageId;
    levelUpPanel = OwnPanel(this, CreateGenericBadgedModalPanel());
    levelUpPanel->Init(StringTable::GetString("LevelUpLevel") + ToText(notices.front().level),
                       PlayerLogic::CurrentPlayer()->countryClub, levelUpPanel->ccBadge);
    const auto clicks = levelUpPanel->CreateClickListener();
    co_await clicks->NextOrBack();
    levelUpPanel->Destroy();
    // Erases by id, since the notice may no longer be in front. Without this the loop would show
    // it again.
    std::erase_if(notices, [&](const auto& one) { return one.messageId == messageId; });
    MarkMessageAsReadRequest::Send(MarkMessageAsReadRequest::MessageType::CountryClubNewLevel, messageId);
  }
}
