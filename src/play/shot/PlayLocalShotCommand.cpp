#include "play/shot/PlayLocalShotCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "net/api/multiplayer/RaiseChannelEventRequest.h"
#include "net/events/EventCode.h"
#include "net/events/GameEvents.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/putt/PuttPreview.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotClock.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/player/Player.h"

void PlayLocalShotCommand::Created() {
  clock = gameObject->Add<ShotClock>();
  clock->onRunOut.Add(this, &PlayLocalShotCommand::StopShot);
}

void PlayLocalShotCommand::OnRun() {
  GameLogic::ActiveShot().onUpdate.Add(this,
                                       [this](const ShotParameters&, int) { lastShotParamChange = Clock::RealTime(); });
  GameLogic::StartShotTimer();
  clock->Start(this, hudCommand);
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->AlertPlayerOfStartOfTurn();
  if (clock->HasRunOut()) return;

  playShotCommand = PlayShotCommand::Create(this, hudCommand, minimapCommand);
  playShotCommand->onEndShotSetup.Add(this, &PlayLocalShotCommand::OnEndShotSetup);
  playShotCommand->onWaitForEvents.Add(this, &PlayLocalShotCommand::DisableResolving);
  playShotCommand->onComplete.Add(this, &PlayLocalShotCommand::OnShotComplete);
  playShotCommand->Run();
}

// The set-up is sent to the other players when it hasn't changed for a moment, not at every step of a drag.
void PlayLocalShotCommand::Update() {
  if (clock->HasRunOut() || isResolving || !lastShotParamChange) return;
  const float delay = MobileConfigRepository::Vars().multiplayer.shotParameterReportMinPeriod;
  if (*lastShotParamChange + delay < Clock::RealTime()) StartRoutine(BroadcastShotSetup());
}

Routine PlayLocalShotCommand::BroadcastShotSetup() {
  lastShotParamChange.reset();
  const ShotParameters& shot = GameLogic::ActiveShot();
  const BroadcastShotSetupEvent::Parameters parameters{.playerName = GameLogic::LocalMultiplayer()->username,
                                                       .clubId = shot.clubId,
                                                       .startPos = shot.startPos,
                                                       .aimPos = shot.aimPos,
                                                       .swingType = shot.swingType,
                                                       .stance = shot.stance,
                                                       .flagstick = shot.isFlagstickVisible};
  const auto request = New<RaiseChannelEventRequest>(RaiseChannelEventRequest::Scope::Game);
  request->channel = RavorerChannel::AppInstance;
  request->code = std::int32_t(EventCode::BroadcastShotSetup);
  request->data = {{"SPARAMS", parameters.ToText()}};
  co_await RequestHandler::Execute(request);
  if (request->state == Request::State::Ok) RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
}

void PlayLocalShotCommand::OnEndShotSetup() {
  isResolving = true;
  clock->Stop();
}

void PlayLocalShotCommand::OnShotComplete(BaseCommand*) {
  clock->Stop();
  StopShot();
  Exit();
}

void PlayLocalShotCommand::StopShot() {
  hudCommand->ClearPreviewPuttMessage();
  if (PuttPreview* preview = ShotScene::Objects().puttPreview) preview->ResetTrail();
  if (!playShotCommand) return;
  playShotCommand->onEndShotSetup.RemoveAll(this);
  playShotCommand->onComplete.RemoveAll(this);
  playShotCommand->Destroy();
}
