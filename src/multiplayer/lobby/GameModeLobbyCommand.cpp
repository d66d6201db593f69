/*
 * Runs the lobby screen: it builds header, panels and chat, picks the lobby that fits the player's
 * role, and turns that lobby's states and result into what is shown and into its own result. With
 * an existing game, Create() is followed by Init(), which builds the panels; a rematch builds them
 * at once and gets its game later through InitHostRematchRavorerGame(). RunInternal() then starts
 * the lobby and the timeout and serves clicks until something calls Exit(). `screen` carries the
 * panels, the game and the queued events, and is passed to each lobby on creation, so it has to be
 * filled first.
 */
#include "multiplayer/lobby/GameModeLobbyCommand.h"

#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "menu/header/HeaderEntry.h"
#include "menu/title/BackdropCoverCommand.h"
#include "multiplayer/invite/GameModeLobbyPlayersCommand.h"
#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "multiplayer/lobby/GameModeLobbyPanel.h"
#include "multiplayer/lobby/guest/GameModeGuestLobbyCommand.h"
#include "multiplayer/lobby/host/GameModeHostLobbyCommand.h"
#include "multiplayer/lobby/matched/GameModeAutoLobbyCommand.h"
#include "multiplayer/settings/GameModeData.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "social/FriendsLoaderCommand.h"
#include "social/chat/ChatLogic.h"
#include "social/chat/GameModeChatCommand.h"
#include "state/session/SessionLogic.h"
#include "ui/PanelLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/ConfirmPanel.h"

// Builds no panels yet, because they need the game mode data. Init() must follow before the
// command runs.
Ref<GameModeLobbyCommand> GameModeLobbyCommand::Create(BaseCommand* parent, std::shared_ptr<RavorerGame> game,
                                                       std::optional<WelcomeEvent> welcomeEvent,
                                                       Ref<LobbyEventQueue> preLobbyEvents) {
  const auto command = CreateAs<GameModeLobbyCommand>(parent);
  command->screen.ravorerGame = std::move(game);
  command->screen.welcomeEvent = std::move(welcomeEvent);
  command->screen.preLobbyEvents = std::move(preLobbyEvents);
  return command;
}

void GameModeLobbyCommand::Init(const std::shared_ptr<GameModeData>& gameModeData) {
  screen.gameModeData = gameModeData;
  CreateDependencies(gameModeData->gameIdentifier);
}

// While there is no game, IsHost() is true and IsAutoLobby() false, so the panels are built for a
// host. They come before the host lobby, which receives `screen` with the panels already in it.
Ref<GameModeLobbyCommand> GameModeLobbyCommand::Create(BaseCommand* parent,
                                                       std::shared_ptr<IGameModeData> rematchData) {
  const auto command = CreateAs<GameModeLobbyCommand>(parent);
  command->screen.gameModeData = std::move(rematchData);
  command->CreateDependencies({});
  command->rematchLobby = GameModeHostLobbyCommand::Create(command, command->screen);
  // Set in advance, so that CreateActiveLobby() keeps this lobby instead of choosing one.
  command->activeLobbyCommand = command->rematchLobby;
  return command;
}

void GameModeLobbyCommand::InitHostRematchRavorerGame(const std::shared_ptr<RavorerGame>& game,
                                                      const Ref<LobbyEventQueue>& events) {
  // Ignored for a lobby that wasn't created as a rematch, and once the player has become a guest.
  if (!rematchLobby) return;
  // The game must be stored before IsHost() is asked below, which would otherwise still answer
  // true. The session gets it again here because RunInternal() may already have stored null.
  screen.ravorerGame = ClientSession::Instance().activeRavorerGame = game;
  // Fills the panel a second time, now with the identifier read from the game's name.
  screen.lobbyPanel->Init(*screen.gameModeData, MpGameIdentifier::CreateFromNameString(game->name), IsHost(), false);
  if (IsHost()) {
    rematchLobby->InitRestart(game, events);
  } else {
    // The guest lobby finds the queue in `screen`, so it must be there before that lobby is
    // created.
    screen.preLobbyEvents = events;
    BecomeGuestOfRematch();
  }
}

// A rematch keeps the previous host, so this player becomes a guest.
void GameModeLobbyCommand::BecomeGuestOfRematch() {
  // Read before the host lobby is destroyed, as it decides whether the new lobby must be started
  // here.
  const bool isOpen = rematchLobby->IsRunning();
  // Unsubscribed first, so that the end of the old lobby isn't taken for the end of the whole
  // screen.
  rematchLobby->onComplete.RemoveAll(this);
  std::exchange(rematchLobby, nullptr)->Destroy();
  playerCommand->Destroy();
  screen.playersPanel->Destroy();
  // The guest lobby is created after this, so that it is given the new players panel and not the
  // destroyed one.
  CreatePlayersPanel();
  activeLobbyCommand = GameModeGuestLobbyCommand::Create(this, screen);
  if (!isOpen) return;  // RunInternal() will start the lobby
  // The lobby is already chosen, so this only attaches the handlers to it.
  CreateActiveLobby();
  activeLobbyCommand->Run();
}

// The screen

void GameModeLobbyCommand::CreateDependencies(const std::optional<MpGameIdentifier>& gameIdentifier) {
  // The order matters: the chat is placed at a locator of the lobby panel, so the panel must exist
  // first.
  CreateHeader();
  BackdropCoverCommand::CreateAndRun(this, ColorLogic::MatchPlay);
  screen.lobbyPanel = Own(CreateGameModeLobbyPanel());
  screen.lobbyPanel->Init(*screen.gameModeData, gameIdentifier, IsHost(), IsAutoLobby());
  CreatePlayersPanel();
  chatCommand = GameModeChatCommand::Create(this, screen.ravorerGame, screen.lobbyPanel->chatLocator);
  chatCommand->Run();
}

// Also used when a rematch host turns into a guest. The caller has to destroy the previous panel
// and command.
void GameModeLobbyCommand::CreatePlayersPanel() {
  screen.playersPanel = Own(CreateGameModeLobbyPlayersPanel());
  playerCommand = GameModeLobbyPlayersCommand::Create(this, screen.playersPanel);
  playerCommand->Run();
}

void GameModeLobbyCommand::CreateHeader() {
  const auto handle = HeaderCommand::TemplateAllExceptCC();
  handle->Init(GameModeLogic::HeaderForGameType(screen.gameModeData->GetGameType()), HeaderMode::Sub,
               ColorLogic::ProfileHeader);
  handle->SetSubheader("GameMode.Lobby");
  handle->forceFullAnimation = true;
  // The handler starts Leave() as a routine of its own, independent of the click loop in
  // HandleButtons().
  handle->onBackButton.Add(this, &GameModeLobbyCommand::OnBackButton);
  HeaderEntry::Show(this, handle);
}

void GameModeLobbyCommand::Destroyed() {
  if (result != CommandResult::Play) ChatLogic::EndChat();  // the next room has its own chat
}

// Before a rematch has a game, the player counts as its host.
bool GameModeLobbyCommand::IsHost() const {
  return !screen.ravorerGame || RavorerLogic::IsHost(*screen.ravorerGame, ClientSession::Instance().userId);
}
bool GameModeLobbyCommand::IsAutoLobby() const {
  // Both numbers must be 0. A game with moderator 0 and one reserved slot is not a matched one,
  // and IsHost() then decides which lobby runs.
  return screen.ravorerGame && screen.ravorerGame->moderatorActorNum == 0 && screen.ravorerGame->reservedSlots == 0;
}

// Only the chat and the players command pause with the panel. The active lobby and the timeout
// aren't suspended here.
void GameModeLobbyCommand::SetSubPanelVisiblity(bool visible) {
  PanelLogic::SetPanelVisibility(screen.lobbyPanel, visible);
  if (visible) {
    ResumeMany({chatCommand, playerCommand});
  } else {
    SuspendMany({chatCommand, playerCommand});
  }
}

Routine GameModeLobbyCommand::EditEquipment() {
  SetSubPanelVisiblity(false);
  co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(this));
  SetSubPanelVisiblity(true);
}

// The lobby

Routine GameModeLobbyCommand::RunInternal() {
  // The lobby starts only after the friends are loaded; a cached list skips the wait.
  if (!SessionLogic::IsFriendListCachedFor(FriendListCacheType::Friends)) {
    co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::Friends));
  }
  // Still null for a rematch without a game; InitHostRematchRavorerGame() sets it later.
  ClientSession::Instance().activeRavorerGame = screen.ravorerGame;
  // The handlers are attached before Run(), so that the first state change isn't missed.
  CreateActiveLobby();
  timer = StartRoutine(LobbyTimer());
  activeLobbyCommand->Run();
  // The click loop has no end of its own, so the screen closes through Exit(), called from
  // Leave(), OnLobbyComplete() or LobbyTimer().
  co_await HandleButtons();
}

void GameModeLobbyCommand::CreateActiveLobby() {
  if (!activeLobbyCommand) {
    // Asked before IsHost(), because a matched game can have a player for whom that is true as
    // well.
    if (IsAutoLobby()) {
      activeLobbyCommand = GameModeAutoLobbyCommand::Create(this, screen);
    } else if (IsHost()) {
      activeLobbyCommand = GameModeHostLobbyCommand::Create(this, screen);
    } else {
      activeLobbyCommand = GameModeGuestLobbyCommand::Create(this, screen);
    }
  }
  activeLobbyCommand->onStateChange.Add(this, &GameModeLobbyCommand::OnLobbyStateChange);
  activeLobbyCommand->onComplete.Add(this, &GameModeLobbyCommand::OnLobbyComplete);
}

Routine GameModeLobbyCommand::HandleButtons() {
  const auto clicks = screen.lobbyPanel->CreateClickListener();
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (loaderPanel) continue;  // The game begins.
    if (clicked == screen.lobbyPanel->editClubsButton->gameObject) {
      co_await EditEquipment();
    } else if (clicked == screen.lobbyPanel->teeOffButton->gameObject) {
      TeeOff();
    } else {
      // Neither of the two buttons was clicked, so it was the back action.
      co_await Leave();
    }
  }
}

// Asks first if there are guests, who can't stay without their host.
Routine GameModeLobbyCommand::Leave() {
  // The header's back button and the click loop can both get here, so a second call ends instead
  // of opening another dialog.
  if (leaveQuestion) co_return;
  if (screen.ravorerGame && RavorerLogic::HasGuests(*screen.ravorerGame, ClientSession::Instance().userId)) {
    leaveQuestion = ConfirmDialogCommand::Create(
        this, StringTable::GetString("FriendsAreYouSure"), StringTable::GetString("Lobby.LeaveGuests"),
        StringTable::GetString("Lobby.Leave"), StringTable::GetString("Lobby.Stay"));
    leaveQuestion->spendsOrDeletes = true;
    const auto question = co_await Call(leaveQuestion);
    // Any answer but Confirm keeps the lobby open.
    if (question->result != ConfirmDialogAction::Confirm) co_return;
  }
  Exit();
}

void GameModeLobbyCommand::TeeOff() {
  // Set before the lobby is told. From here on HandleButtons() skips clicks, until
  // OnLobbyStateChange() removes the panel for a state other than StartIntoGame.
  loaderPanel = Own(CreateGameModeLoadingPanel());
  loaderPanel->SetLabelsAndHideButtons("", StringTable::GetString("Lobby.StartingMatch"));
  activeLobbyCommand->HandleTeeOff();
}

void GameModeLobbyCommand::OnLobbyStateChange(LobbyState state) {
  const auto& panel = screen.lobbyPanel;
  panel->teeOffButton->SetEnabled(state == LobbyState::WaitingForTeeOff);
  panel->ShowWaitingToChooseTeams(state == LobbyState::WaitingForTeamSelection);
  // In a matched game the host may change, so the host's controls are switched again on each state
  // change. A player who isn't host sees the waiting label in all states but team selection; in
  // the other lobbies it belongs to WaitingForHost alone.
  if (IsAutoLobby()) {
    panel->SetVisuals(IsHost());
    panel->ShowWaitingForHost(!IsHost() && state != LobbyState::WaitingForTeamSelection);
  } else {
    panel->ShowWaitingForHost(state == LobbyState::WaitingForHost);
  }
  // Removed on each change and rebuilt only when the tee-off is awaited, so no lineup of former
  // teams stays on screen.
  panel->RemoveTeamLineup();
  if (activeLobbyCommand->IsWaitingForTeeOff() && screen.gameModeData->GetGameType() == GameType::AlternateShot) {
    panel->CreateTeamLineup(*screen.ravorerGame);
  }

  if (state == LobbyState::StartIntoGame) {
    // Otherwise the timeout could suspend the lobby and close the screen while the game is
    // starting.
    if (timer) timer->Stop();
  } else if (loaderPanel) {
    std::exchange(loaderPanel, nullptr)->Destroy();  // Somebody has left after the tee-off.
  }
}

void GameModeLobbyCommand::OnLobbyComplete(BaseCommand* /*lobby*/) {
  using LobbyResult = GameModePlayersLobbyCommand::Result;
  // Results without a counterpart, such as Error, leave the default Back.
  if (activeLobbyCommand->result == LobbyResult::PlayGame) result = CommandResult::Play;
  if (activeLobbyCommand->result == LobbyResult::Kicked) result = CommandResult::Kicked;
  if (activeLobbyCommand->result == LobbyResult::HostLeft) result = CommandResult::HostLeft;
  Exit();
}

// Timeout

Routine GameModeLobbyCommand::LobbyTimer() {
  // Only the host sees the countdown, but a guest may become the host later.
  screen.lobbyPanel->StartRoutine(screen.lobbyPanel->StartTimer(kLobbyTimeoutInSeconds));
  // This end point decides the timeout; the panel's countdown is only for display. With 300
  // seconds, the dialog comes five minutes after RunInternal() started the timer.
  const SteadyTime end = SteadyNow() + TimeSpan::FromSeconds(kLobbyTimeoutInSeconds);
  co_await Until([end] { return SteadyNow() >= end; });  // also counts while the device sleeps
  activeLobbyCommand->Suspend();                         // No game begins behind the dialog.
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetExpandedString("GameMode.Lobby"),
                                           StringTable::GetExpandedString("Lobby.TimeOut"),
                                           StringTable::GetExpandedString("button.ok")));
  // Reached once the dialog is closed. The result is still Back, so the chat ends too.
  Exit();
}
