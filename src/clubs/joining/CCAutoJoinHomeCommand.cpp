/*
 * Lets a player find, join or found a club. RunInternal shows the panels and leaves the work to
 * RunClubSelection, which waits for a click, reacts and repeats until the membership has changed,
 * the player goes back or the tools section is asked for. Searches, invitations and welcome
 * messages arrive outside that loop; they change the shared state and then wake it with a fake
 * click on the `click` member. Joining therefore ends the command through the player's state,
 * which EnterClub writes, and not through a result.
 */
#include "clubs/joining/CCAutoJoinHomeCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubCommand.h"
#include "clubs/joining/CCAutoJoinHomePanel.h"
#include "clubs/joining/CountryClubManageRequestsCommand.h"
#include "clubs/joining/JoiningHeader.h"
#include "clubs/joining/Membership.h"
#include "clubs/joining/founding/CreateCountryClubCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "menu/title/BackDropPanel.h"
#include "net/api/clubs/CCAutoJoinCountryClubRequest.h"
#include "net/api/clubs/FindAutoJoinableClubs.h"
#include "net/api/clubs/FindCountryClubsRequest.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/AmplitudeManager.h"
#include "services/EventLogic.h"
#include "social/inbox/ItemInboxComponents.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/look/ColorLogic.h"

using StringTable::GetString;

// Records the new membership on the local player, so the game knows of it without waiting for
// another load.
static void EnterClub(std::int32_t csClubId, const std::string& name) {
  PlayerLogic::CurrentPlayer()->csCountryClubId = csClubId;
  PlayerLogic::CurrentPlayer()->countryClub = name;
}

Routine CCAutoJoinHomeCommand::RunInternal() {
  EventLogic::LogEvent("Navigation", "CountryClub", "Main", "CCAutoJoinHomePanel", {}, CCLogic::GetEventClubData());
  ShowPanels();
  ShowJoiningHeader(this, [this] { Exit(); });
  const bool wasInClub = CCLogic::IsInClub();
  if (!wasInClub)
    co_await Membership::Reload(Ref<BaseCommand>(this));  // A club may have accepted the player's request.
  // Selection is skipped if the reload has just made the player a member.
  if (CCLogic::IsInClub() == wasInClub) co_await RunClubSelection();
  // An unchanged membership means that the player went back or chose the tools section, so pending
  // invitations must stay.
  if (CCLogic::IsInClub() == wasInClub) co_return;
  // OnEventReceived can't wait for a reload and only noted the club's id and name; the rest is
  // loaded here.
  if (wasLetIn) co_await Membership::Reload(Ref<BaseCommand>(this));
  ClientSession::Instance().countryClubInvitations.clear();  // Invitations only apply to players without a club.
}

Routine CCAutoJoinHomeCommand::RunClubSelection() {
  const bool wasInClub = CCLogic::IsInClub();
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &CCAutoJoinHomeCommand::OnEventReceived);
  // Not awaited, so the requested clubs load alongside the joinable ones.
  StartRoutine(ShowRequestedClubs());
  co_await FindJoinableClubs();
  // Takes auto* because the input and the toggle each pass a pointer of their own type.
  const auto search = [this](auto*) { StartRoutine(StartSearch()); };
  homePanel->searchInput->onSubmit.Add(this, search);
  homePanel->membersOnlyToggle->onChange.Add(this, search);
  CCLogic::OnInvitationsAdded->Add(this, [this] { homePanel->UpdateButtonVisuals(); });
  if (FTELogic::ShowCountryClub()) FTEMessageCommand::Create(this, MessageTours::CountryClub)->RunAndDestroy();

  // Compared with the state at the start, so the loop also serves players who are already in a
  // club. ClubCreated doesn't end it by itself; the new membership does.
  while (result != CommandResult::ToolsSection && CCLogic::IsInClub() == wasInClub) {
    // Made anew each round, as the rows may have been replaced since. It is a member so that other
    // routines can wake the wait.
    click = homePanel->CreateClickListener();
    const auto clicked = co_await click->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;
    co_await React(clicked);
  }
}

void CCAutoJoinHomeCommand::ShowPanels() {
  backdropPanel = OwnPanel(this, CreateBackdropCoverPanel());
  backdropPanel->Init(ColorLogic::CountryClubs);
  homePanel = OwnPanel(this, CreateCC_AutoJoinClubPanel());
  homePanel->UpdateWhyJoinClubParent();
}

Routine CCAutoJoinHomeCommand::React(Ref<GameObject> clicked) {
  if (!clicked) co_return;  // null: the list has changed
  if (const Ref<CC_AutoJoinClubEntry> entry{homePanel->FindEntry(clicked)}) {
    co_await ReactToClub(entry, clicked);
  } else if (clicked == homePanel->searchButton->gameObject) {
    co_await StartSearch();
  } else if (clicked == homePanel->searchXButton->gameObject) {
    // Clearing the box alone would leave the old search results in place, so the suggested clubs
    // are loaded as well.
    homePanel->searchInput->SetValue("");
    co_await FindJoinableClubs();
  } else if (clicked == homePanel->createClubButton->gameObject) {
    co_await CreateClub();
  } else if (clicked == homePanel->manageRequestsButton->gameObject) {
    co_await ManageRequests();
  } else if (clicked == homePanel->chooseForMeButton1->gameObject ||
             clicked == homePanel->chooseForMeButton2->gameObject) {
    co_await AutoJoinClub();
    // Logged after failures too; IsInClub tells the two outcomes apart.
    EventLogic::LogEvent("AutoJoin", "CountryClub", "AutoJoin", "CCAutoJoinHomePanel", CCLogic::IsInClub(),
                         CCLogic::GetEventClubData());
  }
}

// The order of the checks matters: whatever is neither the info button nor the row counts as a
// wish to join, which is refused with a warning while the player has a club.
Routine CCAutoJoinHomeCommand::ReactToClub(Ref<CC_AutoJoinClubEntry> entry, Ref<GameObject> clicked) {
  if (clicked == entry->infoButton->gameObject) {
    const auto message = CreateCCMessageModalPanel();
    message->SetLabelsAndHideButtons(entry->club->name, entry->club->recruitmentMessage);
    co_await Show(message, entry->club->name);
  } else if (clicked == entry->rowButton->gameObject && CCLogic::IsMemberOfClubWithClubId(entry->club->csClubId)) {
    Exit();  // The club's home is already open below.
  } else if (clicked == entry->rowButton->gameObject) {
    co_await ShowCountryClubInfoScreen(entry->club->csClubId);
  } else if (CCLogic::IsInClub()) {
    co_await DisplayAlreadyInClubError();
  } else {
    co_await JoinClub(entry);
  }
}

// ---- Pending requests to clubs
Routine CCAutoJoinHomeCommand::ShowRequestedClubs() {
  if (CCLogic::IsInClub()) co_return;
  const auto asked = co_await Membership::LoadRequestedClubs(Ref<BaseCommand>(this));
  // homePanel is tested because this runs beside the main loop, and JoinClub may have destroyed
  // the panel during the load.
  if (asked && homePanel) homePanel->ShowRequested(*asked);
}

// A welcome message means that a club has accepted the player's request.
void CCAutoJoinHomeCommand::OnEventReceived(const BaseEvent& event) {
  const auto* news = event.As<NewItemInboxItemEvent>();
  const auto* welcome =
      news && news->serverGameEntity ? news->serverGameEntity->Find<ItemInboxCountryClubMessageData>() : nullptr;
  // Messages other than a welcome are ignored, and so is a welcome for a player who already has a
  // club.
  if (!welcome || welcome->ccMessageType != CountryClubMessageType::Welcome || CCLogic::IsInClub()) return;
  EnterClub(welcome->clubId, welcome->clubName);
  wasLetIn = true;
  // React does nothing for null, so the loop just tests its condition again and ends.
  if (click) click->FakeClick(nullptr);
}

// ---- The list
Routine CCAutoJoinHomeCommand::FindJoinableClubs() {
  const auto request = New<FindAutoJoinableClubs>();
  co_await Send(this, request,
                {.message = GetString("webrequest.clubclookingforplayers"), .showFailureMessage = false});
  // A failure shows no message here and simply leaves the list empty.
  homePanel->Init(request->response ? *request->response : std::vector<CountryClubAutoJoinData>());
}

// The return key and the toggle can start a search at any time, even while a dialog is open.
Routine CCAutoJoinHomeCommand::StartSearch() {
  // One search at a time: a second trigger is dropped, not queued, so two answers can't overwrite
  // each other's rows.
  if (isSearching) co_return;
  isSearching = true;
  const std::string text = homePanel->searchInput->Value();
  // An empty box brings back the suggested clubs; the members-only toggle has no effect on those.
  co_await (text.empty() ? FindJoinableClubs() : LoadSearchResults(text));
  isSearching = false;
  if (click) click->FakeClick(nullptr);  // restarts the wait, to include the new rows
}

Routine CCAutoJoinHomeCommand::LoadSearchResults(std::string text) {
  const auto request = New<FindCountryClubsRequest>();
  request->name = text;
  request->membersOnly = homePanel->membersOnlyToggle->Value();
  request->count = 20;
  homePanel->searchButton->SetEnabled(false);
  const bool isFound = co_await Send(this, request, GetString("webrequest.searchingForCountryClubs"));
  // Enabled again before the result is looked at, so a failed search can be repeated. The list
  // then keeps its earlier rows.
  homePanel->searchButton->SetEnabled(true);
  if (isFound) homePanel->Init(*request->response);
}

// ---- Joining
// Join requests can only be cancelled after an error, as the club might accept the player anyway.
static SendOptions Joining(const char* messageKey) {
  return {.message = GetString(messageKey), .allowCancel = CancelFlags::AfterError};
}

Routine CCAutoJoinHomeCommand::JoinClub(Ref<CC_AutoJoinClubEntry> entry) {
  const ClubToJoin club = *entry->club;  // a copy, as a search can remove the row
  // The question matters only if the player may get in at once and has invitations, since entering
  // a club discards them.
  if (club.IsAutoJoinEnabled() && CCLogic::CCInvitationsCount() > 0) {
    const auto question = CreateCCJoinConfirmation();
    co_await Show(question, club.name);
    if (question->result == ConfirmPanel::ConfirmPanelResult::Cancel) co_return;
  }

  const auto request = New<JoinCountryClubRequest>(club.csClubId);
  if (!co_await Send(this, request, Joining("webrequest.joinclub"))) {
    // A failed send doesn't prove that the server refused, so the membership may have to be loaded
    // again.
    co_return co_await Membership::ReloadIfUncertain(Ref<BaseCommand>(this), request);
  }
  // The club has to decide first. The row list is refreshed behind the dialog, and the player can
  // go on asking other clubs.
  if (!request->isAutoJoined) {
    StartRoutine(ShowRequestedClubs());
    co_return co_await Show(CreateCCMembershipRequestedPanel(), club.name);
  }

  EventLogic::LogEvent("CC_JoinClubSuccess", "CountryClub", {}, {}, {},
                       {{"CsClubId", ToText(club.csClubId)}, {"CsClubName", club.name}});
  co_await Membership::Reload(Ref<BaseCommand>(this));
  // Written after the reload, so that the club just joined is what remains on the player.
  EnterClub(club.csClubId, club.name);
  // The selection loop ends next, as the player now has a club; nothing after this may use the
  // panel.
  homePanel->Destroy();
}

Routine CCAutoJoinHomeCommand::AutoJoinClub() {
  const auto request = New<CCAutoJoinCountryClubRequest>();
  // The server picks the club, so its id and name are known only from the response.
  if (!co_await Send(this, request, Joining("joiningclub"))) {
    co_return co_await Membership::ReloadIfUncertain(Ref<BaseCommand>(this), request);
  }
  const CountryClubData& club = *request->response;
  co_await Membership::Reload(Ref<BaseCommand>(this));
  EnterClub(club.csClubId.value_or(0), club.name);
  AmplitudeManager::UpdateUserCountryClubProperties(club);
}

Routine CCAutoJoinHomeCommand::CreateClub() {
  const Covered below{homePanel};
  const auto creation = co_await Call(CreateCountryClubCommand::Create(this, backdropPanel));
  if (creation->result == CreateCountryClubCommand::Result::ClubCreated) result = CommandResult::ClubCreated;
  if (CCLogic::IsInClub()) homePanel->Hide(true);  // until the finder closes
}

// ---- Other screens
Routine CCAutoJoinHomeCommand::ManageRequests() {
  const Covered below{homePanel};
  const auto requests = co_await Call(CountryClubManageRequestsCommand::Create(this));
  homePanel->UpdateButtonVisuals();
  StartRoutine(ShowRequestedClubs());  // The player may have cancelled requests.
  if (requests->result == CountryClubManageRequestsCommand::CommandResult::ToolsSection) {
    result = CommandResult::ToolsSection;
  }
}

Routine CCAutoJoinHomeCommand::ShowCountryClubInfoScreen(std::int32_t clubId) {
  const Covered below{homePanel};
  // The player may join from that screen too; the selection loop notices when it tests the
  // membership again.
  co_await Call(Ref<BaseCommand>(CountryClubCommand::CreateForClub(this, clubId)));
}

Routine CCAutoJoinHomeCommand::DisplayAlreadyInClubError() {
  const auto warning = CreateCCWarningPanel();
  warning->SetMessageLabel(GetString("CC_AutoJoin.WarningBodyCopy.AlreadyInAClub"));
  co_await Show(warning, GetString("CC_AutoJoin.WarningHeader.AlreadyInAClub"));
  // Confirming leads to the tools section, which ends the loop; any other answer returns to the
  // list.
  if (warning->result == ConfirmPanel::ConfirmPanelResult::Confirm) result = CommandResult::ToolsSection;
}

Routine CCAutoJoinHomeCommand::Show(Ref<ConfirmPanel> dialog, std::string header) {
  // Owned before it runs, so that the dialog can't outlast this command.
  OwnPanel(this, dialog);
  dialog->SetHeaderLabel(header);
  co_await ConfirmPanel::RunConfirmPanel(dialog);
}
