#include "clubs/old/CountryClubInfoCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/chat/ClubChat.h"
#include "clubs/chat/ClubChatLines.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/info/ClubForum.h"
#include "clubs/joining/CountryClubManageRequestsCommand.h"
#include "clubs/joining/Membership.h"
#include "clubs/members/ClubMemberList.h"
#include "clubs/old/CC_InfoMessagesPanel.h"
#include "clubs/tools/ClubMembership.h"
#include "clubs/tools/ClubRoster.h"
#include "clubs/tools/appearance/CountryClubAppearanceCommand.h"
#include "clubs/tools/recruiting/CountryClubInvitePrefsCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "events/clash/BattleCommand.h"
#include "events/clash/ClashGame.h"
#include "events/turfwar/ClubContestCommand.h"
#include "events/turfwar/TurfWarHomeCommand.h"
#include "menu/header/NavbarPanel.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/clubs/CreateOrGetBattleRequest.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/events/ClubEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "player/profile/ShowProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "social/sharing/SocialLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<CountryClubInfoCommand> CountryClubInfoCommand::Create(BaseCommand* parent, std::optional<std::int32_t> csClubId,
                                                           CC_NavbarPanel* cc_NavbarPanel, NavbarPanel* navbarPanel,
                                                           InitDisplay initDisplay) {
  const auto command = TypedBaseCommand::Create(parent);
  command->csClubId = csClubId;
  command->cc_NavbarPanel = cc_NavbarPanel;
  command->navbarPanel = navbarPanel;
  command->initDisplay = initDisplay;
  return command;
}

// Only logs these events: the menu handles them on every screen.
static void NoteContest(const BaseEvent& event) {
  if (!event.As<TurfWarEvent>() && !event.As<TurfWarEndEvent>()) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("CountryClubInfoCommand.OnRavorerEventReceived", event);
}

Routine CountryClubInfoCommand::RunInternal() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &NoteContest);
  result = Result::Back;  // in case loading fails
  if (!co_await LoadClub(csClubId.value_or(CCLogic::GetClubId()))) co_return;
  result = Result::None;
  roster = ClubRoster::On(*this);
  if (!CCLogic::IsInClub()) StartRoutine(FindRequestedClubs());
  co_await roster->Reload(*club->csClubId);
  StartChat();
  if (initDisplay == InitDisplay::Turfwar) co_await TurfWar();
  if (initDisplay == InitDisplay::ClubContest) co_await Contests();

  const auto clicks = infoPanel->CreateClickListener();
  clicks->Append(cc_NavbarPanel->CreateClickListener());
  while (result == Result::None) {
    const auto clicked = co_await clicks->NextOrBack();
    if (!IsInputLocked()) co_await HandleClick(clicked->name);
    clicks->PopAll();
  }
}

void CountryClubInfoCommand::HideBars(bool hide) {
  if (cc_NavbarPanel) cc_NavbarPanel->Hide(hide);
  if (navbarPanel) navbarPanel->Hide(hide);
}
void CountryClubInfoCommand::OnSuspend() {
  SuspendChildCommands();
  HideBars(true);
}
void CountryClubInfoCommand::OnResume() {
  ResumeChildCommands();
  HideBars(false);
}

void CountryClubInfoCommand::HandleBack() {
  if (isClubOfBoard) {
    StartCoroutineWithSuspend(GoBackToLeaderboard());
  } else {
    LeaveFor(Result::Back);
  }
}
void CountryClubInfoCommand::LeaveFor(Result target) {
  result = target;
  Exit();
}

// ---- The club on show
bool CountryClubInfoCommand::IsOwnClub() const { return CCLogic::IsInClub() && club->csClubId == CCLogic::GetClubId(); }
bool CountryClubInfoCommand::HasRequestedToJoin() const { return askedClubs.contains(*club->csClubId); }

RoutineOf<bool> CountryClubInfoCommand::LoadClub(std::int32_t id) {
  const auto loaded = co_await ClubLoading::ClubWithRights(Ref<BaseCommand>(this), id);
  if (!loaded || !loaded->csClubId) co_return false;
  club = loaded;
  ShowClub();
  co_return true;
}

void CountryClubInfoCommand::ShowClub() {
  if (!infoPanel) {
    infoPanel = OwnPanel(this, CreateCC_InfoPanel());
    infoPanel->onSection.Add(this, &CountryClubInfoCommand::OnSection);
    infoPanel->membersPanel->onMember.Add(this, &CountryClubInfoCommand::OnMemberSelected);
    infoPanel->leaderboardsPanel->OnCountryClubSelection.Add(this, &CountryClubInfoCommand::OnCountryClubSelected);
    infoPanel->SwitchTabs(SubSection::Home);
  }
  infoPanel->UpdateClub(*club);
  cc_NavbarPanel->DisplayInfo(*club);
  if (HasRequestedToJoin()) cc_NavbarPanel->HideRequestButton();
}

Routine CountryClubInfoCommand::FindRequestedClubs() {
  // Requests may have been cancelled, and new ones may be added while the reply is pending.
  auto before = std::exchange(askedClubs, {});
  auto asked = co_await Membership::LoadRequestedClubs(Ref<BaseCommand>(this));
  askedClubs.merge(asked ? *asked : before);
  if (!isScreenInPlace) ShowClub();
}

// Only the player's own club has a chat.
void CountryClubInfoCommand::StartChat() {
  if (!IsOwnClub()) return;
  const auto chat = ClubChat::Create(this, infoPanel->messagesPanel->lines, club->name, roster->members);
  chat->onSwitch.Add(this, [](bool isOn) {
    EventLogic::LogEvent(isOn ? "ChatTurnOn" : "ChatTurnOff", "SettingsChange", isOn ? "ChatOn" : "ChatOff", {}, {},
                         {{"location", "country club"}});
  });
  chat->onNewMessages.Add(this, [this](const auto& messages) { infoPanel->CountUnread(messages); });
  chat->Run();
}

// ---- Sections loaded on first use
void CountryClubInfoCommand::OnSection(SubSection section) {
  if (section == SubSection::Benefit) StartCoroutineWithSuspend(ShowBenefits());
  if (section == SubSection::Leaderboard) StartCoroutineWithSuspend(ShowLeaderboards());
  if (section == SubSection::Member) StartCoroutineWithSuspend(ShowMembers());
}

Routine CountryClubInfoCommand::ShowBenefits() {
  if (CountryClubBenefitsConfig::Instance().levels.empty()) {
    co_await CountryClubBenefitsConfig::Load(Ref<BaseCommand>(this));
  }
  infoPanel->benefitsPanel->UpdateBenefits(*club);
}

Routine CountryClubInfoCommand::ShowLeaderboards() {
  if (leaderboardData) co_return;
  const auto request = New<GetCountryClubLeaderboardRequest>();
  if (!co_await Send(this, request, GetString("webrequest.requestLeadboardsClub"))) co_return;
  leaderboardData = request->response->countryClubLeaderboardWeekly;
  infoPanel->leaderboardsPanel->UpdateLeaderboards(*leaderboardData);
}

Routine CountryClubInfoCommand::ShowMembers() {
  if (roster->members.empty()) co_await roster->Reload(*club->csClubId);
  infoPanel->membersPanel->UpdateMembers(roster->members);
}

void CountryClubInfoCommand::OnMemberSelected(const CountryClubMemberData& member) {
  if (!isScreenInPlace) StartRoutine(ShowMemberProfile(member.csUserId));
}
Routine CountryClubInfoCommand::ShowMemberProfile(std::int32_t csUserId) {
  const auto profile = ShowProfileCommand::Create(this, csUserId);
  profile->followsResult = false;
  co_await RunInPlace(profile);
  if (profile->result == ShowProfileCommand::CommandResult::ZazUraz) LeaveFor(Result::ZazUraz);
}

// ---- Clubs opened from the leaderboard
void CountryClubInfoCommand::OnCountryClubSelected(std::int32_t id) {
  if (club->csClubId == id) {
    infoPanel->SwitchTabs(SubSection::Home);
  } else {
    StartCoroutineWithSuspend(ShowLeaderboardClub(id));
  }
}
Routine CountryClubInfoCommand::ShowLeaderboardClub(std::int32_t id) {
  if (!co_await LoadClub(id)) co_return;
  isClubOfBoard = true;
  roster->members.clear();
  infoPanel->SwitchTabs(SubSection::Home);
}
Routine CountryClubInfoCommand::GoBackToLeaderboard() {
  if (!co_await LoadClub(csClubId.value_or(CCLogic::GetClubId()))) co_return LeaveFor(Result::Back);
  isClubOfBoard = false;
  roster->members.clear();  // of the other club
  infoPanel->SwitchTabs(SubSection::Leaderboard);
  co_await roster->Reload(*club->csClubId);
}

// ---- Buttons
Routine CountryClubInfoCommand::HandleClick(std::string name) {
  const Ref<BaseCommand> screen(this);
  if (name == "ButtonBack" || name == ApplicationEventManager::AndroidBackKeyName) {
    HandleBack();
  } else if (name == "ButtonTournaments") {
    LeaveFor(Result::Tournaments);
  } else if (name == "ButtonSearch") {
    wantsSearch = true;
    LeaveFor(Result::Back);  // The search is already open below this screen.
  } else if (name == "ButtonForum") {
    co_await ClubForum::Open(screen, club->name);
  } else if (name == "ButtonRequestMembership") {
    co_await RequestMembership();
  } else if (name == "ButtonQuitClub") {
    if (co_await ClubMembership::Leave(screen)) LeaveFor(Result::Back);
  } else if (name == "5b.ButtonCloseCountryClub") {
    if (co_await ClubMembership::Close(screen, *club->csClubId)) LeaveFor(Result::Back);
  } else if (name == "1.ButtonFriends") {
    co_await InviteFriends();
  } else if (name == "Button_CC_Invite") {
    co_await ManageRequests();
  } else if (name == "Button_Gift_Member") {
    co_await GiftPasses();
  } else if (name == "2.ButtonRecruitNewMembers") {
    co_await Call(CountryClubInvitePrefsCommand::Create(this));
  } else if (name == "3.ButtonRanksAndPermissions") {
    co_await roster->ShowRanks(club);
  } else if (name == "4.ButtonUpdateAppearance") {
    co_await EditAppearance();
  } else if (name == "5.ButtonTransferOwnership") {
    if (co_await roster->TransferOwnership(*club->csClubId)) {
      // Otherwise the owner's tools would stay visible.
      if (!co_await LoadClub(*club->csClubId)) co_return LeaveFor(Result::Back);
      co_await roster->Reload(*club->csClubId);
    }
  } else if (name == "Button_TurfWarHome") {
    co_await TurfWar();
  } else if (name == "ButtonContests") {
    co_await Contests();
  } else if (name == "ButtonPlayClashEvent" || name == "NoClashButton") {
    co_await Clash();
  }
}

Routine CountryClubInfoCommand::RunInPlace(Ref<BaseCommand> screen) {
  const Covered below{infoPanel, cc_NavbarPanel, navbarPanel};
  isScreenInPlace = true;
  co_await Call(screen);
  isScreenInPlace = false;
  if (club) ShowClub();  // The club's contests may have changed.
}

// ---- Membership
Routine CountryClubInfoCommand::RequestMembership() {
  const auto request = New<JoinCountryClubRequest>(*club->csClubId);
  if (!co_await Send(this, request, GetString("webrequest.requestMembershipClub"))) co_return;
  askedClubs.insert(*club->csClubId);
  cc_NavbarPanel->HideRequestButton();
  co_await Membership::TellOfRequest(Ref<BaseCommand>(this), request->isAutoJoined);
  if (!request->isAutoJoined) co_return;
  if (!co_await LoadClub(*club->csClubId)) ShowClub();  // at least shows the members' view
  co_await roster->Reload(*club->csClubId);
  infoPanel->membersPanel->UpdateMembers(roster->members);  // The member list may be visible.
  StartChat();
}

Routine CountryClubInfoCommand::InviteFriends() {
  if (!CCLogic::CanInvitePlayers() || club->currentMemberCount >= club->maxMemberCount) {
    co_return FriendsLogic::ShareWithFriendsCountryClub();
  }
  const Covered below{infoPanel, cc_NavbarPanel, navbarPanel};
  co_await ClubMembership::InviteFriends(Ref<BaseCommand>(this));
}

Routine CountryClubInfoCommand::ManageRequests() {
  co_await RunInPlace(CountryClubManageRequestsCommand::Create(this));
  if (!CCLogic::IsInClub()) StartRoutine(FindRequestedClubs());
  co_await roster->Reload(*club->csClubId);
}

Routine CountryClubInfoCommand::GiftPasses() {
  const auto gifting = MPGiftingCommand::Create(this);
  gifting->mode = MPGiftingCommand::DisplayMode::Pass;
  gifting->showError = true;
  gifting->club = club;
  co_await Call(gifting);
}

Routine CountryClubInfoCommand::EditAppearance() {
  const auto editor = CountryClubAppearanceCommand::Create(this, *club->csClubId);
  co_await RunInPlace(editor);
  if (editor->clubUpdated) co_await LoadClub(*club->csClubId);
}

// ---- Contests
Routine CountryClubInfoCommand::TurfWar() {
  const auto home = TurfWarHomeCommand::Create(this);
  co_await RunInPlace(home);
  if (home->result == TurfWarHomeCommand::Result::PlayTurfWarGame) LeaveFor(Result::PlayTurfWarGame);
}

Routine CountryClubInfoCommand::Contests() {
  const auto& turfWars = PlayerLogic::CurrentPlayer()->turfWarState;
  if (turfWars.empty()) co_return;
  const CountryClubEvent* clash = club->clubEvents.empty() ? nullptr : &club->clubEvents.front();
  const auto contests = ClubContestCommand::Create(this, turfWars.front(), clash, cc_NavbarPanel, navbarPanel);
  cc_NavbarPanel->DisplayPastResults(*club);
  cc_NavbarPanel->HideBackButton();
  co_await RunInPlace(contests);
  if (contests->result == ClubContestCommand::Result::PlayTurfEvent) LeaveFor(Result::PlayTurfWarGame);
  if (contests->result == ClubContestCommand::Result::PlayClashEvent) LeaveFor(Result::PlayClashEvent);
}

Routine CountryClubInfoCommand::Clash() {
  const auto battle = BattleCommand::Create(this);
  co_await RunInPlace(battle);
  if (battle->result == BattleCommand::Result::PlayGame) LeaveFor(Result::PlayClashEvent);
}

Routine CountryClubInfoCommand::CreateClashBattle() {
  const auto battle = New<CreateOrGetBattleRequest>();
  if (!co_await Send(this, battle, GetString("webrequest.searchingClub"))) co_return;
  if (battle->response->countryClubBattleId.empty()) co_return;  // no opponent found yet
  if (!co_await SetUpClashGame(Ref<BaseCommand>(this), battle->response->countryClubBattleId,
                               [this] { return Covered{infoPanel, cc_NavbarPanel, navbarPanel}; })) {
    co_return;
  }
  result = Result::PlayClashEvent;
}
