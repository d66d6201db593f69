/*
 * Takes the player through one loaded hole: first the avatar's view and the dialogs that precede
 * play, then the shots, then the scorecard. `RunInternal` awaits these steps in order and turns
 * their outcome into `result`, which tells the caller how the hole ended. HUD notifications and
 * chat activity arrive in between and pause, resume, lock or end the running steps. For this they
 * share `isHudActive` and the references to the child commands, so a command that the menu has to
 * pause must be stored in its field before it runs.
 */
#include "play/game/flow/PlayHoleCommand.h"

#include "clubs/passes/CountryClubUsePassCommand.h"
#include "core/commands/InputLock.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "menu/SystemMessageCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "multiplayer/end/MPMessageCommand.h"
#include "multiplayer/game/MPTurnIndicatorPanel.h"
#include "multiplayer/game/PlayMpShotCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/records/NextShotPotential.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/game/holeinfo/HoleInfoCommand.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/messages/PostShotLogic.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/adverts/AdLogic.h"
#include "shop/gear/sponsors/SetSponsorSettingsCommand.h"
#include "shop/gear/sponsors/SponsorAutoActivation.h"
#include "social/chat/MPChatCommand.h"
#include "social/sharing/TwitterTweetCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/session/SessionLogic.h"
#include "state/session/SessionMessages.h"
#include "tournaments/rounds/ClosedRound.h"
#include "tutorial/state/FteEventLogic.h"

namespace {
// Shows the avatar's view, which was loaded with the hole. If that fails, a breadcrumb says why.
bool ActivateAvatarView() {
  // Returns false so that a failing step can report and leave in one statement. The ids of the
  // cached views follow the message directly, hence the space at the end of each text.
  const auto fail = [](const std::string& why) {
    ErrorTrackingManager::LeaveBreadcrumb(why + Join(CoverageLoaderCache::GetAllCoverageIds(), ","));
    return false;
  };
  const CoverageDef* view = CameraLogic::FindAvatarCamera();
  if (!view) return fail("Unable to find Avatar Camera Coverage. ");
  CoverageLoader* loader = CoverageLoaderCache::Find(*view);
  if (!loader) return fail("Unable to find loader coverage for: ");
  return GameCamera::Instance()->ActivateCoverage(loader) || fail("Activating failed for coverage: ");
}

bool IsShownAndCached(const CoverageDef& view) {
  // Both conditions count: a view that is still active but has left the cache has to be loaded
  // again.
  return GameCamera::Instance()->activeCoverageDef == view && CoverageLoaderCache::Contains(view);
}

// Only the player's own shots show the aimer.
void SetUpShotInScene() {
  const bool isOwn = GameLogic::Game().activePlayerGameSession == GameLogic::LocalMultiplayerSession();
  RenderObjectController::Instance()->SetupShot(GameLogic::ActiveSession().shotParameters, isOwn);
}

void SetUpHoleInScene() {
  GameLogic::Game().nextShotPotential = NextShotPotential::None;
  // On the practice green every putt begins a new hole, so the player's flagstick setting is kept.
  if (!GameLogic::IsInPracticePutting()) GameLogic::ActiveShot().isFlagstickVisible = true;
  RenderObjectController::Instance()->SetupHole();
  SetUpShotInScene();
}

void PassTurn(GameSession& game) {
  // Without a room, or if the actor is not in it, the active player stays as it was, but the
  // players are marked as loading all the same.
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto next = room ? RavorerLogic::FindActorByNum(*room, game.nextUserActorNum) : nullptr;
  GameLogic::MarkAllPlayersAsLoading();
  if (next) game.activePlayerGameSession = game.FindPlayerGameSessionByPlayerId(next->userId);
}
}  // namespace

Routine PlayHoleCommand::RunInternal() {
  // Chat can open while the dialogs are still up, long before there is a HUD, so `OnChatActivity`
  // has to cope with a missing one.
  MPChatCommand::onActivity->Add(this, &PlayHoleCommand::OnChatActivity);
  if (!co_await ShowFirstView()) {
    // A missing picture must not cost the player the round, so the server keeps the game.
    result = Result::GameResumable;
    co_return;
  }
  SetUpHoleInScene();

  // Each dialog asks `SecondsToAnswer` anew, so time spent on the sponsor shortens what is left
  // for the club pass and the hole information.
  co_await OfferSponsor();
  if (!co_await OfferClubPass()) {
    result = Result::ExitMainMenu;
    co_return;
  }
  FteEventLogic::LogFteGameStart();
  // In practice putting the information would come up again for every putt.
  if (OptionsLogic::Options().holeInfoEnabled.Get() && !GameLogic::IsInPracticePutting()) {
    co_await Call(HoleInfoCommand::Create(this, SecondsToAnswer()));
  }
  if (GameLogic::HasMultiplePlayers()) co_await ShowMultiplayerMessages();

  CreateHud();
  const Result ofShots = co_await PlayShotsOnHole();
  DestroyHud();
  ImageLoader::Purge(HoleInfoPanel::PictureUrls());
  // `None` means that the hole was played to its end. Any other outcome leaves the hole early and
  // skips the scorecard, as does a game that is already complete.
  if (ofShots == Result::None && !GameLogic::Game().isComplete) co_await ShowScorecard();
  result = ofShots == Result::None ? Result::HoleComplete : ofShots;
}

void PlayHoleCommand::Exit(Result how) {
  // The result is stored first, so that it is in place when the base class ends the command.
  result = how;
  BaseCommand::Exit();
}

// Before the first shot

RoutineOf<bool> PlayHoleCommand::ShowFirstView() {
  // Repeats until the view is active or the player gives up. Clearing the cache makes the next
  // attempt load afresh instead of finding the same loader again. If no avatar camera is found,
  // nothing is loaded and the dialog returns, so the loop can't spin without an answer from the
  // player.
  while (!ActivateAvatarView()) {
    if (!co_await ShowCoverageErrorDialog()) co_return false;
    CoverageLoaderCache::Clear();
    if (const CoverageDef* view = CameraLogic::FindAvatarCamera()) {
      co_await Call(LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::None));
    }
  }
  co_return true;
}

// Returns whether the player wants to try again.
RoutineOf<bool> PlayHoleCommand::ShowCoverageErrorDialog() {
  const ErrorDialogCommand::Buttons buttons{{ErrorDialogAction::Close, StringTable::GetExpandedString("button.cancel")},
                                            {ErrorDialogAction::Retry, StringTable::GetExpandedString("button.retry")}};
  const auto dialog =
      co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("error.header.assetError"),
                                               StringTable::GetString("error.text.errorTryAgain"), buttons));
  // Only an explicit retry counts; any other way of closing the dialog gives up.
  co_return dialog->result == ErrorDialogAction::Retry;
}

// The server drops a player after 90 seconds, which include loading and all dialogs.
double PlayHoleCommand::SecondsToAnswer() const {
  constexpr double longestWait = 60, least = 5;
  // If 40 seconds have passed since `awaitedSince`, 20 are left; after 58 seconds the remaining 2
  // are raised to 5, so that a dialog doesn't vanish at once. The configured timeout is applied
  // last and so wins even over the minimum. `awaitedSince` has to be set before the command runs:
  // with its default of 0, the result falls to the minimum once the clock reaches 55.
  const double left = awaitedSince + longestWait - Clock::RealTime();
  return std::min<double>(std::max(left, least), MobileConfigRepository::Vars().multiplayer.dialogTimeout);
}

Routine PlayHoleCommand::OfferSponsor() {
  using Outcome = SetSponsorSettingsCommand::Result;
  if (!SetSponsorSettingsCommand::CanSelectSponsor()) co_return;
  const auto settings = SetSponsorSettingsCommand::Create(this, SecondsToAnswer());
  co_await Call(settings);
  const Outcome outcome = settings->result;
  // A purchase is announced in every case, since it has a cost to show, but an activation only if
  // the sponsor display is wanted. Other outcomes pass silently.
  if (outcome == Outcome::AutoPurchased ||
      (outcome == Outcome::AutoActivated && GameLogic::ShowActiveSponsorDisplay())) {
    const auto announcement = Own(CreateSponsorAutoActivation());
    co_await announcement->AnimateInAndWait(outcome == Outcome::AutoPurchased, settings->resultCost);
    announcement->Destroy();
  }
}

// Returns whether the game goes on: a battle can't be played without a pass.
RoutineOf<bool> PlayHoleCommand::OfferClubPass() {
  if (!GameLogic::ShowCountryClubPass() || !CountryClubUsePassCommand::CanUsePass()) co_return true;
  countryClubUsePassCommand = CountryClubUsePassCommand::Create(this, SecondsToAnswer());
  co_await Call(countryClubUsePassCommand);
  // Outside battles the answer doesn't matter. In a battle, any result but `PassUsed` makes
  // `RunInternal` leave for the main menu.
  co_return !GameLogic::IsBattle() || countryClubUsePassCommand->result == CountryClubUsePassCommand::Result::PassUsed;
}

Routine PlayHoleCommand::ShowMultiplayerMessages() {
  if (GameLogic::ShouldDisplayFinalHoleMessage()) co_await Call(MPMessageCommand::Create(this));
  // The reference is taken after one wait and last used before the next, so it is not held while
  // the game state can change.
  const std::string& surface = GameLogic::ActiveShot().startSurfaceId;
  // The banner belongs to the start of a hole. A player who comes back to a ball on the fairway
  // goes straight to the shot.
  if (surface != "Tee" && surface != "Tee Box") co_return;
  const auto banner = Own(CreateMPTurnIndicatorPanel());
  co_await banner->Show(GameLogic::Game().ActivePlayer());
  banner->Destroy();
}

void PlayHoleCommand::CreateHud() {
  hudCommand = HUDCommand::Create(this);
  // The handler is added before the HUD runs, so that no early notification is lost.
  hudCommand->onNotify.Add(this, &PlayHoleCommand::OnHudNotification);
  hudCommand->Run();

  minimapCommand = MinimapCommand::Create(this);
  minimapCommand->Run();
}

// The shots

// Returns `None` when the hole was played to its end.
RoutineOf<PlayHoleCommand::Result> PlayHoleCommand::PlayShotsOnHole() {
  // A command that starts while the menu is open would not be suspended with the others.
  const Until playGoesOn([this] { return IsRunning() && !isHudActive; });
  // The active hole session is looked up again on each pass. If the hole is already complete, no
  // shot is played and the result is `None`.
  for (int shots = 0; !GameLogic::Game().ActiveHoleSession()->isComplete; ++shots) {
    if (SessionLogic::IsUrgentMessageQueued()) co_await ShowUrgentMessages();
    co_await NextFrame();
    co_await playGoesOn;
    // The first shot was prepared while the hole loaded.
    if (shots > 0) co_await PrepareNextShot();
    // Preparing a shot may load a view, and the menu can open meanwhile, so the wait is repeated
    // before the shot starts.
    co_await playGoesOn;
    hudCommand->Refresh();
    minimapCommand->Refresh();
    if (ClosedRound::IsUnannounced() && !co_await AskToContinue()) co_return Result::ExitMainMenu;
    const Result ending = co_await (GameLogic::IsMultiplayer() ? PlayMultiplayerShot() : PlaySinglePlayerShot());
    // `None` lets the loop go on, and the hole session then decides whether another shot follows.
    if (ending != Result::None) co_return ending;
  }
  co_return Result::None;
}

Routine PlayHoleCommand::ShowUrgentMessages() {
  const auto messages = SystemMessageCommand::Create(this);
  messages->urgentMessagesOnly = true;
  {
    // The lock ends with this block, so the HUD accepts input again before it shows its message.
    const InputLock hud({hudCommand});
    co_await Call(messages);
  }
  if (!messages->deepLink) co_return;
  // Following the link now would break off the hole, so it is kept and the player is told that it
  // opens after the game.
  DeepLinkReceiver::KeepForMenu(messages->deepLink);
  hudCommand->Message(StringTable::GetString("DeepLink.AfterGame"));
}

RoutineOf<bool> PlayHoleCommand::AskToContinue() {
  // The locks and the pause last until the player has answered, because they are locals of this
  // coroutine.
  const InputLock hud({hudCommand, minimapCommand});
  const NotificationManagerCommand::Pause banners;
  co_return co_await ClosedRound::AskToContinue(Ref<BaseCommand>(this));
}

Routine PlayHoleCommand::PrepareNextShot() {
  // The new shot's defaults are set before the view is looked up and the scene is built from them.
  // The order matters to `SetUpShotInScene`, which hands over the shot parameters.
  GameLogic::SetShotDefaults();
  if (const CoverageDef* view = CameraLogic::FindAvatarCamera(); view && !IsShownAndCached(*view)) {
    // Kept in a field so that `PlayCommands` can pause the loading while a HUD screen is open.
    loadCoverageCommand = LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate);
    co_await Call(loadCoverageCommand);
  }
  const GameSession& game = GameLogic::Game();
  if (const auto teammate = game.FindTeammateSessionByUserId(game.ActivePlayer()->userId)) {
    teammate->shotParameters->isBallVisible = false;
  }
  SetUpShotInScene();
}

RoutineOf<PlayHoleCommand::Result> PlayHoleCommand::PlaySinglePlayerShot() {
  // The field knows the shot only as a `BaseCommand`, for pausing; the local reference keeps the
  // type that has the `result`.
  const auto shot = PlayShotCommand::Create(this, hudCommand, minimapCommand);
  playShotCommand = shot;
  co_await shot->RunAndWait();
  const bool isPractice = GameLogic::IsInPracticePutting();
  if (!isPractice && AdLogic::IsTwitterSponsorActive(GameLogic::Game().tournamentId) &&
      PostShotLogic::LastShotIsBirdie()) {
    co_await Call(TwitterTweetCommand::Create(this));
  }
  shot->Destroy();

  // Whatever the shot's own result, a practice putt ends the hole here, and so the loop in
  // `PlayShotsOnHole` runs only once.
  if (isPractice) co_return Result::PracticeShotTaken;
  switch (shot->result) {
    case PlayShotCommand::Result::EndGame: co_return Result::GameEnded;
    case PlayShotCommand::Result::Disqualified: co_return Result::Disqualified;
    default: co_return Result::None;
  }
}

RoutineOf<PlayHoleCommand::Result> PlayHoleCommand::PlayMultiplayerShot() {
  const auto turn = PlayMpShotCommand::Create(this, hudCommand, minimapCommand);
  playShotCommand = turn;
  co_await Call(turn);
  // Overwritten on every turn, so that `ShowScorecard` sees the value of the last one.
  wasEndUnseen = turn->wasUnseen;
  if (turn->result == PlayMpShotCommand::Result::ResumeGame) co_return Result::GameResumable;
  if (turn->result == PlayMpShotCommand::Result::EndIncompleteGame) co_return Result::GameEnded;
  // The turn passes only if nothing has set `result` meanwhile and the next actor is known; -1
  // stands for none.
  if (result == Result::None && GameLogic::Game().nextUserActorNum != -1) PassTurn(GameLogic::Game());
  co_return result;
}

void PlayHoleCommand::DestroyHud() {
  hudCommand->Destroy();
  minimapCommand->Destroy();
  // If this stayed true, `OnResume` would wake only the HUD and leave the scorecard suspended.
  isHudActive = false;
}

Routine PlayHoleCommand::ShowScorecard() {
  // The scorecard shows the hole just played, so it has to start before `currentHoleIndex` changes.
  GameSession& game = GameLogic::Game();
  // With 18 holes the last has index 17, and 17 + 1 >= 18 completes the game.
  if (game.currentHoleIndex + 1 >= int(game.holeSessions.size())) game.isComplete = true;  // nothing is left to play
  const auto section = game.IsShootouts() ? ScorecardSection::Shootouts : ScorecardSection::Score;
  const auto seconds = wasEndUnseen ? std::optional(5.0) : std::nullopt;
  scoreCardCommand = ScoreCardCommand::CreateInGame(this, section, false, seconds);
  // Started without waiting, so that the index can change and the next hole can be loaded while
  // the scorecard is open.
  scoreCardCommand->Run();
  ++game.currentHoleIndex;
  // Listeners already see the next hole's index. After the last hole it equals the number of hole
  // sessions, so `isComplete` has to be checked before it is used.
  onShowScorecard.Raise();

  co_await scoreCardCommand->Wait();
  scoreCardCommand->Destroy();
}

void PlayHoleCommand::SetReadyToContinue() {
  // A call that comes before there is a scorecard has no effect.
  if (scoreCardCommand) scoreCardCommand->ReadyToContinue();
}

// Events during the hole

void PlayHoleCommand::OnHudNotification(HUDCommand::Notification notification) {
  using Notification = HUDCommand::Notification;
  switch (notification) {
    case Notification::Activated:
      // Set before the commands are suspended, so that `PlayShotsOnHole` starts no new one behind
      // the open screen.
      isHudActive = true;
      SuspendMany(PlayCommands());
      break;
    case Notification::Deactivated:
      isHudActive = false;
      ResumeMany(PlayCommands());
      break;
    // The exits go through `Exit` because they have to end the hole even in the middle of a shot.
    case Notification::MainMenu: Exit(Result::ExitMainMenu); break;
    case Notification::Restart: Exit(Result::ExitRestart); break;
    case Notification::JoinGame: Exit(Result::JoinGame); break;
    case Notification::PracticePuttingRestart: Exit(Result::PracticePuttingReset); break;
    case Notification::ConcedeMaximumReached:
      ShowPopupMessagesCommand::Create(this, StringTable::GetString("Generic.ConcedeLimitReached"), 3)->RunAndDestroy();
      break;
    case Notification::PickUpBall:
    case Notification::GameResult: break;  // handled by PlayMpShotCommand
  }
}

BaseCommand::Commands PlayHoleCommand::PlayCommands() const {
  // The HUD is left out, since it has to keep running while its own screen is open. A reference is
  // empty until its command is first created, such as `loadCoverageCommand` before a new view is
  // needed.
  return {loadCoverageCommand, minimapCommand, playShotCommand};
}

void PlayHoleCommand::OnSuspend() { SuspendChildCommands(); }

void PlayHoleCommand::OnResume() {
  // With a HUD screen open, the play commands stay paused until `Deactivated` arrives.
  if (isHudActive) return ResumeMany({hudCommand});
  ResumeChildCommands();
}

// `wasOpen` is the state before the change: an open chat closes now, and the HUD accepts input again.
void PlayHoleCommand::OnChatActivity(bool wasOpen) {
  if (!hudCommand) return;
  // If `wasOpen` is false, the chat opens now and `chatting` holds the lock until the next change.
  LockWhile(!wasOpen, chatting, {hudCommand});
}
