/*
 * Runs the screen for pending club invitations and requests, for members and for players without a
 * club. RunInternal loads the lists, then waits for one click at a time and hands it to
 * ReactToClub or ReactToPlayer, depending on the row. All answers go through Answer, which drops
 * the invitation locally once the request has succeeded; the row is then removed, or the
 * membership reloaded. Reloads can run beside this loop, so the panel raises an event when its
 * rows change, which makes the loop build a new click listener.
 */
#include "clubs/joining/CountryClubManageRequestsCommand.h"

#include "clubs/CCInvitation.h"
#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/joining/Membership.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"
#include "net/api/clubs/GetCountryClubPendingList.h"
#include "net/api/clubs/GetCountryClubPlayerPendingInvitationsRequest.h"
#include "net/api/players/FindPlayersRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

using StringTable::GetString;

Routine CountryClubManageRequestsCommand::RunInternal() {
  EventLogic::LogEvent("AutoJoinManageRequests", "CountryClubs", "Navigation", "CCAutoJoinManageRequestsPanel", {},
                       CCLogic::GetEventClubData());
  ShowHeader();
  // Fixed for the whole run: it selects the view, and the loop below ends when the membership no
  // longer matches it.
  const bool isMember = CCLogic::IsInClub();
  if (isMember) co_await GetClubInfo();
  // The handler needs requestsPanel, which is created below with no wait in between. Adding it
  // before the first load means that invitations arriving during that load cause a reload too.
  CCLogic::OnInvitationsAdded->Add(this, [this] { StartRoutine(UpdatePanelVisuals(inSilence)); });

  requestsPanel = OwnPanel(this, CreateCCAutoJoinManageRequestsPanel());
  requestsPanel->OnEntriesRefreshed.Add(this, [this] {
    if (click) click->FakeClick(nullptr);  // restarts the wait, to include the new rows
  });
  requestsPanel->InitPanel();
  requestsPanel->SetClubView(isMember);
  co_await UpdatePanelVisuals({.message = GetString("webrequest.getclubinfo")});

  // Ends when an answer has set a result, or when the player has joined or left a club, since the
  // view would then be the wrong one.
  while (result == CommandResult::None && CCLogic::IsInClub() == isMember) {
    click = requestsPanel->CreateClickListener();
    const auto clicked = co_await click->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;
    // Null comes from the fake click above. Going round again checks the conditions and attaches
    // the current rows.
    if (!clicked) continue;
    if (const Ref<CC_ClubInvitationEntry> entry{clicked->FindInParents<CC_ClubInvitationEntry>()}) {
      co_await ReactToClub(entry, clicked);
    } else if (const Ref<FriendEntry> player{FriendEntry::Of(clicked)}) {
      co_await ReactToPlayer(player, clicked);
    }
  }
}

void CountryClubManageRequestsCommand::ShowHeader() {
  const auto handle = HeaderCommand::TemplateAllExceptProfile();
  handle->Init("Generic.CountryClubs", HeaderMode::Sub);
  handle->onBackButton.Add(this, [this] { Exit(); });
  handle->onCountryClubButton.Add(this, [this] { Exit(); });  // The club screen is already open below.
  HeaderEntry::Show(this, handle);
}

void CountryClubManageRequestsCommand::Log(const char* event) const {
  EventLogic::LogEvent(event, "CountryClubs", "ClubRequests", "CCAutoJoinManageRequestsPanel", {},
                       CCLogic::GetEventClubData());
}

Routine CountryClubManageRequestsCommand::ReactToClub(Ref<CC_ClubInvitationEntry> entry, Ref<GameObject> clicked) {
  if (clicked == entry->joinButton->gameObject) co_return co_await AcceptRequest(entry);
  if (clicked == entry->denyButton->gameObject) co_return co_await DenyRequest(entry);
  // The row has just three buttons attached, so what remains is the cancel button.
  co_await CancelRequest(entry);
}

// Approving accepts; declining a request and cancelling the club's own invitation are both sent as
// a refusal.
Routine CountryClubManageRequestsCommand::ReactToPlayer(Ref<FriendEntry> entry, Ref<GameObject> clicked) {
  const bool isApproved = clicked == entry->approveButton->gameObject;
  const bool isDenied = clicked == entry->declineButton->gameObject;
  const std::string& id = entry->friendData->ccInviteId;
  Guid inviteCode;
  // The id was stored as text in the friend data. If it can't be read there is nothing to answer,
  // so the error is logged and the row stays.
  if (!ReadText(id, inviteCode)) {
    const std::string action = isApproved ? "approve" : isDenied ? "deny" : "cancel";
    DebugUtils::LogError("Error parsing " + action + " invite id " + id);
    co_return;
  }
  co_await (isApproved ? AcceptRequest(inviteCode, entry) : DenyRequest(inviteCode, entry));
}

// ---- Loading
Routine CountryClubManageRequestsCommand::GetClubInfo() {
  // After a failed load, club keeps its former value. AcceptRequest tries again if it is still
  // null.
  if (auto loaded = co_await ClubLoading::Club(Ref<BaseCommand>(this), CCLogic::GetClubId())) club = std::move(loaded);
}

// Copies only what a pending invitation contains; the other fields, such as the member counts,
// keep their defaults.
static CountryClubData ConvertToCCData(const PendingInvite& pending) {
  CountryClubData club;
  club.csClubId = pending.csClubId;
  club.name = pending.clubName;
  club.message = pending.message;
  club.experienceLevel = pending.experienceLevel;
  club.logoImageUrl = pending.logoImageUrl;
  club.isCustomLogoImage = pending.isCustomLogoImage;
  club.location = pending.location;
  club.ownerName = pending.ownerName;
  return club;
}
static CCAutoJoinManageRequestsPanel::PendingClubs ConvertToCCData(const std::vector<PendingInvite>& pending) {
  CCAutoJoinManageRequestsPanel::PendingClubs clubs;
  for (const PendingInvite& one : pending) clubs.emplace_back(one.inviteId, ConvertToCCData(one));
  return clubs;
}

// Runs after each answer and each new invitation, so reloads can overlap: only the latest counts. If a background
// reload fails, the list stays as it is.
Routine CountryClubManageRequestsCommand::UpdatePanelVisuals(SendOptions options) {
  // Each reload remembers its number. If reload 2 starts while reload 1 waits, reload 1 finds that
  // 1 is not 2 and stops without touching the rows.
  const int reload = ++lastReload;
  if (PlayerLogic::InCountryClub()) {
    const auto invited = New<GetCountryClubPendingList>();
    const bool isLoaded = co_await Send(this, invited, options);
    // A background reload gives up here. One that shows its errors goes on, so that the requests
    // appear even without the list of invited players.
    if (!isLoaded && !options.showFailureMessage) co_return;
    const auto requests = co_await GetClubJoinRequestsFromPlayers(options);
    // Checked after the last wait: from here to the filling of the panel, no other reload can come
    // between.
    if (reload != lastReload) co_return;
    requestsPanel->PopulateOwnerEntries(
        isLoaded ? FriendsLogic::CreateFriendList(*invited->response) : FriendsLogic::Friends(), requests);
    co_return;
  }
  const auto request = New<GetCountryClubPlayerPendingInvitationsRequest>();
  const bool isLoaded = co_await Send(this, request, options);
  if (reload != lastReload || (!isLoaded && !options.showFailureMessage)) co_return;
  // Without a response both lists are empty, and the panel shows its notice.
  const PendingInvitations pending = request->response ? *request->response : PendingInvitations();
  requestsPanel->PopluateNonMemberEntries(ConvertToCCData(pending.invites), ConvertToCCData(pending.requests));
}

// Looks up the players one after the other, so the result keeps the order of the invitations.
// Players who can't be found are left out.
RoutineOf<FriendsLogic::Friends> CountryClubManageRequestsCommand::GetClubJoinRequestsFromPlayers(SendOptions options) {
  FriendsLogic::Friends players;
  const auto invitations = ClientSession::Instance().countryClubInvitations;  // a copy, as the list can change
  for (const auto& invitation : invitations) {
    if (invitation->type != CCInvitation::Type::MemberRequest) continue;
    if (auto player = co_await GetRequestFriendData(invitation, options)) players.push_back(std::move(player));
  }
  co_return players;
}

// Finds the player by exact name, because the invitation is turned into a friend row, which needs
// the player's data. Returns null if the request fails or nobody is found.
RoutineOf<std::shared_ptr<FriendData>> CountryClubManageRequestsCommand::GetRequestFriendData(
    std::shared_ptr<CCInvitation> invitation, SendOptions options) {
  const auto request = New<FindPlayersRequest>();
  request->username = invitation->ownerUsername;
  request->exactMatchOnly = true;
  const bool isFound = co_await Send(this, request, options);
  if (!isFound || request->response->players.empty()) co_return nullptr;
  auto player = FriendsLogic::CreateFriends({request->response->players.front()}).front();
  // ReactToPlayer reads this text back into a Guid when a button of the row is clicked.
  player->ccInviteId = ToText(invitation->inviteCode);
  co_return player;
}

// ---- Answers
RoutineOf<bool> CountryClubManageRequestsCommand::Answer(Guid inviteCode, bool accept) {
  const auto request = New<AcceptCountryClubInvitationRequest>(inviteCode, accept);
  const std::string message = GetString(accept ? "joiningclub" : "joiningclubcancel");
  if (!co_await Send(this, request, {.message = message, .allowCancel = CancelFlags::AfterError})) co_return false;
  CCLogic::RemoveCCInvite(inviteCode);
  co_return true;
}

// Every result except Cancel counts as yes. Callers that must tell more apart read
// question->result afterwards.
RoutineOf<bool> CountryClubManageRequestsCommand::Ask(Ref<ConfirmPanel> question, std::string header) {
  OwnPanel(this, question);
  question->SetHeaderLabel(header);
  co_await ConfirmPanel::RunConfirmPanel(question);
  co_return question->result != ConfirmPanel::ConfirmPanelResult::Cancel;
}

// Invitations from clubs, and the player's requests to clubs
Routine CountryClubManageRequestsCommand::AcceptRequest(Ref<CC_ClubInvitationEntry> entry) {
  // Asks only if there is a choice to lose: with one invitation it joins directly, with two it
  // asks first.
  if (CCLogic::CCInvitationsCount() > 1 && !co_await Ask(CreateCCJoinConfirmation(), entry->clubName)) co_return;
  if (co_await Answer(entry->inviteCode, true)) {
    // Set before the reload below, so the player's data already names the new club. The row isn't
    // removed, as the loop in RunInternal ends once the player is in a club.
    PlayerLogic::CurrentPlayer()->csCountryClubId = entry->csClubId;
    PlayerLogic::CurrentPlayer()->countryClub = entry->clubName;
  }
  // Loads the club's contests, or another club that has accepted the player first.
  co_await Membership::Reload(Ref<BaseCommand>(this));
  Log("Accept");
}

Routine CountryClubManageRequestsCommand::DenyRequest(Ref<CC_ClubInvitationEntry> entry) {
  if (!co_await Ask(CreateCCAutoJoinDenyInvitationConfirmation(), entry->clubName)) co_return;
  const bool isDenied = co_await Answer(entry->inviteCode, false);
  Log("Decline");
  if (isDenied) requestsPanel->RemoveEntry(entry);
}

// Unlike DenyRequest, this doesn't ask for confirmation.
Routine CountryClubManageRequestsCommand::CancelRequest(Ref<CC_ClubInvitationEntry> entry) {
  const bool isCancelled = co_await Answer(entry->inviteCode, false);
  Log("CancelRequests");
  if (isCancelled) requestsPanel->RemoveEntry(entry);
}

// Requests from players, and the club's own invitations
Routine CountryClubManageRequestsCommand::AcceptRequest(Guid inviteCode, Ref<FriendEntry> entry) {
  // The load at the start may have failed, and the member counts are needed for the check below.
  if (!club) co_await GetClubInfo();
  if (!club) {
    DebugUtils::LogError("CLUB IS NULL");
    co_return;  // The player has already seen the error.
  }
  // With 50 of 50 members nothing is sent and the warning appears; with 49 the request is
  // accepted.
  if (club->currentMemberCount >= club->maxMemberCount) co_return co_await ShowClubIsFull();
  Log("Accept");
  if (!co_await Answer(inviteCode, true)) co_return;
  // Keeps the loaded count current without a reload: after 49 becomes 50, the next acceptance
  // meets the full club check.
  ++club->currentMemberCount;
  requestsPanel->RemoveEntry(entry);
}

Routine CountryClubManageRequestsCommand::ShowClubIsFull() {
  const auto warning = CreateCCWarningPanel();
  warning->SetMessageLabel(GetString("CC_AutoJoin.WarningBodyCopy.ClubIsFull"));
  co_await Ask(warning, GetString("CC_AutoJoin.WarningHeader.ClubIsFull"));
  // Setting the result ends the loop in RunInternal. After any other answer the screen stays open
  // and the request stays pending.
  if (warning->result == ConfirmPanel::ConfirmPanelResult::Confirm) result = CommandResult::ToolsSection;
}

// Also used to cancel the club's own invitations. The row is removed only if the answer got
// through, so the player can try again.
Routine CountryClubManageRequestsCommand::DenyRequest(Guid inviteCode, Ref<FriendEntry> entry) {
  const bool isDenied = co_await Answer(inviteCode, false);
  Log("Decline");
  if (isDenied) requestsPanel->RemoveEntry(entry);
}
