/*
 * Runs one putt preview from darkening the backdrop to handing the meter back. RunInternal puts
 * the shot into preview mode and waits until OnSwingMeterUpdate reports the released power;
 * Preview then asks the server, and Roll animates the answer. Normal completion, cancelling and
 * destruction all end in Finish, which does its work once.
 */
#include "play/aim/putt/PreviewShotCommand.h"

#include "core/util/MathHelper.h"
#include "engine/scene/Materials.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/putt/PreviewRequest.h"
#include "play/aim/putt/PuttPreview.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ball/BallTrail.h"
#include "play/shot/path/Trajectory.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/tweens/TweenMaterial.h"

Routine PreviewShotCommand::RunInternal() {
  EventLogic::LogEvent("PuttPreviewClick", "PlayerEvent", "PuttPreview",
                       GameLogic::IsCoinGame() ? "Coin" : std::string(NameOf(GameLogic::Game().gameType)));
  puttPreview = RenderObjectController::Instance()->puttPreview;
  shot = GameLogic::ActiveSession().shotParameters;
  meter = GameLogic::ActiveSession().swingMeterParameters;
  // Subscribes before the meter's preview starts, so that the release can't be missed.
  meter->onUpdate.Add(this, &PreviewShotCommand::OnSwingMeterUpdate);

  // Until a putt has rolled, the power to restore is the one from before this preview.
  markedPower = shot->previewPower;
  shot->isPreviewShot = isPreviewing = true;
  SwingMeterLogic::SwingMeterStartPreview();
  // Colour and fade time are copied before the first wait, so the fade-out doesn't depend on the
  // weak reference to the preview object.
  const Color shade = puttPreview->backDropFadeColor;
  const float fadeTime = puttPreview->backdropFadeTime;
  DarkenBackdrop();

  co_await Until([this] { return readyForTrajectory; });
  co_await RunWithSuspend(Preview());

  shot->isPreviewShot = false;
  if (overlay) TweenMaterialColor::Begin(overlay, fadeTime, shade.WithAlpha(0));
  co_await Seconds(fadeTime);
  Finish();
}

void PreviewShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  // Comparing for equality works because each notification carries exactly one flag. The exchange
  // lets the first release through and ignores later ones, so `triedPower` can't change while the
  // request is running.
  if (flags != SwingMeterParameters::ShowPreview || std::exchange(readyForTrajectory, true)) return;
  triedPower = shot->previewPower;
}

void PreviewShotCommand::DarkenBackdrop() {
  constexpr int rightAfterTheBackdrop = 1005;
  const Color shade = puttPreview->backDropFadeColor;
  const auto material = Materials::Load("Materials/Backdrop_Overlay");
  material->SetQueue(rightAfterTheBackdrop);
  // Starts fully transparent, so the tween fades the shade in rather than letting it appear at
  // once.
  material->SetColor("_Color", shade.WithAlpha(0));
  overlay = GameCamera::CreateBackdropOverlay(material);
  if (overlay) TweenMaterialColor::Begin(overlay, puttPreview->backdropFadeTime, shade);
}

Routine PreviewShotCommand::Preview() {
  const GameSession& game = GameLogic::Game();
  const auto request = PreviewRequest::Create(game, *game.ActiveHoleSession(), *shot, triedPower, 1);
  const auto runner = co_await Call(PreviewRequest::CreateRunner(this, request, PreviewRequest::Purpose::Preview));
  // After a failed or cancelled request nothing rolls, and RunInternal goes on to fade out and
  // finish.
  if (runner->result == ExecuteRequestCommand::Result::Success) co_await Roll(request->response->data);
}

Routine PreviewShotCommand::Roll(BaseHitBallData putt) {
  constexpr float cupSize = 0.15F;
  const Trajectory roll = PreviewRequest::ReadRoll(putt);
  // An empty path leaves `hasRolled` and `markedPower` as they were, so Finish restores the
  // earlier power.
  if (roll.IsEmpty()) co_return;
  hasRolled = true;
  markedPower = triedPower;
  const bool isHoled = putt.surface == "Cup";
  const Vector3 pin = RenderObjectController::Instance()->pin->transform.Position();
  puttPreview->ClearParticles();
  puttPreview->trail->ClearMesh();
  puttPreview->trail->UpdateMesh(roll);
  // Puts the ball at its start before StartParticles shows it; otherwise it would appear where the
  // last preview ended.
  puttPreview->sphere->transform.SetPosition(MathHelper::JexToEnginePosition(shot->startPos));
  puttPreview->StartParticles();

  for (float time = 0;;) {
    // The path lasts one second, so the factor alone sets the pace: 0.5 makes the roll take two
    // seconds.
    time += float(Clock::DeltaTime()) * puttPreview->animationSpeedFactor;
    const Vector3 place = MathHelper::JexToEnginePosition(roll.GetPositionAtTime(time));
    puttPreview->sphere->transform.SetPosition(place);
    puttPreview->trail->SetTime(time);
    // Checked after the ball has been moved, so the last position is shown too. A holed putt stops
    // as soon as the ball is near the pin, without playing the rest of the path.
    if (time >= roll.Duration() || (isHoled && glm::distance(place, pin) < cupSize)) break;
    co_await NextFrame();
  }
  if (isHoled) {
    puttPreview->LandedInCup();
  } else {
    puttPreview->MissedCup();
  }
}

void PreviewShotCommand::Cancel() {
  puttPreview->ResetTrail();
  Finish();
  Exit();
}

// Returns the meter to real shots, however the preview has ended.
void PreviewShotCommand::Finish() {
  // Lets one call through. It also protects a command destroyed before RunInternal began, when
  // `shot` and `meter` are still null.
  if (!std::exchange(isPreviewing, false)) return;
  if (overlay) overlay->Destroy();
  shot->isPreviewShot = false;
  shot->previewPower = markedPower;  // the meter may have changed it since
  // Comes last, so that listeners find the shot out of preview mode and the marked power restored.
  meter->NotifyChanges(SwingMeterParameters::PreviewComplete);
}

void PreviewShotCommand::OnSuspend() {
  if (puttPreview) puttPreview->gameObject->SetActive(false);
}
void PreviewShotCommand::OnResume() {
  if (puttPreview) puttPreview->gameObject->SetActive(true);
}
void PreviewShotCommand::Destroyed() {
  // Unsubscribes first, so the notification that Finish may send no longer reaches this object.
  if (meter) meter->onUpdate.RemoveAll(this);
  OnResume();  // shows the object again for the next preview, in case this one was suspended
  Finish();
}
