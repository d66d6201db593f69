#include "clubs/tools/CCHomeToolsCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/tools/CCHomeToolsInputClubMessagePanel.h"
#include "clubs/tools/CCHomeToolsPanel.h"
#include "clubs/tools/ClubMembership.h"
#include "clubs/tools/ClubRoster.h"
#include "clubs/tools/appearance/CountryClubAppearanceCommand.h"
#include "clubs/tools/recruiting/CountryClubInvitePrefsCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCUpdateMessageRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "state/player/PlayerLogic.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Routine CCHomeToolsCommand::RunInternal() {
  if (!co_await GetClubInfo()) co_return;
  roster = ClubRoster::On(*this);
  co_await roster->Reload(csClubId);
  toolsPanel = OwnPanel(this, CreateCCHomeToolsPanel());
  ShowTools();
  const auto clicks = toolsPanel->CreateClickListener();
  while (result == Result::None) {
    co_await clicks;
    co_await HandleClick(clicks->Pop());
    clicks->PopAll();
  }
}

// ---- Club data
RoutineOf<bool> CCHomeToolsCommand::GetClubInfo() {
  const auto loaded = co_await ClubLoading::ClubWithRights(Ref<BaseCommand>(this), csClubId);
  if (loaded) club = loaded;
  co_return loaded != nullptr;
}

void CCHomeToolsCommand::ShowTools() {
  toolsPanel->SetPanelElements(club->ownerName == PlayerLogic::CurrentPlayer()->username);
}

// ---- The tools
Routine CCHomeToolsCommand::HandleClick(Ref<GameObject> clicked) {
  const Button* button = clicked->Find<Button>();
  const Ref<BaseCommand> tab(this);
  if (button == toolsPanel->inviteFriendsButton) co_await InviteFriends();
  if (button == toolsPanel->transferOwnershipButton && co_await roster->TransferOwnership(csClubId)) {
    if (!co_await GetClubInfo()) co_return this->Exit();  // otherwise the owner's tools would stay visible
    co_await roster->Reload(csClubId);
    ShowTools();
  }
  if (button == toolsPanel->recruitingPrefsButton) co_await Call(CountryClubInvitePrefsCommand::Create(this));
  if (button == toolsPanel->ranksButton) co_await roster->ShowRanks(club);
  if (button == toolsPanel->updateAppearanceButton) {
    co_await RunInPlaceOf(toolsPanel, menuPanel, CountryClubAppearanceCommand::Create(this, csClubId));
  }
  if (button == toolsPanel->clubMessageButton) co_await EditClubMessage();
  if (button == toolsPanel->leaveClubButton && co_await ClubMembership::Leave(tab)) result = Result::LeftClub;
  if (button == toolsPanel->closeClubButton && co_await ClubMembership::Close(tab, csClubId)) result = Result::LeftClub;
}

Routine CCHomeToolsCommand::InviteFriends() {
  {
    const Covered below{menuPanel, toolsPanel};
    co_await ClubMembership::InviteFriends(Ref<BaseCommand>(this));
  }
  co_await roster->Reload(csClubId);
}

// The editor keeps the text until it is saved.
Routine CCHomeToolsCommand::EditClubMessage() {
  const auto editor = OwnPanel(this, CreateCCHomeToolsInputClubMessagePanel());
  editor->Init(club->message);
  const auto clicks = editor->CreateClickListener();
  for (bool isSaved = false; !isSaved;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked != editor->saveButton->gameObject) break;
    const auto request = New<CCUpdateMessageRequest>(csClubId, editor->messageInput->Value());
    isSaved = co_await Send(this, request, StringTable::GetString("webrequest.invitePrefs"));
    if (isSaved || IsRefused(*request)) co_await GetClubInfo();
    if (!CCLogic::CanUpdateMessage()) break;
  }
  editor->Destroy();
  ShowTools();
}
