/*
 * Stages the rings and the hole-in-one effect around the pin, and reacts when the ball comes to
 * rest. Init fetches the bands once and gives the same ones to the grid and the rings; targets
 * already won get no object. JudgeShot later plays the ending for the cup, or waits for the
 * server's result and lets the winning ring play.
 */
#include "events/circle/WinnersCircleController.h"

#include "engine/draw/MeshRenderer.h"
#include "engine/object/Clock.h"
#include "engine/scene/WorldTemplate.h"
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/texts/UnitHelper.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/rules/GameEventHandlers.h"
#include "ui/tweens/PlayTweenHelper.h"

void WinnersCircleRing::Play(int group) { PlayTweenHelper::PlayTweenGroup(playTween, group, false); }

void WinnersCircleHioController::ShowHioEffect() {
  PlayTweenHelper::PlayTweenGroup(playTween, enterTweenGroup, true);
  for (const auto& emitter : emitters) emitter->Play();
}
void WinnersCircleHioController::HideHioEffect() {
  for (const auto& emitter : emitters) emitter->Stop();
  PlayTweenHelper::PlayTweenGroup(playTween, exitTweenGroup, true);
}

Ref<WinnersCircleController> WinnersCircleController::Create(GameObject* pin) {
  const Ref<GameObject> object = GameObject::Create("WinnersCircleController", nullptr);
  const Ref<WinnersCircleController> controller = object->Add<WinnersCircleController>();
  controller->Init(pin);
  return controller;
}
void WinnersCircleController::Init(GameObject* pin) {
  const auto bands = WinnersCircleLogic::TargetTuples();
  // The grid hangs under the controller's own object, while the rings and the effect hang under
  // the pin.
  GridController = WorldTemplate::Open<WinnersCircleGridController>("RenderObjects/WinnersCircle/Grid", gameObject);
  GridController->gameObject->name = "WinnersCircleGridController";
  GridController->Init(bands);
  InitHoleInOne(pin);
  InitTargets(pin, bands);
}

void WinnersCircleController::InitHoleInOne(GameObject* pin) {
  const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  // Target 0 is the hole-in-one. Once it is won, hioController stays null, so later uses test it.
  if (!event || WinnersCircleLogic::TargetWon(*event, 0)) return;
  hioController = WorldTemplate::Open<WinnersCircleHioController>("RenderObjects/WinnersCircle/HoleInOne", pin);
  hioController->gameObject->name += "Target HIO";
  // The effect stands from the start only when the pin is the last target left; otherwise it waits
  // until the ball is in the cup.
  if (WinnersCircleLogic::AllButPinWon()) {
    hioController->ShowHioEffect();
  } else {
    hioController->HideHioEffect();
  }
}

void WinnersCircleController::InitTargets(GameObject* pin, const WinnersCircleGrid::Bands& bands) {
  for (const auto& band : bands) {
    if (band.IsWon()) continue;
    const auto ring = WorldTemplate::Open<WinnersCircleRing>("RenderObjects/WinnersCircle/Ring", pin);
    ring->gameObject->name += "Target " + std::to_string(band.outer);
    // The outer edge is a radius in inches: 36 gives 3 feet, so the ring is 6 wide.
    const float width = 2 * UnitHelper::InchesToFeet(float(band.outer));
    ring->gameObject->transform.SetLocalScale({width, 1, width});
    for (auto* mesh : ring->gameObject->FindAllInChildren<MeshRenderer>()) {
      mesh->materials.front()->SetColor("_Color", WinnersCircleLogic::ChestColor(band.target).WithAlpha(0.5F));
    }
    rings[band.target] = ring;
  }
}

// ---- The end of the shot. The server decides which ring has won.

Routine WinnersCircleController::JudgeShot(std::shared_ptr<const ShotResult> shot) {
  if (!shot->isInCup) GridController->CheckTarget(ShotScene::Objects().ball->transform.Position());
  GridController->BallCameToRest(shot->isInCup);
  if (shot->isInCup) {
    SetInCup();
    // Leaves the effect two seconds before the routine ends.
    co_await Seconds(2);
  } else {
    // The ball may come to rest before the server's result has arrived.
    const double latest = Clock::Time() + 2;
    // Whichever comes first ends the wait: the result, or two seconds.
    co_await Until([latest] { return ClientSession::Instance().gameEndResultObtained || Clock::Time() > latest; });
    // The wait may have ended by time alone, so the flag is read again; without a result, -1
    // stands for no target.
    const bool isJudged = ClientSession::Instance().gameEndResultObtained;
    SetFinalPosition(isJudged ? GameLogic::WinnersCircleResult().targetId : -1);
  }
}
void WinnersCircleController::SetInCup() {
  for (const auto& [target, ring] : rings) ring->PlayExit();
  if (hioController) hioController->ShowHioEffect();
}
void WinnersCircleController::SetFinalPosition(int wonTarget) {
  if (hioController) hioController->HideHioEffect();
  for (const auto& [target, ring] : rings) {
    // If target 2 has won, its ring plays the win and the others leave.
    if (target == wonTarget) {
      ring->PlayWin();
    } else {
      ring->PlayExit();
    }
  }
}
