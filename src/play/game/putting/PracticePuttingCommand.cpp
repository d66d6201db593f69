/*
 * Runs a putting practice as a loop: the green is loaded once, then the player places the ball and
 * putts until it has to be placed again. Drop leaves the start of the shot in the active shot
 * parameters, and Putt plays from there. The session and the overlay texture are shared by these
 * steps and cleaned up in Destroyed. Leaving during a drop ends in Aborted; the other endings are
 * translated from the result of the hole.
 */
#include "play/game/putting/PracticePuttingCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "data/LoadAssetsCommand.h"
#include "data/MediaProvider.h"
#include "data/TextureAssetConfig.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "menu/title/BackDropCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "options/sound/MusicCommand.h"
#include "play/game/flow/LoadGameCommand.h"
#include "play/game/putting/DropMarkerPanel.h"
#include "play/game/putting/PracticePuttingDropCommand.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/PracticePuttingConfig.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/session/SessionLogic.h"

static constexpr double kOverlayTimeout = 10;  // seconds

// Returns null if there is no such coverage, so Drop checks the result before it moves the camera.
static const CoverageDef* FindViewOfGreen() {
  return CameraLogic::FindCoverageDef(GameLogic::Game().practiceGreen->coverageId);
}

static void HideWorldObjects() {
  RenderObjectController& world = *RenderObjectController::Instance();
  world.dropPanel->Reset();
  world.players->HideAllAvatars(true);
  if (world.ballController) world.ballController->SetBallVisibility(false);
  world.ClearPuttPreview();
}

Routine PracticePuttingCommand::RunInternal() {
  // Holding the session keeps it alive until Destroyed has disposed of its terrain data.
  game = GameLogic::ActiveGameSession();
  using Notification = RavorerRequestQueueCommand::Notification;
  // Child commands stand still between the begin and the end of a client update. The handler is
  // added before the first child starts, so loading the green is covered too.
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, [this](Notification notification) {
    if (notification == Notification::BeginClientUpdate) SuspendChildCommands();
    if (notification == Notification::EndClientUpdate) ResumeChildCommands();
  });
  ImageLoader::PurgeAll();
  InvitationManager::ClearCancelledGame();
  co_await LoadGreen();

  while (co_await Drop()) {
    if (const auto end = co_await PuttUntilNextDrop()) {
      result = *end;
      co_return;
    }
    // Reached when the ball must be dropped again: the old marker, ball, avatars and putt preview
    // would otherwise still be on the green while the player chooses a new place.
    HideWorldObjects();
  }
  result = Result::Aborted;
}

Routine PracticePuttingCommand::LoadGreen() {
  using Load = LoadGameCommand;
  const auto loader =
      Load::Create(this, Load::Mode::Game, Load::ShowGameLoader | Load::ActivateCoverage | Load::LoadBackdrop);
  // The function itself is handed over, not its result, so the loader can look up the view when it
  // needs it.
  loader->coverageDefProvider = FindViewOfGreen;
  co_await Call(loader);

  const auto loading = StartRoutine(LoadOverlay());
  // The overlay is decoration, so the game waits at most about 10 seconds for it. The routine
  // isn't stopped here: if it finishes after 12 seconds, the first drop goes without the overlay,
  // but a later Drop passes on the texture that has arrived since.
  for (const RealSeconds patience(kOverlayTimeout); loading->KeepWaiting() && patience.KeepWaiting();)
    co_await NextFrame();

  if (MusicCommand* music = MusicCommand::Instance()) music->StopMusic();
  if (!SessionLogic::HasPuttPreviewAd()) co_return;
  const std::string advert = MobileConfigRepository::Vars().advertisement->puttPreviewAd->imageUrl;
  ImageLoader::Load(this, MediaProvider::GetInGameAdUrl(advert),
                    [this](const std::string&, Texture* picture) { game->puttPreviewTexture = Ref<Texture>(picture); });
}

Routine PracticePuttingCommand::LoadOverlay() {
  const std::string id = game->practiceGreen->coverageId;
  const auto* definition = TextureAssetConfig::Instance().FindById(id);
  if (!definition) co_return DebugUtils::LogError("Could not find texture asset: " + id);
  const auto assets = LoadAssetsCommand::Create(this);
  assets->importance = Importance::Decoration;
  assets->Add(definition->texture);
  co_await assets->RunAndWait();
  // The texture is taken before the loading command is destroyed. The reference is given back in
  // Destroyed.
  overlayTexture = assets->GetTexture(definition->texture.texture);
  assets->Destroy();
}

RoutineOf<bool> PracticePuttingCommand::Drop() {
  // The results of the putts before this drop must not carry over to the next ones.
  game->ActivePlayerHoleSession().ClearShotResults();
  if (const CoverageDef* view = FindViewOfGreen()) co_await GameCamera::Instance()->LoadCoverageDef(*view);
  GameCamera::Instance()->pan->SetDefaultPanValues(true);
  const auto drop = co_await Call(PracticePuttingDropCommand::Create(this, overlayTexture));
  co_return !drop->shouldCancel;
}

RoutineOf<PlayHoleCommand::Result> PracticePuttingCommand::Putt() {
  GameLogic::SetShotDefaultsPuttingPractice();
  // Without an avatar camera the view of the green from Drop simply stays.
  if (const CoverageDef* view = CameraLogic::FindAvatarCamera()) {
    co_await Call(LoadCoverageCommand::Create(this, *view, LoadCoverageCommand::Flags::Activate));
  }
  // Undoes the hiding in HideWorldObjects, after the camera has been changed.
  RenderObjectController::Instance()->players->HideAllAvatars(false);
  co_return (co_await Call(PlayHoleCommand::Create(this)))->result;
}

RoutineOf<std::optional<PracticePuttingCommand::Result>> PracticePuttingCommand::PuttUntilNextDrop() {
  using Hole = PlayHoleCommand::Result;
  do {
    // Checked before each putt, so a game that was completed by the last one ends here with None.
    if (game->isComplete) co_return Result::None;
    switch (co_await Putt()) {
      case Hole::GameResumable: co_return Result::Resumable;
      case Hole::ExitMainMenu: BackDropCommand::CreateAndRun(nullptr, false); co_return Result::Aborted;
      case Hole::JoinGame: co_return Result::JoinGame;
      case Hole::PracticePuttingReset: co_return Result::Restarted;
      case Hole::ExitRestart: co_return std::nullopt;
      // Other results let the loop decide. If the ball is still on the green, the next putt
      // follows without a drop; if it has left the green, the empty return value sends RunInternal
      // back to Drop.
      default: break;
    }
  } while (GameLogic::IsOnGreen(true));
  co_return std::nullopt;
}

void PracticePuttingCommand::Destroyed() {
  // The callback of the advert picture captures this command, so its request must be withdrawn
  // before the command is gone.
  ImageLoader::Remove(this);
  CoverageLoaderCache::Clear();
  // The command can be destroyed before the session or the hole has been loaded, hence the check
  // of each pointer.
  if (game && game->activeHoleData && game->activeHoleData->terrain)
    game->activeHoleData->terrain->terrainData.DisposeTerrainData();
  if (overlayTexture) overlayTexture->Release();
}
