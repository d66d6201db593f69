/*
 * Loads the club's recruiting settings, lets the player edit them in a panel and sends them back.
 * The panel opens only after the load succeeds, since Init needs the response.
 */
#include "clubs/tools/recruiting/CountryClubInvitePrefsCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/tools/recruiting/CC_InvitePrefsPanel.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCUpdateRecruitingRequest.h"
#include "net/api/clubs/GetCountryClubLookingForMembersRequest.h"
#include "net/transport/Send.h"
#include "ui/OwnPanel.h"

Routine CountryClubInvitePrefsCommand::RunInternal() {
  const std::string progress = StringTable::GetString("webrequest.invitePrefs");
  const auto settings = New<GetCountryClubLookingForMembersRequest>(CCLogic::GetClubId());
  if (!co_await Send(this, settings, progress)) co_return;
  const auto panel = OwnPanel(this, CreateCC_InvitePrefsPanel());
  panel->Init(settings->response->lookingForMembers, settings->response->recruitmentMessage);

  const auto clicks = panel->CreateClickListener();
  for (bool isSaved = false; !isSaved;) {  // The panel stays open until the changes are saved.
    const auto clicked = co_await clicks->NextOrBack();
    // The close button and the back key both end up here and drop the changes.
    if (clicked != panel->saveButton->gameObject) co_return;
    // A failed request gives false, so the loop waits again with the player's entries still in the
    // panel.
    isSaved = co_await Send(
        this, New<CCUpdateRecruitingRequest>(CCLogic::GetClubId(), panel->GetInvitePref(), panel->Message()), progress);
  }
}
