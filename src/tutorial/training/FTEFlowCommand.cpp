/*
 * Runs a training from start to end in a practice game of its own. RunInternal loads the game
 * while the title panel is hidden, shows the title, and then either enters the lessons or leaves
 * early. The plan holds what differs between trainings, Teach gives the lessons, and calls such as
 * OnLoaded, OnBegin and OnShotDisplayed mark fixed points on the way. currentState records the
 * outcome. The map and shot commands are kept in fields, so that EndGame can remove them at
 * whatever point the player leaves.
 */
#include "tutorial/training/FTEFlowCommand.h"

#include "core/strings/StringTable.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "options/sound/MusicCommand.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/game/flow/LoadGameCommand.h"
#include "play/shot/ResolveShotCommand.h"
#include "play/shot/ShotScene.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/covers/FTETitlePanel.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

Routine FTEFlowCommand::RunInternal() {
  // Suppresses the prompt for an older saved game, which is still there afterwards.
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);
  co_await LoadGame();
  // LoadGame has already recorded the failure and passed it to OnLoaded.
  if (currentState != State::GameLoaded) co_return;
  if (MusicCommand* music = MusicCommand::Instance()) music->StopMusic();
  if (co_await Welcome()) {
    co_await EnterFTE();
  } else {
    co_await LeaveEarly();
  }
}

// The game

Ref<GameSetupRequest> FTEFlowCommand::Game() const {
  const auto request = New<GameSetupRequest>();
  request->gameMode = GameMode::Practice;
  request->gameType = GameType::FteDrivingRange;
  request->courseId = plan.courseId;
  request->holes = plan.holes;
  request->teeId = "BlackTee";
  request->pinId = "Easy";
  request->windSpeed = WindSpeed::Slow;
  request->greenSpeed = GreenSpeed::Standard;
  return request;
}

// Runs once while the game loads and again in each SetupShot, so it starts from a clean score, the
// tee and the default shot every time.
static void PlaceOnTee(FTEStatusManager::FTEMode mode) {
  GameLogic::Game().ActivePlayerHoleSession().score = 0;
  GameLogic::MovePlayersToTee();
  GameLogic::SetShotDefaults(mode);
}

Routine FTEFlowCommand::LoadGame() {
  fteTitlePanel = Own(CreateFTETitlePanel());
  fteTitlePanel->Activate(false);  // The panel has no texts yet, and the loading progress is shown instead.
  const auto request = Game();
  co_await Send(this, request, StringTable::GetString("webrequest.creategame"));
  const bool isCreated = request->state == Request::State::Ok;
  // The order matters: a failed request is never handed to TryToSetUpGame. Either failure ends in
  // UnableToLoad.
  if (!isCreated ||
      !co_await TryToSetUpGame(Ref<BaseCommand>(this), [request] { GameLogic::HandleGameSetupRequest(*request); })) {
    currentState = State::UnableToLoad;
    co_return OnLoaded(false);
  }
  game = GameLogic::ActiveGameSession();
  const auto load = LoadGameCommand::Create(this, LoadGameCommand::Mode::Game, LoadGameCommand::LoadBackdrop);
  load->coverageDefProvider = [mode = plan.mode] {  // loads the course before the player begins
    PlaceOnTee(mode);
    return CameraLogic::FindAvatarCamera();
  };
  co_await Call(load);
  // Set before the event is raised, so that its listeners already see the new state.
  currentState = State::GameLoaded;
  onLoadComplete.Raise();
  ShotScene::Objects().SetupHole();
  OnLoaded(true);
}

// The title

RoutineOf<bool> FTEFlowCommand::Welcome() {
  using StringTable::GetExpandedString;
  co_await EndOfFrame();
  BackDropCommand::DestroyInstance();
  fteTitlePanel->Activate(true);
  fteTitlePanel->Init(GetExpandedString(plan.header), GetExpandedString(plan.title), GetExpandedString(plan.body));
  if (plan.training == FTEStatusManager::Training::Swing) {
    fteTitlePanel->ShowSwingTrainingBackground();
  } else {
    fteTitlePanel->ShowPuttTrainingBackground();
  }
  const auto clicks = fteTitlePanel->CreateClickListener();
  co_await OnTitleShown();

  clicks->EnableDeviceKeys();  // for the first press only
  // The begin button starts the training, and any other click asks whether to leave. A player who
  // decides to stay is back at the title, now without the device keys.
  for (;;) {
    co_await clicks;
    const Ref<GameObject> clicked = clicks->Pop();
    clicks->DisableDeviceKeys();
    OnTitleAnswered();
    if (clicked == fteTitlePanel->beginButton->gameObject) co_return true;
    if (co_await AskToLeave(false)) co_return false;
  }
}

// Players who have completed the trainings before aren't asked.
RoutineOf<bool> FTEFlowCommand::AskToLeave(bool doesClosingLeave) {
  using enum ConfirmPanel::ConfirmPanelResult;
  if (FTEStatusManager::IsFTEComplete()) co_return true;
  const auto question = Own(CreateTrainingConfirmExitPanel());
  co_await ConfirmPanel::RunConfirmPanel(question);
  // Closing the question counts as leaving only if the caller says so: the exit button in the
  // lessons passes true, the title passes false.
  co_return question->result == Confirm || (doesClosingLeave && question->result == Close);
}

Routine FTEFlowCommand::LeaveEarly() {
  FteEventLogic::LogSubStep(plan.step, "Skip");
  co_await FTEStatusManager::SetFTEExited(Ref<BaseCommand>(this), plan.training);
  currentState = State::EarlyExit;
}

// The lessons

Routine FTEFlowCommand::EnterFTE() {
  co_await OnBegin();
  GameLogic::Game().ActivePlayerHoleSession().score = 0;
  // Must come before SetupShot, which hands the map to the shot command and starts the map's own
  // setup.
  minimapCommand = MinimapCommand::Create(this);
  minimapCommand->Run();
  PrepareMap();
  co_await SetupShot();
  marbrookPanel = Own(CreateFTEMarbrookPanel());
  fteTitlePanel->Destroy();

  // The lessons and the exit button are watched side by side, and the first to end decides. The
  // exit routine listens to a button of marbrookPanel, so the panel must exist by now.
  const auto lessons = StartRoutine(Teach()), exit = StartRoutine(ListenForExitClick());
  co_await Until([&] { return lessons->HasEnded() || exit->HasEnded(); });
  // If both have ended by the time this is checked, the exit wins.
  if (!exit->HasEnded()) co_return exit->Stop();
  // Stopped before EndGame, so that no lesson goes on with commands that are being destroyed.
  lessons->Stop();
  EndGame();
  EventLogic::LogFTEEvent(plan.leftEvent);
  co_await LeaveEarly();
}

Routine FTEFlowCommand::ListenForExitClick() {
  const auto clicks = ListenTo(marbrookPanel->exitButton);
  do {
    co_await clicks;
    // Takes all waiting clicks at once, so that a double click asks a single question.
    clicks->PopAll();
  } while (!co_await AskToLeave(true));
}

Routine FTEFlowCommand::SetupShot() {
  PlaceOnTee(plan.mode);
  if (const CoverageDef* view = CameraLogic::FindAvatarCamera()) {
    // A copy, which ResolveShot later passes to the command that plays the shot.
    avatarCoverageDef = *view;
    const auto load = LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate);
    load->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
    co_await Call(load);
  }
  PrepareShot();

  const auto& shot = GameLogic::ActiveSession().shotParameters;
  RenderObjectController& objects = ShotScene::Objects();
  objects.SetupHole();
  objects.SetupShot(shot, false);
  objects.BeginShotSetup(shot, false, true);
  OnShotDisplayed();
  setupShotCommand = SetupShotCommand::Create(this);
  setupShotCommand->miniMapCommand = minimapCommand;
  setupShotCommand->Run();
  minimapCommand->BeginShotSetup();
  co_await NextFrame();
}

void FTEFlowCommand::EndShotSetup() { ShotScene::Objects().EndShotSetup(GameLogic::ActiveSession().shotParameters); }

RoutineOf<bool> FTEFlowCommand::ResolveShot() {
  marbrookPanel->Hide(true);
  minimapCommand->ResetCameraZoom();
  minimapCommand->EndShotSetup();
  if (activeCommand) std::exchange(activeCommand, nullptr)->Destroy();

  // Kept in a field while the shot is played, so that EndGame can destroy it if the player leaves
  // meanwhile.
  resolveShotCommand = ResolveShotCommand::Create(this);
  resolveShotCommand->setup = setupShotCommand;
  resolveShotCommand->isFTE = true;
  resolveShotCommand->avatarCoverageDef = avatarCoverageDef;
  co_await resolveShotCommand->RunAndWait();
  // Read now, because the next line destroys the command.
  const bool isPlayed = resolveShotCommand->result == ResolveShotCommand::Result::Ok;
  std::exchange(resolveShotCommand, nullptr)->Destroy();
  // No shot setup is left after this, so another shot needs SetupShot first.
  if (const auto setup = std::exchange(setupShotCommand, nullptr)) setup->Destroy();
  co_return isPlayed;
}

// The end

void FTEFlowCommand::EndGame() {
  if (game) game->isComplete = true;
  // Some of these may be null, depending on how far the training got. The fields are cleared
  // below, so a second call finds nothing to destroy.
  const Commands running{activeCommand, resolveShotCommand, setupShotCommand, minimapCommand};
  for (BaseCommand* command : running) {
    if (command) command->Destroy();
  }
  activeCommand = nullptr;
  resolveShotCommand = nullptr;
  setupShotCommand = nullptr;
  minimapCommand = nullptr;
}

void FTEFlowCommand::Destroyed() {
  // Also covers the endings that don't pass through EndGame. Setting it twice does no harm.
  if (game) game->isComplete = true;
  // Pairs with AddSavedGameHandler at the start of RunInternal, so the prompt is held back no
  // longer than this command lives.
  RavorerRequestQueueCommand::Instance().RemoveSavedGameHandler(this);
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::NonFTE);  // Screens may read the mode before the next shot.
}
