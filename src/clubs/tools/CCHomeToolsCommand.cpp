#include "clubs/tools/CCHomeToolsCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/CountryClubMemberData.h"
#include "clubs/tools/CCHomeToolsInputClubMessagePanel.h"
#include "clubs/tools/CCHomeToolsPanel.h"
#include "clubs/tools/ClubDialogs.h"
#include "clubs/tools/ClubMembership.h"
#include "clubs/tools/appearance/CountryClubAppearanceCommand.h"
#include "clubs/tools/ranks/CountryClubToolsCommand.h"
#include "clubs/tools/recruiting/CountryClubInvitePrefsCommand.h"
#include "clubs/tools/transfer/CountryClubTransferOwnershipCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCUpdateMessageRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

Routine CCHomeToolsCommand::RunInternal() {
  if (!co_await GetClubInfo()) co_return;
  co_await UpdateMembers();
  toolsPanel = OwnPanel(this, CreateCCHomeToolsPanel());
  ShowTools();
  const auto clicks = toolsPanel->CreateClickListener();
  while (result == Result::None) {
    co_await clicks;
    co_await HandleClick(clicks->Pop());
    clicks->PopAll();
  }
}

// ---- What the tools work with
RoutineOf<bool> CCHomeToolsCommand::GetClubInfo() {
  const auto loaded = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId);
  if (loaded) club = loaded;
  co_return loaded != nullptr;
}

Routine CCHomeToolsCommand::UpdateMembers() {
  members = (co_await ClubLoading::Members(Ref<BaseCommand>(this), csClubId)).value_or(members);
}

// Some tools can't do without. When they couldn't be loaded, the next try may find them.
RoutineOf<bool> CCHomeToolsCommand::HasMembers() {
  if (!members.empty()) co_return true;
  co_await ClubDialogs::ShowGenericError(Ref<BaseCommand>(this));
  co_await UpdateMembers();
  co_return false;
}

void CCHomeToolsCommand::ShowTools() {
  toolsPanel->SetPanelElements(club->ownerName == PlayerLogic::CurrentPlayer()->username);
}

// ---- The tools
Routine CCHomeToolsCommand::HandleClick(Ref<GameObject> clicked) {
  const Button* button = clicked->Find<Button>();
  const Ref<BaseCommand> tab(this);
  if (button == toolsPanel->inviteFriendsButton) co_await InviteFriends();
  if (button == toolsPanel->transferOwnershipButton) co_await TransferOwnership();
  if (button == toolsPanel->recruitingPrefsButton) co_await Call(CountryClubInvitePrefsCommand::Create(this));
  if (button == toolsPanel->ranksButton) co_await DisplayRanksAndPermissions();
  if (button == toolsPanel->updateAppearanceButton) {
    co_await RunInPlaceOf(toolsPanel, menuPanel, CountryClubAppearanceCommand::Create(this, csClubId));
  }
  if (button == toolsPanel->clubMessageButton) co_await EditClubMessage();
  if (button == toolsPanel->leaveClubButton && co_await ClubMembership::Leave(tab)) result = Result::LeftClub;
  if (button == toolsPanel->closeClubButton && co_await ClubMembership::Close(tab, csClubId)) result = Result::LeftClub;
}

Routine CCHomeToolsCommand::InviteFriends() {
  menuPanel->Hide(true);
  toolsPanel->Hide(true);
  co_await ClubMembership::InviteFriends(Ref<BaseCommand>(this));
  menuPanel->Hide(false);
  toolsPanel->Hide(false);
  co_await UpdateMembers();
}

// The player keeps what the new title allows.
Routine CCHomeToolsCommand::TransferOwnership() {
  using Transfer = CountryClubTransferOwnershipCommand;
  if (!co_await HasMembers()) co_return;
  const auto transfer = co_await Call(Transfer::Create(this, members));
  if (transfer->result != Transfer::Result::Transferred) co_return;
  co_await ClubLoading::Permissions(Ref<BaseCommand>(this));
  co_await GetClubInfo();
  co_await UpdateMembers();
  ShowTools();
}

Routine CCHomeToolsCommand::DisplayRanksAndPermissions() {
  if (!co_await HasMembers()) co_return;
  co_await Call(CountryClubToolsCommand::Create(this, club, members));
  co_await UpdateMembers();
}

// What was written stays until the server has it.
Routine CCHomeToolsCommand::EditClubMessage() {
  const auto editor = OwnPanel(this, CreateCCHomeToolsInputClubMessagePanel());
  editor->Init(club->message);
  const auto clicks = editor->CreateClickListener();
  for (bool isSaved = false; !isSaved;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked != editor->saveButton->gameObject) break;
    isSaved = co_await Send(this, New<CCUpdateMessageRequest>(csClubId, editor->messageInput->Value()),
                            StringTable::GetString("webrequest.invitePrefs"));
    if (isSaved) co_await GetClubInfo();
  }
  editor->Destroy();
}
