/*
 * Carries a round from the loading screen to the end-of-game screens. `RunInternal` registers for
 * events, loads battle, gear and world data, then plays holes until the game is complete or a hole
 * result ends it early. While a hole's scorecard is up, `LoadNextHole` already loads the next one,
 * and then tells the running `PlayHoleCommand` that it may continue. Events arrive meanwhile
 * through handlers that share `game`, `playHoleCommand` and `endOfGameCommand` with the routines.
 * `OnExit` logs how the round ended, and `Destroyed` frees what it loaded.
 */
#include "play/game/flow/PlayGameCommand.h"

#include "avatar/BrandLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/end/TiebreakerTransitionCommand.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/sound/MusicCommand.h"
#include "play/game/flow/GameAnalytics.h"
#include "play/game/flow/ILoadGamePanel.h"
#include "play/game/flow/LoadGameCommand.h"
#include "play/game/flow/PlayHoleCommand.h"
#include "play/hud/end/EndOfGameCommand.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/course/HoleData.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/AmplitudeManager.h"
#include "services/ErrorTrackingManager.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "social/chat/MPChatCommand.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/session/SessionLogic.h"
#include "ui/device/DeviceLogic.h"

namespace {
// Hole results that end the game before its last hole.
struct EarlyEnd {
  PlayHoleCommand::Result ofHole;
  PlayGameCommand::Result ofGame;
  PlayGameCommand::GameCompletionState why;
};

const EarlyEnd* FindEarlyEnd(PlayHoleCommand::Result ofHole) {
  using Hole = PlayHoleCommand::Result;
  using Game = PlayGameCommand::Result;
  using Why = PlayGameCommand::GameCompletionState;
  // The table is static because the caller gets a pointer into it. A result not listed, such as
  // `HoleComplete`, gives null and lets the game go on.
  static constexpr EarlyEnd ends[] = {
      {Hole::GameResumable, Game::Resumable, Why::None},     {Hole::GameEnded, Game::Ended, Why::None},
      {Hole::ExitMainMenu, Game::Aborted, Why::SelfForfeit}, {Hole::ExitRestart, Game::Restarted, Why::None},
      {Hole::JoinGame, Game::JoinGame, Why::SelfForfeit},    {Hole::Disqualified, Game::Aborted, Why::SelfTimeout},
  };
  const auto* found = std::ranges::find(ends, ofHole, &EarlyEnd::ofHole);
  return found == std::end(ends) ? nullptr : found;
}

unsigned FirstLoadFlags() {
  using Load = LoadGameCommand;
  const bool allowsAds =
      !GameLogic::IsMultiplayer() && !SwingDeviceManager::IsDeviceMode() && !DeviceLogic::IsDesktopBuild();
  return Load::ShowGameLoader | Load::LoadBackdrop | Load::LoadGameLogicDependencies |
         (allowsAds ? Load::AllowAds : Load::None);
}
}  // namespace

Ref<PlayGameCommand> PlayGameCommand::Create(BaseCommand* parent, ILoadGamePanel* loadGamePanel) {
  const auto command = TypedBaseCommand::Create(parent);
  if (loadGamePanel) command->loadGamePanel = command->Own(Ref<ILoadGamePanel>(loadGamePanel));
  return command;
}

Routine PlayGameCommand::RunInternal() {
  // Set before anything else, since the handlers, `OnExit` and the steps below use it.
  game = GameLogic::ActiveGameSession();
  ShowLoadingHeader();
  RegisterHandlers();
  // The purge comes before `LoadSponsorPictures`, so it can't drop the pictures requested for this
  // game.
  ImageLoader::PurgeAll();
  InvitationManager::ClearCancelledGame();
  if (GameLogic::HasShotTimer()) StartListeningToRavorerEvents();
  LoadSponsorPictures();
  if (game->IsShootouts()) ShootoutsThemeBundleSessionCommand::Start(this, *game->inGameShootoutsNavSession);
  // If the battle or the gear can't be loaded, the command ends here with its result unchanged and
  // no hole is played.
  if (game->isBattle && !co_await GetBattleInfo(game->battleId)) co_return;
  if (!co_await LoadGearProgress()) co_return;
  co_await LoadGameAssets();
  PrepareForPlay();

  result = co_await PlayGame();
  // Any result but `None` is an early end, for which the end-of-game screens are skipped.
  if (result != Result::None) co_return;
  gameCompletionState = GameCompletionState::GameComplete;
  result = co_await HandleEndOfGame();
}

void PlayGameCommand::OnExit() {
  const auto opponent = game->IsMultiplayer() ? GameLogic::FindRemoteSession() : nullptr;
  // An opponent's forfeit takes precedence over any reason recorded before, even `GameComplete`.
  if (opponent && opponent->isForfeited) {
    gameCompletionState = GameCompletionState::OpponentLeft;
  } else if (gameCompletionState == GameCompletionState::None) {
    // Reached when no reason was recorded, for instance after a restart or when loading stopped
    // early.
    gameCompletionState = GameCompletionState::SelfForfeit;
  }
  GameAnalytics::LogGameEnd(*game, NameOf(gameCompletionState));
  NotificationManagerCommand::ReleaseDelayedNotifications();  // also if the player left the round
  RemoveLoadingHeader();
}

void PlayGameCommand::Destroyed() {
  RemoveLoadingHeader();
  ImageLoader::Remove(this);
  CoverageLoaderCache::Clear();
  // The command can be destroyed before it has run or before a hole was loaded, so each link is
  // checked.
  if (game && game->activeHoleData && game->activeHoleData->terrain) {
    game->activeHoleData->terrain->terrainData.DisposeTerrainData();
  }
}

// Before the first hole

void PlayGameCommand::ShowLoadingHeader() {
  navHandle = HeaderCommand::TemplateNoPlayerData();
  navHandle->Init("", HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->backButtonActive = false;
  HeaderEntry::Show(this, navHandle);
}

// The handle is cleared before the removal, so the later calls from `OnExit` and `Destroyed` pass
// null instead of a header already removed.
void PlayGameCommand::RemoveLoadingHeader() { HeaderEntry::Remove(std::exchange(navHandle, nullptr)); }

void PlayGameCommand::RegisterHandlers() {
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, &PlayGameCommand::OnRavorerRequestQueueNotification);
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PlayGameCommand::OnRavorerEvent);
}

// The end of the shot clock arrives as an event, which must not wait for the usual polling interval.
void PlayGameCommand::StartListeningToRavorerEvents() {
  PollingInterval::Add(this, MobileConfigRepository::Vars().multiplayer.pollingPeriod);
}

void PlayGameCommand::LoadSponsorPictures() {
  // The picture may arrive at any time during the round and goes straight into the session's field
  // given by `target`. The callback uses this command, which is why `Destroyed` calls
  // `ImageLoader::Remove`.
  const auto load = [this](const MobileConfig::SponsorAd& advert, Ref<Texture> GameSession::* target) {
    ImageLoader::Load(
        this, MediaProvider::GetInGameAdUrl(advert.imageUrl),
        [this, target](const std::string&, Texture* picture) { (*game).*target = Ref<Texture>(picture); });
  };
  const auto& adverts = MobileConfigRepository::Vars().advertisement;
  if (SessionLogic::HasPuttPreviewAd()) load(*adverts->puttPreviewAd, &GameSession::puttPreviewTexture);
  if (SessionLogic::HasRuvizuDidAd()) load(*adverts->ruvizuDidAd, &GameSession::ruvizuDidSponsorTexture);
}

// Returns true also if the club has no battle under way, and the round then goes on without battle
// data. The id is a copy, because it is filled in here when it comes empty.
RoutineOf<bool> PlayGameCommand::GetBattleInfo(std::string eventId) {
  if (eventId.empty()) {
    const auto club = New<GetCountryClubInfoRequest>(game->ActivePlayer()->csCountryClubId);
    if (!co_await Send(this, club, StringTable::GetString("webrequest.getclubinfo"))) co_return false;
    for (const CountryClubEvent& event : club->response->clubEvents) {
      // The search doesn't stop at the first match: with battles on in the first and third events,
      // the third one's id is used.
      if (event.battleOn) eventId = event.countryClubEventId;
    }
    AmplitudeManager::UpdateUserCountryClubProperties(*club->response);
  }
  if (eventId.empty()) co_return true;

  const auto battle = New<GetCCEventBattleInfoRequest>();
  battle->eventId = eventId;
  // The two excepted errors aren't shown to the player, but they still make the method return
  // false.
  const bool isAnswered =
      co_await Send(this, battle,
                    {.message = StringTable::GetString("webrequest.getbattleinfo"),
                     .shouldShowFailure = Except(ServerError::NoClashFound, ServerError::NoClashExists)});
  if (!isAnswered) co_return false;
  GameLogic::HandleCCEventInfo(*battle->response);
  co_return true;
}

RoutineOf<bool> PlayGameCommand::LoadGearProgress() {
  if (GearLogic::IsGearProgressLoaded()) co_return true;
  const auto gear = co_await Call(GearProgressCommand::Create(this));
  co_return gear->result == GearProgressCommand::CommandResult::Success;
}

// `LoadGameCommand` calls this when the hole is loaded. The players are put on the tee before the
// camera is looked up, so that the view fits the coming stroke. On a null result the loader skips
// the view.
const CoverageDef* PlayGameCommand::GetFirstCoverageDef() {
  GameLogic::MovePlayersToTee();
  GameLogic::SetShotDefaults();
  return CameraLogic::FindAvatarCamera();
}

Routine PlayGameCommand::LoadGameAssets() {
  const auto loader = LoadGameCommand::Create(this, LoadGameCommand::Mode::Game, FirstLoadFlags(), loadGamePanel);
  loader->coverageDefProvider = GetFirstCoverageDef;
  co_await Call(loader);
  // The loader may have closed and destroyed the panel, so the reference is dropped.
  loadGamePanel = nullptr;
}

void PlayGameCommand::PrepareForPlay() {
  if (MusicCommand* music = MusicCommand::Instance()) music->StopMusic();
  // Both options are set before the change handler is added, so setting them doesn't call
  // `UpdateChatCommand`, which runs once explicitly below.
  OptionsLogic::Options().chatInGameEnabled.Set(true);
  OptionsLogic::Options().chatBlocked.Set(false);
  NotificationManagerCommand::CreateAndRun();
  NotificationManagerCommand::EnableDelayedNotifications();
  if (game->IsMultiplayer()) {
    OptionsLogic::OnChatOptionChange->Add(this, &PlayGameCommand::UpdateChatCommand);
    UpdateChatCommand();
    *AdLogic::shouldShowMultiplayerLobbyAd = true;
  }
  BrandLogic::TrackInGameImpressions(*game);
}

// The holes

// Returns `None` when all holes have been played.
RoutineOf<PlayGameCommand::Result> PlayGameCommand::PlayGame() {
  RemoveLoadingHeader();
  while (!game->isComplete) {
    // A hole doesn't start while the command is suspended.
    co_await Until([this] { return IsRunning(); });
    if (const Result ending = co_await PlayHole(); ending != Result::None) co_return ending;
    if (AdLogic::ShowAdsOnPlatform() && AdLogic::ShouldShowBackNineInterstitial()) {
      co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::BackNine));
    }
  }
  co_return Result::None;
}

RoutineOf<PlayGameCommand::Result> PlayGameCommand::PlayHole() {
  playHoleCommand = PlayHoleCommand::Create(this);
  playHoleCommand->awaitedSince = awaitedSince;
  playHoleCommand->onShowScorecard.Add(this, &PlayGameCommand::OnShowScorecard);
  const PlayHoleCommand::Result ofHole = (co_await Call(playHoleCommand))->result;
  playHoleCommand = nullptr;

  if (const EarlyEnd* end = FindEarlyEnd(ofHole)) {
    const auto own = GameLogic::LocalMultiplayerSession();
    // A game that ended while the local player is marked as forfeited counts as that player's
    // timeout. For the other early ends the table's reason stands.
    const bool ranOutOfTime = end->ofGame == Result::Ended && own && own->isForfeited;
    gameCompletionState = ranOutOfTime ? GameCompletionState::SelfTimeout : end->why;
    co_return end->ofGame;
  }
  // The transition needs an opponent and a game still undecided, so a tie-break hole that
  // completes the game goes straight on to the end.
  const bool leadsToTieBreak = GameLogic::IsTiebreakerHole() && !game->isComplete && GameLogic::FindRemoteSession();
  if (ofHole == PlayHoleCommand::Result::HoleComplete && leadsToTieBreak) {
    co_await Call(TiebreakerTransitionCommand::Create(this));
  }
  co_return Result::None;
}

void PlayGameCommand::OnShowScorecard() {
  constexpr double longestAbsence = 60;  // seconds; assumed for a player who missed the last stroke
  // At a clock of 500 this gives 500, or 440 if the hole's end went unseen.
  awaitedSince = Clock::RealTime() - (playHoleCommand->wasEndUnseen ? longestAbsence : 0);
  if (AdLogic::ShouldShowBackNineInterstitial()) {
    ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::BackNine);
  }
  // Not awaited, so the scorecard can be read during the loading. After the last hole there is
  // nothing to load.
  if (!game->isComplete) StartRoutine(LoadNextHole());
}

Routine PlayGameCommand::LoadNextHole() {
  using Mode = LoadGameCommand::Mode;
  CoverageLoaderCache::Clear();
  const auto loader = LoadGameCommand::Create(this, GameLogic::IsTieBreakerShot() ? Mode::TieBreakHole : Mode::Hole,
                                              LoadGameCommand::None);
  loader->coverageDefProvider = GetFirstCoverageDef;
  co_await Call(loader);
  // The pointer is null if the hole was left before the loading finished.
  if (playHoleCommand) playHoleCommand->SetReadyToContinue();
}

RoutineOf<PlayGameCommand::Result> PlayGameCommand::HandleEndOfGame() {
  // Kept in a member so that `OnRavorerEvent` can close the scorecard while this routine waits.
  endOfGameCommand = EndOfGameCommand::Create(this);
  switch ((co_await Call(endOfGameCommand))->result) {
    case EndOfGameCommand::CommandResult::Complete: co_return Result::Complete;
    case EndOfGameCommand::CommandResult::Restarted: co_return Result::Restarted;
    default: co_return Result::None;
  }
}

// Events during the game

void PlayGameCommand::UpdateChatCommand() {
  // The old chat goes first, so a change of the option doesn't leave two running, and switching
  // chat off leaves none.
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->Destroy();
  if (OptionsLogic::Options().chatEnabled.Get()) MPChatCommand::Create(this)->Run();
}

void PlayGameCommand::OnRavorerEvent(const BaseEvent& event) {
  // Shots are logged before the filter below, which lets only `Quit` events through.
  if (const auto* shot = event.As<WinnersCircleShotEvent>()) GameAnalytics::LogWinnersCircleShot(*game, *shot);
  if (!event.Is(EventCode::Quit)) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayGameCommand.OnRavorerEvent", event);
  // Without the opponent there can be no rematch.
  if (game->isComplete && GameLogic::IsCoinGame() && endOfGameCommand) endOfGameCommand->CloseScorecard();
}

void PlayGameCommand::OnRavorerRequestQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  // The child commands pause while the client is updated and go on afterwards. Other notifications
  // change nothing.
  if (notification == RavorerRequestQueueCommand::Notification::BeginClientUpdate) SuspendChildCommands();
  if (notification == RavorerRequestQueueCommand::Notification::EndClientUpdate) ResumeChildCommands();
}
