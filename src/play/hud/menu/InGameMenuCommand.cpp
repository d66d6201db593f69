/*
 * Handles one click on the menu and turns it into a result for the HUD. RunInternal subscribes to
 * events, slides the panel in and passes the click to HandleClick. That returns a result directly,
 * runs another command and translates its outcome, or opens a screen and ends with None. Screens
 * run through the HUD's RunInFront while this command waits for them. A venue room notice can end
 * the command during these waits, so the result is stored only while it is still running.
 */
#include "play/hud/menu/InGameMenuCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "multiplayer/turn/ConcedeHoleCommand.h"
#include "multiplayer/turn/DropGameCommand.h"
#include "multiplayer/turn/PickUpBallCommand.h"
#include "options/OptionsDesktopCommand.h"
#include "options/TopOptionsCommand.h"
#include "play/game/holeinfo/HoleInfoCommand.h"
#include "play/game/putting/PracticePuttingOptionsCommand.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDMenu.h"
#include "play/hud/ScreensInFront.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "social/friends/FriendsCommand.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitesCommand.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/device/DeviceLogic.h"
#include "venue/board/VelMoraScoreCardCommand.h"
#include "venue/room/VenueRoom.h"

Routine InGameMenuCommand::RunInternal() {
  // The parent has to be the HUD: the cast gives null for another type, and the handlers use
  // hudCommand unchecked.
  hudCommand = dynamic_cast<HUDCommand*>(Parent());
  Subscribe();
  // Has to exist before the first wait, because a room notice may call Exit during the slide-in
  // and OnExit uses the listener unchecked.
  clicks = inGameMenuPanel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await inGameMenuPanel->Init();

  co_await clicks;
  // Released here and not only in OnExit, because HandleClick can keep this command alive as long
  // as an opened screen is shown.
  clicks->DisableDeviceKeys();
  const ResultEnum chosen = co_await HandleClick(clicks->Pop());
  // If a room notice ended the command meanwhile, the late choice is dropped and the result stays
  // None.
  if (IsRunning()) result = chosen;
}

void InGameMenuCommand::Subscribe() {
  // Both invitation events only make the panel count again, so their own data is ignored.
  InvitationManager::onInviteEvents->Add(this, [this](const auto&) { inGameMenuPanel->OnInvitation(); });
  InvitationManager::onInviteQuitReceived->Add(this, [this] { inGameMenuPanel->OnInvitation(); });
  if (GameLogic::IsVelMoraGame()) VenueRoom::onRoomNotify->Add(this, &InGameMenuCommand::OnRoomNotify);
  // Only the last subscriber receives wheel events, so this empty handler keeps them from the game behind the menu.
  ApplicationEventManager::onScrollWheel->Add(this, [](ApplicationEventManager::ScrollWheelDirection) {});
}

void InGameMenuCommand::OnRoomNotify(VenueRoomNotification notice) {
  using enum VenueRoomNotification;
  // Other notices leave the menu open.
  if (IsRunning() && (notice == Pending || notice == Active || notice == GameComplete)) Exit();
}

void InGameMenuCommand::OnExit() { clicks->DisableDeviceKeys(); }

// Starts the slide-out, which can't be awaited here. The command itself isn't ended by this.
void InGameMenuCommand::CloseAndDestroy() { inGameMenuPanel->ClosePanel(); }

// ---- The entries

RoutineOf<InGameMenuCommand::ResultEnum> InGameMenuCommand::HandleClick(Ref<GameObject> clicked) {
  using Options = PracticePuttingOptionsCommand;
  const InGameMenuPanel& panel = *inGameMenuPanel;
  // The listener reports game objects, so a button is compared through its gameObject.
  const auto is = [&](const Ref<Button>& button) { return clicked == button->gameObject; };

  // The HUD can't tell a new ball drop from a restart, as both give the same result.
  if (is(panel.restartButton) || is(panel.newBallDropButton)) co_return ResultEnum::Restart;
  // The names cross over here: mainMenuButton gives EndRound, while saveButton gives MainMenu.
  if (is(panel.mainMenuButton)) co_return ResultEnum::EndRound;
  if (is(panel.saveButton)) co_return ResultEnum::MainMenu;
  if (is(panel.invitationsButton)) co_return co_await ShowInvitations();
  if (is(panel.speedButton)) co_return co_await ShowPuttingOptions(Options::Create(this, Options::Mode::GreenSpeed));
  if (is(panel.greensButton)) co_return co_await ShowPuttingOptions(Options::Create(this, Options::Mode::CourseChange));
  if (is(panel.concedeHoleButton)) co_return co_await ConcedeHole();
  if (is(panel.suggestDropButton)) {
    // The command's outcome isn't read, so DropGame follows however it ends.
    co_await Call(DropGameCommand::Create(this));
    co_return ResultEnum::DropGame;
  }
  if (is(panel.pickUpBallButton)) {
    const auto pickUp = PickUpBallCommand::Create(this);
    co_await hudCommand->RunInFront(pickUp, InFront::Takes::Play);
    // Read after the HUD has run the command, which is why pickUp is kept. Any outcome but
    // PickedUp becomes None.
    co_return pickUp->result == PickUpBallCommand::Result::PickedUp ? ResultEnum::PickUpBall : ResultEnum::None;
  }
  if (const auto overlay = CreateOverlay(clicked)) co_await ShowOverlay(overlay);
  co_return ResultEnum::None;  // also for the close button, the cover and the back key
}

// Hands the same screen back, so that a return statement can wrap its creation.
static Ref<BaseCommand> OverDimmedCourse(const Ref<BaseCommand>& screen) {
  CourseCoverPanel::ShowBehind(*screen);
  return screen;
}

// Only creates and configures the screen; ShowOverlay runs it. The scorecards and the hole info
// come without the dimmed cover that the other screens get.
Ref<BaseCommand> InGameMenuCommand::CreateOverlay(const GameObject* clicked) {
  const InGameMenuPanel& panel = *inGameMenuPanel;
  if (clicked == panel.scorecardButton->gameObject) {
    if (GameLogic::IsVelMoraGame()) return VelMoraScoreCardCommand::CreateInGame(this);
    return ScoreCardCommand::CreateInGame(this, ScorecardSection::Score, true);
  }
  if (clicked == panel.holeInfoButton->gameObject) {
    const auto holeInfo = HoleInfoCommand::Create(this, ScreensInFront::SecondsForPage());
    holeInfo->activatedFromMenu = true;
    return holeInfo;
  }
  if (clicked == panel.profileButton->gameObject) {
    const auto profile = ShowProfileCommand::Create(this, PlayerLogic::CurrentPlayer());
    profile->showResumeTimer = true;
    return OverDimmedCourse(profile);
  }
  if (clicked == panel.optionsButton->gameObject) {
    // Generic because the two options commands are different types. Its return type is the same
    // for both, which the conditional below needs.
    const auto open = [](const auto& options) {
      options->openedIn = OptionsLogic::OpenedIn::Game;
      return OverDimmedCourse(options);
    };
    return DeviceLogic::IsDesktopBuild() ? open(OptionsDesktopCommand::Create(this))
                                         : open(TopOptionsCommand::Create(this));
  }
  if (clicked == panel.friendsButton->gameObject) return OverDimmedCourse(FriendsCommand::CreateWithTimer(this));
  return nullptr;
}

Routine InGameMenuCommand::ShowOverlay(Ref<BaseCommand> overlay) {
  // Started but not awaited, so the HUD menu's reaction doesn't hold up the screen.
  StartRoutine(hudCommand->menu->OnInGameMenuSelection());
  co_await hudCommand->RunInFront(overlay);
}

RoutineOf<InGameMenuCommand::ResultEnum> InGameMenuCommand::ShowInvitations() {
  const auto invites = InvitesCommand::Create(this);
  co_await ShowOverlay(OverDimmedCourse(invites));
  // PlayGame and NoGame need a follow-up; any other end state just closes the menu.
  if (invites->substate == InvitesCommand::EndState::PlayGame) co_return ResultEnum::JoinGame;
  if (invites->substate == InvitesCommand::EndState::NoGame) {
    // NoGame has to come with an invitation, as its session id is read unchecked. The menu command
    // lasts until this request is done.
    co_await InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(this), invites->invitation->actorSessionId,
                                                      invites->declineReason);
  }
  co_return ResultEnum::None;
}

RoutineOf<InGameMenuCommand::ResultEnum> InGameMenuCommand::ShowPuttingOptions(
    Ref<PracticePuttingOptionsCommand> options) {
  // Unlike the other screens, this one slides the menu out first and doesn't start
  // OnInGameMenuSelection.
  inGameMenuPanel->ClosePanel();
  co_await hudCommand->RunInFront(options);
  const bool changesCourse = options->result == PracticePuttingOptionsCommand::Result::ChangeCourse;
  co_return changesCourse ? ResultEnum::PracticePuttingReset : ResultEnum::None;
}

RoutineOf<InGameMenuCommand::ResultEnum> InGameMenuCommand::ConcedeHole() {
  const auto concede = co_await Call(ConcedeHoleCommand::Create(this));
  switch (concede->result) {
    case ConcedeHoleCommand::Result::Concede: co_return ResultEnum::Conceded;
    // The panel hides the entry if the maximum was reached when the menu opened, but the command
    // can still report it, so it has its own result.
    case ConcedeHoleCommand::Result::ConcedeMaximumReached: co_return ResultEnum::ConcedeMaximumReached;
    default: co_return ResultEnum::None;
  }
}
