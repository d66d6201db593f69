/*
 * Runs the screen with both contests of a club. RunInternal subscribes to events, builds the panel
 * and handles clicks until the player goes back or a contest screen asks for a game, which is
 * stored in `result`. Meanwhile the event handlers redraw the panel or announce that a war has
 * begun, and that notice can end the command too. The bars are hidden while the command is
 * suspended and covered while a contest is open.
 */
#include "events/turfwar/ClubContestCommand.h"

#include "clubs/CountryClubData.h"
#include "clubs/events/ClubContestPanels.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "events/EventDeepLinks.h"
#include "events/UpdateTurfWarCommand.h"
#include "events/clash/BattleCommand.h"
#include "events/clash/ClashNotificationCommand.h"
#include "events/turfwar/TurfWarEndedCommand.h"
#include "events/turfwar/TurfWarHomeCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/NavbarPanel.h"
#include "net/events/ReactTo.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Ref<ClubContestCommand> ClubContestCommand::Create(BaseCommand* parent, const TurfWarData& turfWar,
                                                   const CountryClubEvent* clash, CC_NavbarPanel* clubBar,
                                                   NavbarPanel* mainBar) {
  const auto command = TypedBaseCommand::Create(parent);
  command->turfWar = turfWar;
  // Copied, so the command doesn't depend on how long the caller's event lives. Without a clash,
  // ccEvent stays empty and the panel receives null.
  if (clash) command->ccEvent = std::make_shared<const CountryClubEvent>(*clash);
  command->ccNavPanel = clubBar;
  command->navbarPanel = mainBar;
  return command;
}

Routine ClubContestCommand::RunInternal() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &ClubContestCommand::OnRavorerEventReceived);
  PlayerLogic::OnTurfWarStateChange->Add(this, &ClubContestCommand::OnTurfWarStateChange);
  ShowHeader();
  HideBars(false);
  displayPanel = OwnPanel(this, CreateClubContestPanel());
  displayPanel->Init(ccEvent.get(), turfWar);
  const auto clicks = displayPanel->CreateClickListener();
  // OpenTurfWar and OpenClash set `result` when a game is to be played, which ends the loop.
  // Otherwise the next click is awaited.
  while (result == Result::None) {
    const std::string name = (co_await clicks->NextOrBack())->name;
    // Going back leaves `result` at None, which tells the caller that no game was chosen.
    if (name == ApplicationEventManager::AndroidBackKeyName) co_return;
    if (name == "ButtonTurfWarEvent") co_await OpenTurfWar();
    if (name == "ButtonClashEvent") co_await OpenClash();
    // Discards clicks gathered while a contest was open, so they can't open another one right
    // after it closes.
    clicks->PopAll();
  }
}

void ClubContestCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateNoPlayerData(), "CCHomeMenu.Events", ColorLogic::JexGreen);
}
void ClubContestCommand::HideBars(bool hide) {
  // The bars are weak references and may be null from the start, so each is tested.
  if (ccNavPanel) ccNavPanel->Hide(hide);
  if (navbarPanel) navbarPanel->Hide(hide);
}
void ClubContestCommand::OnSuspend() {
  // The bars aren't children of this command, so suspending the children doesn't hide them.
  // OnResume mirrors both steps.
  SuspendChildCommands();
  HideBars(true);
}
void ClubContestCommand::OnResume() {
  ResumeChildCommands();
  HideBars(false);
}

// ---- Contests. Their screens also hide the club's bar.
Routine ClubContestCommand::RunInPlace(Ref<BaseCommand> contest) {
  // Must be a named variable: it lives until the contest has ended, while a temporary would be
  // gone before the contest starts.
  const Covered below{displayPanel, ccNavPanel, navbarPanel};
  co_await Call(contest);
}
Routine ClubContestCommand::OpenTurfWar() {
  const auto home = TurfWarHomeCommand::Create(this);
  co_await RunInPlace(home);
  if (home->result == TurfWarHomeCommand::Result::PlayTurfWarGame) result = Result::PlayTurfEvent;
  // After an activation the player stays on this screen, so the panel is drawn again with the
  // stored war.
  if (home->result == TurfWarHomeCommand::Result::Activated) displayPanel->Init(ccEvent.get(), turfWar);
}
Routine ClubContestCommand::OpenClash() {
  const auto battle = BattleCommand::Create(this);
  co_await RunInPlace(battle);
  if (battle->result == BattleCommand::Result::PlayGame) result = Result::PlayClashEvent;
}

// ---- Events
void ClubContestCommand::OnRavorerEventReceived(const BaseEvent& event) {
  ReactTo(
      event, "ClubContestCommand.OnRavorerEventReceived",
      [this](const TurfWarEndEvent& end) { TurfWarEndedCommand::ShowOnce(this, end); },
      [this](const TurfWarEvent&) {
        if (!SwingDeviceManager::IsDeviceMode()) return;  // the main menu sends the request
        const auto update = UpdateTurfWarCommand::Create(this);
        update->options = inSilence;
        update->RunAndDestroy();
      });
}

void ClubContestCommand::OnTurfWarStateChange(const TurfWarData& war) {
  // The panel shows the first war of the player's state, not necessarily the one passed in. If the
  // list is empty, the previous war is kept.
  const auto& wars = PlayerLogic::CurrentPlayer()->turfWarState;
  if (!wars.empty()) turfWar = wars.front();
  if (war.state == TurfWarData::TurfWarState::Active) {
    // The notice waits for an answer, so it runs as a routine of its own and this handler can
    // return at once.
    StartRoutine(TellOfBeginning(war));
  } else if (displayPanel) {
    // displayPanel is empty until RunInternal has created it, hence the test.
    displayPanel->Init(ccEvent.get(), turfWar);
  }
}
// Takes the war by value, because the routine goes on after the handler's reference may have
// ended.
Routine ClubContestCommand::TellOfBeginning(TurfWarData war) {
  ClashNotificationEndDeepLink contest;
  contest.data = std::move(war);
  const auto notice = co_await Call(ClashNotificationCommand::Create(this, contest));
  if (notice->result == ClashNotificationCommand::Result::EnterCoinGameScreen) {
    // Set before Exit, so the caller finds the choice. Exit is needed because RunInternal may be
    // waiting for a click and wouldn't look at `result` until one came.
    result = Result::PlayTurfEvent;
    Exit();
  } else {
    // The handler skipped the redraw for an active war, so it is done here once the notice is
    // closed.
    displayPanel->Init(ccEvent.get(), turfWar);
  }
}
