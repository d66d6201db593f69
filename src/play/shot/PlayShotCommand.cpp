#include "play/shot/PlayShotCommand.h"

#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "core/app/FrontEnd.h"
#include "core/app/JexSceneManager.h"
#include "core/commands/InputLock.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "devices/SkyTrakSwingDataPanel.h"
#include "devices/SwingDeviceAutoPuttCommand.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "net/api/game/ShotLoadCompleteRequest.h"
#include "net/events/EventCode.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/game/saved/SavedGameSteps.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ResolveShotCommand.h"
#include "play/shot/ShotClock.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/messages/ShotMessageCommand.h"
#include "play/shot/offers/GimmeCommand.h"
#include "play/shot/offers/HoleInOneCommand.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/ErrorTrackingManager.h"
#include "social/chat/MPChatCommand.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "tournaments/TournamentHitBallTimeoutEvent.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
constexpr float autoTapPower = 0.4F;

bool ShouldAutoTap() {
  const auto& vars = MobileConfigRepository::Vars().autoTapVars;
  const GameSession& game = GameLogic::Game();
  if (!vars || !CurrentSwing().hasMeter) return false;
  if (game.GetGameMode() == GameMode::Practice && !vars->autoTapModeAllowPracticeGames) return false;
  if (game.IsTournament() && !vars->autoTapModeAllowTournaments) return false;
  const RenderObjectController& objects = ShotScene::Objects();
  return MathHelper::GetDistanceXZ(objects.ball->transform.Position(), objects.pin->transform.Position()) <=
         vars->autoTapModeMaxDistance;
}

void EndOffer(BaseCommand* offer) {
  if (!offer) return;
  offer->Exit();
  offer->Destroy();
}
}  // namespace

void PlayShotCommand::Created() {
  clock = gameObject->Add<ShotClock>();
  clock->onRunOut.Add(this, &PlayShotCommand::OnTimeUp);
}

// The server's decision can take as long as the connection is down. Until then the player can use the menu: input locks
// are released and the wager's offer is closed.
void PlayShotCommand::OnTimeUp() {
  isTimeUp = true;
  for (Ref<::Run>* busy : {&loadingView, &swinging, &wagering}) LockWhile(false, *busy, {});
  StartRoutine(EndWager());
  HoldTurn();
}

// Closes the wager's offer, but not while a wager is being sent.
Routine PlayShotCommand::EndWager() {
  co_await Until([this] { return !hioCommand || !FindCommand<ExecuteRequestCommand>(hioCommand->gameObject); });
  EndOffer(hioCommand);
}

// When the time is up, only the report of the shot clock may still be sent to the server for this turn.
void PlayShotCommand::HoldTurn() { SuspendMany({setupShotCommand, autoPuttCommand}); }

void PlayShotCommand::OnResume() {
  ResumeChildCommands();
  if (isTimeUp) HoldTurn();
}

// Runs without RunWithExit: if the shot restarts the client, the command must not exit, because then the hole would go
// on.
void PlayShotCommand::OnRun() {
  phase = Phase::Active;
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PlayShotCommand::OnRavorerEventReceived);
  FollowMinimap();
  avatarCoverageDef = GameCamera::Instance()->activeCoverageDef;
  if (avatarCoverageDef) CoverageLoaderCache::Lock(*avatarCoverageDef);
  ShotScene::Objects().BeginShotSetup(GameLogic::ActiveSession().shotParameters, true, true);
  StartCoroutineWithSuspend(Play());
}

Routine PlayShotCommand::Play() {
  co_await BeginShot();
  const Outcome outcome = co_await PrepareShot();
  EndShotSetup();
  switch (outcome) {
    case Outcome::Swung: co_return co_await ResolveShot();
    case Outcome::Given: co_return co_await Celebrate();
    case Outcome::Lost: co_return FrontEnd::Restart();
  }
}

Routine PlayShotCommand::BeginShot() {
  if (GameLogic::HasShotTimer()) {
    constexpr double usualWait = 1;
    co_await Send(this, New<ShotLoadCompleteRequest>(GameLogic::Game().gameId, std::nullopt),
                  {.allowCancel = CancelFlags::AfterError,  // the shot begins even if the request fails
                   .minimumProgressPanelTime = usualWait});
    GameLogic::StartTournamentShotTimer();
    clock->Start(this, hudCommand);
  }
  if (GameLogic::IsBattle()) hudCommand->StartCCEventTimer();
}

RoutineOf<PlayShotCommand::Outcome> PlayShotCommand::PrepareShot() {
  if (ShouldAutoTap()) {
    co_await AutoTap();
    co_return Outcome::Swung;
  }
  if (GameLogic::CheckForGimme()) {
    const auto gimme = GimmeCommand::Create(this);
    gimme->onGiven.Add(this, &PlayShotCommand::EndShotSetup);
    co_await Call(gimme);
    if (gimme->result == GimmeCommand::Result::Gimme) co_return Outcome::Given;
    if (gimme->result == GimmeCommand::Result::FatalError) co_return Outcome::Lost;
  } else if (SwingDeviceLogic::ShouldDisplayAutoPutt()) {
    autoPuttCommand = SwingDeviceAutoPuttCommand::Create(this);
    autoPuttCommand->onGiven.Add(this, &PlayShotCommand::EndShotSetup);
    co_await Call(autoPuttCommand);
    if (autoPuttCommand->result == SwingDeviceAutoPuttCommand::Result::TakeStrokes) co_return Outcome::Given;
    if (autoPuttCommand->result == SwingDeviceAutoPuttCommand::Result::FatalError) co_return Outcome::Lost;
  }
  co_await SetUpShot();
  co_return Outcome::Swung;
}

Routine PlayShotCommand::AutoTap() {
  if (MobileConfigRepository::Vars().autoTapVars->autoTapShowMessage) {
    co_await Call(AutoTapMessageCommand::Create(this));
  } else {
    co_await Seconds(0.25);
  }
  co_await Seconds(0.5);

  ShotParameters& shot = GameLogic::ActiveShot();
  shot.accuracy = 1;
  shot.accuracyRegion = AccuracyRegion::Center;
  shot.aimPos = shot.defaultAimPos = MathHelper::EngineToJexPosition(ShotScene::Objects().pin->transform.Position());
  shot.power = autoTapPower;
  shot.spinX = 0;
  shot.SetSpinY(0);
  shot.swingType = SwingType::Putt;
}

Routine PlayShotCommand::SetUpShot() {
  OfferWagerAndMulligan();
  phase = Phase::SetupShot;
  hudCommand->BeginShotSetup();
  minimapCommand->Reset();

  setupShotCommand = SetupShotCommand::Create(this);
  setupShotCommand->miniMapCommand = minimapCommand;
  setupShotCommand->mulliganCommand = mulliganCommand;
  setupShotCommand->onAimer.Add(this, &PlayShotCommand::OnAimer);
  setupShotCommand->Run();
  if (CurrentSwing().hasOwnFigures) {
    skyTrakSwingDataPanel = OwnPanel(this, CreateSkyTrakSwingDataPanel());
    skyTrakSwingDataPanel->Init();
    skyTrakSwingDataPanel->UpdateSwingModeVisuals();
  }
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &PlayShotCommand::OnSwingMeterUpdate);
  SoundLogic::StopCurrentSwingSound();
  co_await setupShotCommand->Wait();

  setupShotCommand->onAimer.RemoveAll(this);
  if (!GameLogic::IsOnGreen(true)) minimapCommand->ResetCameraZoom();
  minimapCommand->OnSetupShotComplete();
}

void PlayShotCommand::OfferWagerAndMulligan() {
  if (GameLogic::IsHioChallengeAvailable()) {
    hioCommand = HoleInOneCommand::Create(this);
    FollowWager();
    hioCommand->Run();
  }
  if (GameLogic::IsMulliganAllowed()) {
    mulliganCommand = MulliganCommand::Create(this);
    FollowMulligan();
    mulliganCommand->Run();
  }
}

// The server learns of the mulligan with the next shot.
void PlayShotCommand::TakeMulligan() {
  ShotScene::Objects().aimGridController->advancedPutting = false;
  PlayerHoleSession& hole = GameLogic::Game().ActivePlayerHoleSession();
  const auto last = hole.GetLastShotResult();
  if (!last || last->isMulligan) return;

  EndShotSetup();
  last->isMulligan = true;
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.startPos = last->shotParameters->startPos;
  shot.startSurfaceId = last->shotParameters->startSurfaceId;
  shot.startSurfaceDepth = last->shotParameters->startSurfaceDepth;
  hole.score -= last->penalty + 1;
  GameLogic::ActiveSession().totalScore -= last->penalty + 1;
  Exit();
}

void PlayShotCommand::EndShotSetup() {
  const Phase ended = std::exchange(phase, Phase::None);
  if (ended == Phase::None) return;
  clock->Stop();
  const bool hasGame = GameLogic::HasGameSession();
  const bool hasScene =
      RenderObjectController::Instance() && !JexSceneManager::IsLevelLoading() && !isApplicationQuitting;
  if (ended == Phase::SetupShot) {
    if (hasGame) GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
    if (hasScene && minimapCommand) minimapCommand->EndShotSetup();
    if (hasScene && hudCommand) hudCommand->EndShotSetup();
  }
  if (avatarCoverageDef) CoverageLoaderCache::Unlock(*avatarCoverageDef);
  if (hasScene && hasGame) ShotScene::Objects().EndShotSetup(GameLogic::ActiveSession().shotParameters);
  onEndShotSetup.Raise();
}

Routine PlayShotCommand::ResolveShot() {
  // Releases the locks of the swing and the aimer, because no event reports their end after a shot. Only the offers
  // stay locked until the ball is at rest.
  const InputLock offers({hioCommand, mulliganCommand});
  for (Ref<::Run>* busy : {&swinging, &aiming}) LockWhile(false, *busy, {});
  std::optional<NotificationManagerCommand::Pause> bannerPause(std::in_place);  // banners would reveal the result
  if (skyTrakSwingDataPanel) skyTrakSwingDataPanel->SetData(false);

  const auto last = GameLogic::Game().ActivePlayerHoleSession().GetLastShotResult();
  const auto resolve = ResolveShotCommand::Create(this);
  resolve->setup = setupShotCommand;
  resolve->panelFadeTime = 1;
  resolve->shotPanel = hudCommand->shotPanel;
  resolve->avatarCoverageDef = avatarCoverageDef.value_or(CoverageDef());
  resolve->isMulligan = last && last->isMulligan;
  resolve->onBallAcceleration.Add(this, [this, resolve = Weak<ResolveShotCommand>(resolve)](bool isHeld) {
    resolve->LockWhile(isHeld, accelerating, {hudCommand});
  });
  resolve->onWaitForEvents.Add(this, [this] { onWaitForEvents.Raise(); });
  // Polls while the ball flies, so that the end of the tournament can be announced before the next stroke.
  if (GameLogic::Game().IsTournament()) {
    resolve->onBallContact.Add(this, [] { PollGameServerEventsCommand::PollEventsImmediately(); });
  }
  if (hioCommand) resolve->onBallContact.Add(&*hioCommand, &HoleInOneCommand::OnBallContact);
  resolve->onBallAtRest.Add(this, [this] { EndOffer(hioCommand); });  // the banners need the offer's place
  resolve->Run();
  EndOffer(mulliganCommand);
  co_await resolve->Wait();

  bannerPause.reset();
  if (hudCommand) hudCommand->OnBallAtRest();
  resolve->Destroy();
  EndOffer(hioCommand);
  if (resolve->result == ResolveShotCommand::Result::Ok) co_return co_await Celebrate();
  if (resolve->result == ResolveShotCommand::Result::BattleOver) co_await EndBattle();
  FrontEnd::Restart();
}

Routine PlayShotCommand::Celebrate() {
  // The hole may have completed a goal, whose banner should appear before the next tee.
  if (GameLogic::Game().GetGameMode() == GameMode::Ranked && GameLogic::Game().ActivePlayerHoleSession().isComplete) {
    PollGameServerEventsCommand::PollEventsImmediately();
  }
  if (!ClientSession::Instance().newCountryClubLevelMessages.empty()) {
    const InputLock hud({hudCommand});
    co_await Call(CountryClubLevelUpCommand::Create(this));
  }
  Exit();
}

Routine PlayShotCommand::EndBattle() {
  co_await Call(ConfirmDialogCommand::Create(this, StringTable::GetString("clash.EventClosedTitle"),
                                             StringTable::GetString("clash.EventClosedBody"),
                                             StringTable::GetString("WithdrawEndGame"), ""));
  co_await DeleteSavedGame(Ref<BaseCommand>(this), ClientSession::Instance().activeGameSession,
                           StringTable::GetString("CC.gameending"));
}

// The next shot may begin before this command is destroyed, so the scene is cleaned up on exit.
void PlayShotCommand::OnExit() { EndShotSetup(); }
void PlayShotCommand::Destroyed() { EndShotSetup(); }

// ---- Input locks: each activity of the player locks the commands that would interfere

void PlayShotCommand::FollowMinimap() {
  minimapCommand->onMapNotify.Add(this, [this](MinimapCommand::Notification notice) {
    const bool isLoading = notice != MinimapCommand::Notification::MiniMapLoadComplete;
    LockWhile(isLoading && !isTimeUp, loadingView, {hudCommand, setupShotCommand, hioCommand, mulliganCommand});
    if (setupShotCommand) setupShotCommand->UpdateSwingPanel();
  });
}

void PlayShotCommand::OnAimer(bool isPressed) {
  LockWhile(isPressed, aiming, {hudCommand, minimapCommand, hioCommand, mulliganCommand, MPChatCommand::Running()});
}

void PlayShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags & (SwingMeterParameters::Active | SwingMeterParameters::Inactive)) {
    const bool isSwinging = flags & SwingMeterParameters::Active;
    BaseCommand* const chat =
        GameLogic::IsMultiplayer() && GameLogic::IsLocalPlayerActive() ? MPChatCommand::Running() : nullptr;
    LockWhile(isSwinging, swinging, {hudCommand, minimapCommand, hioCommand, mulliganCommand, chat});
  }
  if (flags & SwingMeterParameters::PreviewStart) hudCommand->DisplayPreviewPuttMessage();
  if (flags & SwingMeterParameters::PreviewComplete) hudCommand->ClearPreviewPuttMessage();
}

void PlayShotCommand::FollowWager() {
  hioCommand->onNotify.Add(this, [this](HoleInOneCommand::Notification notice) {
    const bool isChoosing = notice == HoleInOneCommand::Notification::Active;
    LockWhile(isChoosing, wagering, {hudCommand, minimapCommand, setupShotCommand, mulliganCommand});
  });
}

void PlayShotCommand::FollowMulligan() {
  mulliganCommand->onNotify.Add(this, [this](MulliganCommand::Notification notice) {
    const bool isAsking = notice == MulliganCommand::Notification::Activated;
    LockWhile(isAsking, takingBack, {hudCommand, minimapCommand, setupShotCommand, hioCommand});
    if (notice == MulliganCommand::Notification::Accepted) TakeMulligan();
  });
}

// ---- Timeouts reported by the server

void PlayShotCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const auto* hitBallTimeout = event.As<TournamentHitBallTimeoutEvent>();
  // In multiplayer games PlayMpShotCommand handles the load timeout.
  const bool isLoadTimeout = event.Is(EventCode::ShotLoadTimeout) && !GameLogic::IsMultiplayer();
  if (!hitBallTimeout && !isLoadTimeout) return;
  if (hitBallTimeout && !GameLogic::TryGetMultiplayerByUserId(hitBallTimeout->userId)) return;  // not about this game
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayShotCommand.OnRavorerEventReceived", event);
  StartRoutine(hitBallTimeout ? HandleHitBallTimeout(std::make_shared<TournamentHitBallTimeoutEvent>(*hitBallTimeout))
                              : HandleShotLoadTimeout());
}

Routine PlayShotCommand::HandleHitBallTimeout(std::shared_ptr<const TournamentHitBallTimeoutEvent> event) {
  clock->Stop();
  co_await Call(ShowPopupMessagesCommand::Create(this, GameLogic::GetHitBallTimeoutMessages(*event)));
  GameLogic::HandleTourmanetHitBallTimeout(*event);
  ResumeMany({setupShotCommand});
  if (GameLogic::CheckHitBallTimeoutDisqualification(*event)) result = Result::Disqualified;
  Exit();
}

Routine PlayShotCommand::HandleShotLoadTimeout() {
  co_await Call(ShowPopupMessagesCommand::Create(this, StringTable::GetString("webrequest.shotloadtimedout")));
  Exit();
}
