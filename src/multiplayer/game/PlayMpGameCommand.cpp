/*
 * Runs a multiplayer game from its load screen to the menu, the invitation or the rematch that
 * follows. OnRun subscribes to the request queue and starts Play, which alternates between
 * PlayOnce and ResumeGame as long as the game ends as resumable, and deletes the saved game before
 * moving on. Notifications of the request queue cut in from outside: they suspend, resume or
 * destroy the playGameCommand that PlayOnce waits for. If an expired session was the cause,
 * hasActorSessionExpired tells PlayOnce so.
 */
#include "multiplayer/game/PlayMpGameCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "devices/SwingDeviceConnectCommand.h"
#include "events/EventDeepLinks.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/MatchNews.h"
#include "multiplayer/rematch/GameModeRematchData.h"
#include "multiplayer/rematch/RestartMpGameCommand.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/ResumeMpGameCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/game/flow/ILoadGamePanel.h"
#include "play/game/saved/DeleteSavedGameCommand.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "social/chat/ChatLogic.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "ui/Covered.h"
#include "ui/PanelLogic.h"

namespace {
// These events have their own screen, which shows the effect of the game.
DeepLinkPtr LinkAfterGame() {
  GameSession& game = GameLogic::Game();
  if (game.IsShootouts()) {
    const auto link = std::make_shared<ShootoutDeepLink>();
    link->shootoutId = game.inGameShootoutsNavSession->model.shootoutId;
    return link;
  }
  if (!game.IsWinnersCircle()) return nullptr;
  game.gameType = GameType::None;
  return std::make_shared<WinnersCircleDeepLink>();
}
}  // namespace

Ref<PlayMpGameCommand> PlayMpGameCommand::Create(BaseCommand* parent, const Ref<BasePanel>& loadGamePanel) {
  const auto command = TypedBaseCommand::Create(parent);
  if (loadGamePanel) command->Own(loadGamePanel);
  // The command owns the panel as a BasePanel and keeps the interface beside it. The cast gives
  // null if there is no panel or if it isn't an ILoadGamePanel.
  command->loadGamePanel = Ref<ILoadGamePanel>(dynamic_cast<ILoadGamePanel*>(static_cast<BasePanel*>(loadGamePanel)));
  return command;
}

void PlayMpGameCommand::OnRun() {
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, &PlayMpGameCommand::OnRequestQueueNotification);
  // Begins before Play, which may first wait for a swing device; events that arrive meanwhile are
  // handled too.
  MatchNews::Follow();
  StartRoutine(Play());
}

// The session may have expired just before this command began to listen, or while a device was being connected. The
// server has interrupted the match then. A shot in the winners' circle needs no place.
static bool HasLostPlace() {
  return GameLogic::IsMultiplayer() && !RavorerRequestHandler::Instance().IsActorSessionActive();
}

Routine PlayMpGameCommand::Play() {
  using Game = PlayGameCommand::Result;
  if (SwingDeviceManager::IsDeviceMode() && !SwingDeviceManager::isDeviceReady()) {
    // Lives only in this block, so the cover ends before PlayOnce hands the load panel on.
    const Covered below{loadGamePanel};
    co_await Call(SwingDeviceConnectCommand::Create(this));
  }
  // With the place already lost, no game is started and the loop below begins by resuming.
  Game ending = HasLostPlace() ? Game::Resumable : co_await PlayOnce();
  while (ending == Game::Resumable) {
    // ResumeGame has already set the result and dealt with the saved round, so this way out skips
    // DeleteGame.
    if (!co_await ResumeGame()) co_return co_await ReturnToMainMenu();
    ending = co_await PlayOnce();
  }
  switch (ending) {
    case Game::Complete: result = Result::Complete; break;
    case Game::Aborted: result = Result::Aborted; break;
    case Game::JoinGame: result = Result::JoinGame; break;
    case Game::Restarted: result = Result::Restarted; break;
    default: result = Result::Ended;  // also if the game couldn't start: the player must return to the menu
  }
  // Asks for the result to be shown after Aborted, JoinGame and Ended, but not after Complete or
  // Restarted. It is awaited, so the deletion is over before the next game or the menu starts.
  co_await DeleteGame(result != Result::Complete && result != Result::Restarted);
  if (result == Result::JoinGame) co_return JoinGame();
  if (result == Result::Restarted) co_return Rematch();
  co_await ReturnToMainMenu();
}

RoutineOf<PlayGameCommand::Result> PlayMpGameCommand::PlayOnce() {
  RoomPlace::HoldFor(this);
  std::optional<NotificationManagerCommand::Pause> noBanners;  // banners would cover the chest that the shot opens
  if (GameLogic::IsWinnerCircleGame()) noBanners.emplace();
  GameLogic::Game().swingDeviceType = SwingDeviceManager::swingDeviceMode();
  // Reset for each run: a flag left over from the last one would make this run count as resumable,
  // however it ended.
  hasActorSessionExpired = false;
  // Changes nothing while the listener from OnRun still follows this game. After a resume it adds
  // a new one, because the previous PlayOnce has stopped its own.
  MatchNews::Follow();
  GameLogic::MarkAllPlayersAsLoading();
  // Hands the load panel over and leaves null behind, so the next run can only get a panel that
  // ResumeGame has stored since.
  playGameCommand = PlayGameCommand::Create(this, std::exchange(loadGamePanel, nullptr));
  co_await playGameCommand->RunAndWait();

  MatchNews::Stop();
  BackDropCommand::CreateAndRun(nullptr, false);
  // Cleared before Destroy, so that later notifications find no game to suspend or destroy.
  const Ref<PlayGameCommand> game = std::exchange(playGameCommand, nullptr);
  game->Destroy();
  // The command was destroyed from outside in this case, so its own result says nothing about the
  // match.
  if (hasActorSessionExpired) co_return PlayGameCommand::Result::Resumable;
  ErrorTrackingManager::LeaveBreadcrumb("PlayMPGameCommand.OnPlayGameComplete: " + NameOf(game->result));
  co_return game->result;
}

// Returns whether the game continues.
RoutineOf<bool> PlayMpGameCommand::ResumeGame() {
  // A load panel is left here only if no game has taken it, as when the place was lost before the
  // first run. It goes before the resume command brings its own.
  if (loadGamePanel) PanelLogic::DestroyPanel(dynamic_cast<BasePanel*>(&*std::exchange(loadGamePanel, nullptr)));
  const auto resuming = co_await Call(ResumeMpGameCommand::Create(this, GameLogic::Game()));
  if (resuming->result == ResumeMpGameCommand::Result::PlayGame) {
    loadGamePanel = resuming->versusPanel;
    co_return true;
  }
  const bool hasForfeited = resuming->result == ResumeMpGameCommand::Result::Forfeit;
  result = hasForfeited ? Result::Aborted : Result::Ended;
  // After a forfeit the saved round isn't touched here; for other endings it is deleted if the
  // player has one.
  if (hasForfeited) co_return false;
  if (PlayerLogic::CurrentPlayer()->hasSavedGame) co_await DeleteSavedRound();
  co_return false;
}

Routine PlayMpGameCommand::DeleteGame(bool showsResult) {
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);  // don't offer to resume this game
  using Deletion = DeleteSavedMpGameCommand;
  const unsigned flags = Deletion::Quit | (showsResult ? Deletion::ShowResult : Deletion::None);
  const auto deletion = co_await Call(Deletion::Create(this, flags));
  // If another game follows at once, the saved round is left alone, even if the deletion above
  // didn't report success.
  const bool isFollowedByGame = result == Result::JoinGame || result == Result::Restarted;
  if (deletion->result == Deletion::Result::GameDeleted || isFollowedByGame) co_return;
  co_await DeleteSavedRound();
}

// Deletes only this game: the server may also have a saved round of the player.
Routine PlayMpGameCommand::DeleteSavedRound() {
  const auto deletion = DeleteSavedGameCommand::Create(this, DeleteSavedGameCommand::None);
  deletion->onlyGameId = GameLogic::Game().gameId;
  co_await Call(deletion);
}

// After the game

void PlayMpGameCommand::LeaveGame() {
  // Also tells OnRequestQueueNotification to ignore a session that expires from now on.
  GameLogic::Game().isComplete = true;
  ChatLogic::EndChat();
}

Routine PlayMpGameCommand::ReturnToMainMenu() {
  LeaveGame();
  if (AdLogic::ShowPostGameAdsOnPlatform()) {
    co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
  }
  BackDropCommand::CreateAndRun(nullptr, false);
  // Started without a parent, because this command destroys itself right after and the menu has to
  // remain.
  TopMainMenuCommand::Create(nullptr, LinkAfterGame())->Run();
  Exit();
  Destroy();
}

void PlayMpGameCommand::JoinGame() {
  LeaveGame();
  InvitationManager::GetJoinCommand()->Run();
  Exit();
  Destroy();
}

void PlayMpGameCommand::Rematch() {
  LeaveGame();
  std::shared_ptr<GameModeRematchData> settings;  // null for coin games, which have no lobby
  if (!GameLogic::IsCoinGame()) {
    const auto& results = ClientSession::Instance().multiplayerGameResults;
    settings = std::make_shared<GameModeRematchData>(GameLogic::Game(), results->gameEndResult.stake);
  }
  RestartMpGameCommand::Create(nullptr, GameLogic::Game().gameId, settings)->Run();
  Destroy();
}

// Request queue

// The suspended game shows nothing, so a slow check shows progress, but not in front of an offer to update the client.
void PlayMpGameCommand::ShowSessionCheck(RavorerRequestQueueCommand::Notification notification) {
  using enum RavorerRequestQueueCommand::Notification;
  constexpr double usualTime = 2;  // seconds
  // Only a recovery during a running game creates the loader. Otherwise sessionCheck stays null,
  // and the notifications that follow have nothing to show or hide.
  if (notification == BeginSessionRecovery && playGameCommand) {
    sessionCheck = MultiLoader::Create(this);
    sessionCheck->SetMessage(StringTable::GetString("webrequest.connecting"));
  }
  if (!sessionCheck) return;
  // An update offer can fall into a recovery: the loader is then requested at the beginning,
  // hidden for the offer, requested again after it and destroyed at the end of the recovery.
  if (notification == BeginSessionRecovery || notification == EndClientUpdate) sessionCheck->Show(usualTime);
  if (notification == BeginClientUpdate) sessionCheck->Hide();
  if (notification == EndSessionRecovery) std::exchange(sessionCheck, nullptr)->Destroy();
}

void PlayMpGameCommand::OnRequestQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  using Notification = RavorerRequestQueueCommand::Notification;
  // The game stands still during a recovery and goes on at its end, unless the session turns out
  // to have expired.
  if (notification == Notification::BeginSessionRecovery) SuspendMany({playGameCommand});
  if (notification == Notification::EndSessionRecovery) ResumeMany({playGameCommand});
  ShowSessionCheck(notification);
  // Without a running game there is nothing to end, and a complete game keeps its result instead
  // of being resumed.
  if (notification != Notification::ActorSessionExpired || !playGameCommand || GameLogic::Game().isComplete) return;
  // Set before Destroy, because the end of the command lets PlayOnce continue, and that reads the
  // flag.
  hasActorSessionExpired = true;
  playGameCommand->Destroy();
}
