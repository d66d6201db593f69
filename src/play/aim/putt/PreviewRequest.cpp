/*
 * Builds the server request for a trial putt, wraps it in a command that runs it, and turns the
 * answer into a path. The purpose given to CreateRunner decides how visible loading and errors
 * are.
 */
#include "play/aim/putt/PreviewRequest.h"

#include "core/strings/StringTable.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "play/shot/HitBallRequest.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/path/Trajectory.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"

namespace PreviewRequest {
Ref<EncryptedHitBallRequest> Create(const GameSession& game, const HoleSession& hole, const ShotParameters& shot,
                                    float power, float accuracy) {
  const auto request = New<EncryptedHitBallRequest>(EncryptedHitBallRequest::ShotType::Preview);
  DescribeShot(*request, game, hole, shot);
  request->spinX = shot.SpinX();
  request->spinY = shot.spinY;
  request->stancePercent = shot.stance;
  request->power = power;
  request->accuracy = accuracy;
  // The region is fixed at the centre, whatever accuracy the caller passes.
  request->accuracyRegion = NameOf(AccuracyRegion::Center);
  return request;
}

// Hides errors that the player can do nothing about: the turn has just ended, or the server gives no prediction.
static bool IsWorthShowing(const Request& failed, Purpose purpose) {
  // Being out of turn is hidden for both purposes, but only in a game with others while the local
  // player is active; otherwise the error is shown.
  if (FailedWith(failed, ServerError::OutOfTurn) && GameLogic::IsPlayedWithOthers() && GameLogic::IsLocalPlayerActive())
    return false;
  return purpose != Purpose::Prediction || !FailedWith(failed, ServerError::NoPrediction);
}

Ref<ExecuteRequestCommand> CreateRunner(BaseCommand* parent, const Ref<EncryptedHitBallRequest>& request,
                                        Purpose purpose) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, StringTable::GetString("PreviewShot"));
  runner->showProgress = purpose == Purpose::Preview;
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  // Captures the purpose by value, because the runner keeps this function after CreateRunner has
  // returned.
  runner->shouldShowFailure = [purpose](const Request& failed) { return IsWorthShowing(failed, purpose); };
  return runner;
}

Trajectory ReadRoll(const BaseHitBallData& putt) {
  // Using the path's number of frames as its frame rate gives the fixed duration: 180 frames at
  // 180 per second last one second.
  return Trajectory::Read(putt.gamePath, putt.gameEvents, /*framesPerSecond=*/putt.gameFrames);
}
}  // namespace PreviewRequest
