#include "clubs/old/CountryClubInfoCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/chat/ClubChat.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/members/ClubMemberList.h"
#include "clubs/old/CC_InfoMessagesPanel.h"
#include "clubs/tools/ClubRoster.h"
#include "core/strings/StringTable.h"
#include "menu/header/NavbarPanel.h"
#include "net/events/ClubEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "player/profile/ShowProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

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

// The menu answers them, whichever screen is open.
static void NoteContest(const BaseEvent& event) {
  if (!event.As<TurfWarEvent>() && !event.As<TurfWarEndEvent>()) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("CountryClubInfoCommand.OnRavorerEventReceived", event);
}

Routine CountryClubInfoCommand::RunInternal() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &NoteContest);
  result = Result::Back;  // unless there is something to see
  if (!co_await LoadClub(csClubId.value_or(CCLogic::GetClubId()))) co_return;
  result = Result::None;
  roster = ClubRoster::On(*this);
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
  if (!isScreenInPlace) HideBars(true);
}
void CountryClubInfoCommand::OnResume() {
  ResumeChildCommands();
  if (!isScreenInPlace) HideBars(false);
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

RoutineOf<bool> CountryClubInfoCommand::LoadClub(std::int32_t id) {
  const auto loaded = co_await ClubLoading::Club(Ref<BaseCommand>(this), id);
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
}

// It is always that of the player's own club.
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

// ---- Sections that load when they are first looked at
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
  if (!co_await Send(this, request, StringTable::GetString("webrequest.requestLeadboardsClub"))) co_return;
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

// ---- Other clubs, from the board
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
  infoPanel->SwitchTabs(SubSection::Leaderboard);
  co_await roster->Reload(*club->csClubId);
}
