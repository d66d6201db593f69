/*
 * Plays back a shot whose path is already known. After Launch, RunInternal advances a single
 * clock, `time`, in each frame and brings the ball, the figures, the events and the camera up to
 * it, until it reaches the path's duration; ComeToRest then finishes the shot. Events and camera
 * changes are each tracked by an index that only moves forward, so none is handled twice. Pausing
 * and fast-forwarding work by changing how `time` advances, which keeps everything that follows it
 * in step.
 */
#include "play/shot/flight/PlayTrajectoryCommand.h"

#include <algorithm>

#include "avatar/model/AvatarGameController.h"
#include "core/util/MathHelper.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallShadow.h"
#include "play/shot/ball/BallTrail.h"
#include "play/shot/flight/Commentary.h"
#include "play/shot/flight/HeartBeat.h"
#include "play/shot/flight/PlayTrajectoryPanel.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/shot/messages/PostShotLogic.h"
#include "play/sound/SoundLogicPlay.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/CourseTargets.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/options/OptionsLogic.h"
#include "ui/OwnPanel.h"

namespace {
constexpr float fastForwardSpeed = 3, flightZoom = 1.12F;

// Destroyed calls this too, possibly when the world's objects are gone, so both pointers are
// checked.
void HideArrow(bool hide) {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (objects && objects->arrowGui) objects->arrowGui->shouldHide = hide;
}

const BallTrailEffectConfig::BallTrailEffect* FindTrailEffect(const ShotResult& shot) {
  const auto& config = *BallTrailEffectConfig::instance;
  if (!config || shot.trailEffectOverride.empty()) return nullptr;
  return GameLogic::ShouldOverrideBallEffect(shot.trailEffectOverride) ? config->FindById(shot.trailEffectOverride)
                                                                       : nullptr;
}

// Turns the ball as if it rolled without slipping. The cross product with the down vector drops
// the vertical part of the motion, so its length is the distance over the ground, and distance
// divided by radius is the angle in radians: 0.2 of motion on a radius of 0.1 turns the ball by 2.
void RollBall(const BallController& ball, const Vector3& motion) {
  const Vector3 axis = glm::cross(motion, Vector3(0, -1, 0));
  const float overTheGround = glm::length(axis);
  // A ball that stands still or moves straight up or down has no axis, and dividing by the length
  // would give invalid numbers.
  if (overTheGround <= 0.00001F) return;
  Transform& sphere = ball.sphere->transform;
  sphere.SetRotation(
      glm::normalize(glm::angleAxis(overTheGround / ball.Radius(), axis / overTheGround) * sphere.Rotation()));
}

// At the end of the path the velocity is 0, so the last one before that decides the size of a splash.
Vector3 VelocityUpTo(const Trajectory& trajectory, std::int32_t frame) {
  Vector3 velocity = trajectory.GetVelocityAtFrame(frame);
  // Searches from the last key frame backwards and passes over those later than `frame`. If no
  // earlier one has a velocity either, the result stays 0.
  for (auto key = trajectory.keyFrames.rbegin(); velocity == Vector3(0) && key != trajectory.keyFrames.rend(); ++key) {
    if (key->frame <= frame) velocity = trajectory.GetVelocityAtFrame(key->frame);
  }
  return velocity;
}

// A ball in the cup has to be hidden: it is drawn enlarged, and would be visible through the green.
bool HasDropped(const Vector3& ball) {
  constexpr float cupRadius = 0.2F;  // feet, with a margin for inaccurate paths; farther out the green may lie lower
  const RenderObjectController& objects = ShotScene::Objects();
  const Vector3 cup = objects.hole->transform.Position();
  return MathHelper::GetDistanceXZ(ball, cup) < cupRadius && ball.y < cup.y - objects.ballController->Radius();
}

bool IsReadyToShow(const CoverageLoader* loader) { return loader && loader->IsDone() && loader->Error().empty(); }

// Returns the planned view or else its fallback. Null if no view is ready that differs from the current one.
CoverageLoader* ChooseLoader(const CameraChange& change, const GameCamera& camera) {
  if (change.coverageDef != camera.activeCoverageDef && IsReadyToShow(change.coverageLoader))
    return change.coverageLoader;
  if (!change.fallbackCoverageDef || change.fallbackCoverageDef == camera.activeCoverageDef) return nullptr;
  // The fallback is only looked up, not loaded, so it must already be in the cache.
  // TakeDueCameraChange adds the views it activates.
  CoverageLoader* fallback = CoverageLoaderCache::Find(*change.fallbackCoverageDef);
  return IsReadyToShow(fallback) ? fallback : nullptr;
}
}  // namespace

Ref<PlayTrajectoryCommand> PlayTrajectoryCommand::Create(BaseCommand* parent,
                                                         std::shared_ptr<const ShotResult> shotResult,
                                                         CameraChanges cameraChanges, ShotDisplayPanel* shotPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shotResult = std::move(shotResult);
  command->cameraChanges = std::move(cameraChanges);
  command->shotPanel = shotPanel;
  return command;
}

Routine PlayTrajectoryCommand::RunInternal() {
  co_await Launch();
  // The test comes last, so that the pass in which `time` reaches the duration still places the
  // ball at its end and fires the remaining events. A path of no length also gets one pass.
  do {
    // With the button held, a frame of 0.02 seconds advances the flight by 0.06. During a pause
    // the rest of the loop still runs, with an unchanged `time`.
    if (!isPaused) time += float(Clock::DeltaTime()) * (isFast ? fastForwardSpeed : 1);
    MoveBall();
    UpdateShotDisplay();
    FireDueEvents();
    TakeDueCameraChange();
    co_await NextFrame();
  } while (!IsAtRest());
  if (isFast) OnFastForward(nullptr, false);  // even if the player still holds the button
  co_await ComeToRest();
}

Routine PlayTrajectoryCommand::Launch() {
  if (!isFTE && !SwingDeviceManager::IsPhigolfMode()) {
    trajectoryPanel = OwnPanel(this, CreatePlayTrajectoryPanel());
    PointerEvents::Of(trajectoryPanel->accelerateButton->gameObject)
        ->onPress.Add(this, &PlayTrajectoryCommand::OnFastForward);
  }

  RenderObjectController& objects = ShotScene::Objects();
  const auto* effect = FindTrailEffect(*shotResult);
  objects.ballTrail->Prepare(*shotResult, effect);
  objects.ballShadow->mode = BallShadow::Mode::Flying;
  HideArrow(false);
  if (GameLogic::Round().hasTurns) {  // in games without turns nothing may delay the ball
    CheckSuspense();
    if (effect) {
      // The ball waits during this, because `time` doesn't advance until Launch has returned.
      co_await objects.OverrideActiveBallTrail(effect->id, shotResult->trailEffectOverride,
                                               shotResult->ballEffectSubCode);
    }
  }
  objects.ballController->StartParticles();
  if (objects.targets) objects.targets->OnLaunch(*shotResult);
  GameCamera::Instance()->pan->panZoomMaxScale = flightZoom;
  BeginShotDisplay();
}

void PlayTrajectoryCommand::CheckSuspense() {
  // Both tests use the session's last shot and score, not `shotResult`, so the session must
  // already include this shot when the flight starts.
  const PlayerHoleSession& hole = GameLogic::Game().ActivePlayerHoleSession();
  const auto shot = hole.GetLastShotResult();
  if (!shot) return;
  if (PostShotLogic::IsSuspenseShot(*shot)) heartBeat = gameObject->Add<HeartBeat>();
  if (shot->isInCup && hole.score == 1) StartRoutine(AnnounceHoleInOne());
}

// Speaks halfway through the path, after 4 seconds of one that lasts 8. It watches `time`, so a
// pause holds the announcement back and fast-forward brings it sooner.
Routine PlayTrajectoryCommand::AnnounceHoleInOne() {
  while (time < shotResult->trajectory.Duration() / 2) co_await NextFrame();
  SoundLogic::PlayVoiceOver("HoleInOne");
}

void PlayTrajectoryCommand::BeginShotDisplay() {
  if (!shotPanel) return;
  // Must come before the returns below: UpdateShotDisplay needs the figures even when the panel
  // isn't faded in here.
  figures.emplace(*shotResult);
  if (!OptionsLogic::Options().shotDisplayEnabled.Get() || CurrentSwing().hasOwnFigures) return;
  if (GameLogic::IsShotResultOnGreen(*shotResult)) {
    shotPanel->FadeOut();
  } else {
    shotPanel->FadeIn();
  }
}

void PlayTrajectoryCommand::MoveBall() {
  const RenderObjectController& objects = ShotScene::Objects();
  const Vector3 place = MathHelper::JexToEnginePosition(shotResult->trajectory.GetPositionAtTime(time));
  // Must come before SetPosition, since the motion is the difference between the new place and the
  // one the ball still has.
  RollBall(*objects.ballController, place - objects.ball->transform.Position());
  objects.ball->transform.SetPosition(place);
  objects.ballTrail->SetTime(time);
  if (shotResult->isInCup && HasDropped(place)) objects.ballController->SetBallVisibility(false);
  if (objects.targets) objects.targets->FollowBall(place);
}

void PlayTrajectoryCommand::UpdateShotDisplay() {
  if (!shotPanel || !figures) return;
  figures->Follow(time, shotResult->trajectory.GetPositionAtTime(time), firstBounceEventTriggered);
  // Swings without a meter get the total of carry and roll, unless they have their own figures or
  // the device isn't ready. With a meter, a shot that counts as on the green clears the panel
  // instead of filling it.
  if (!CurrentSwing().hasMeter) {
    if (CurrentSwing().hasOwnFigures || !SwingDeviceManager::isDeviceReady()) return;
    shotPanel->UpdatePhigolfDisplay(figures->carry + figures->roll, shotResult->shotParameters->skyTrakShotData);
  } else if (GameLogic::IsShotResultOnGreen(*shotResult)) {
    shotPanel->ClearData();
  } else {
    shotPanel->UpdateLumivarDisplay(figures->carry, figures->roll, figures->power, figures->spin, figures->apex);
  }
}

void PlayTrajectoryCommand::FireDueEvents() {
  const Trajectory& trajectory = shotResult->trajectory;
  // Several events can fall due in one frame: if `time` goes from 0.98 to 1.04, those at 1.00 and
  // 1.02 are both handled now, in order. Stopping at the first that isn't due relies on the list
  // being sorted by frame.
  for (; nextEvent < trajectory.frameEvents.size(); ++nextEvent) {
    const Trajectory::FrameEvent& event = trajectory.frameEvents[nextEvent];
    if (time < trajectory.GetFrameTime(float(event.frame))) break;
    HandleEvent(event);
  }
}

void PlayTrajectoryCommand::HandleEvent(const Trajectory::FrameEvent& event) {
  using Type = Trajectory::FrameEvent::Type;
  const RenderObjectController& objects = ShotScene::Objects();
  switch (event.type) {
    case Type::Bounce: return HandleBounce(event);
    case Type::Collision:
      return SoundLogic::PlayCollisionAudio(*GameLogic::Game().ActiveHoleSession()->holeDef, event.responseId,
                                            objects.ball);
    case Type::CupStart:
      if (!shotResult->isInCup) return;  // the ball lips out
      if (GameLogic::Round().hasPin) SoundLogic::PlayCupAudio(objects.ball);
      return objects.ballShadow->gameObject->SetActive(false);
    case Type::RollStart:
    case Type::RollStop:
      objects.ballShadow->mode = event.type == Type::RollStart ? BallShadow::Mode::Rolling : BallShadow::Mode::Flying;
      return objects.ballController->StopParticles();
    case Type::CupStop: return;
  }
}

// The volume rises evenly from 0 at 3 feet per second to 1 at 15, so 9 gives 0.5. At 3 or less, a
// bounce on a green is silent, while one elsewhere plays at full volume.
float PlayTrajectoryCommand::BounceVolume(float upwardSpeed, std::string_view surfaceId) {
  constexpr float softest = 3, loudest = 15;
  const float volume = std::clamp((upwardSpeed - softest) / (loudest - softest), 0.0F, 1.0F);
  // Off the green, a ball that doesn't rebound has plugged, and that is heard.
  return volume == 0 && surfaceId.find("Green") == surfaceId.npos ? 1 : volume;
}

void PlayTrajectoryCommand::HandleBounce(const Trajectory::FrameEvent& event) {
  // Returning here also leaves `firstBounceEventTriggered` unset, so the targets get no
  // OnFirstBounce for it.
  if (event.surfaceId == "Target Velmora") return;  // a range's target swallows the ball
  const RenderObjectController& objects = ShotScene::Objects();
  // In the path's coordinates z points up; in the engine's it is y.
  const float upwardSpeed = shotResult->trajectory.GetVelocityAtFrame(event.frame).z;
  SoundLogic::PlayBounceAudio(event.surfaceId, objects.ball, BounceVolume(upwardSpeed, event.surfaceId));
  // Set before the response below, which is given only the surface and no velocity.
  objects.ballController->velocityNearContact = VelocityUpTo(shotResult->trajectory, event.frame);
  objects.ballController->RespondToBounceEvent(event.surfaceId);
  // The flag is set only after this test, so later bounces don't reach OnFirstBounce.
  if (objects.targets && !firstBounceEventTriggered) objects.targets->OnFirstBounce(*shotResult);
  firstBounceEventTriggered = true;
}

// Switches the view at most once per frame. A view that isn't loaded in time is skipped.
void PlayTrajectoryCommand::TakeDueCameraChange() {
  if (nextCameraChange == cameraChanges.size()) return;
  CameraLogic::AvoidTrees(cameraChanges, *shotResult);
  const CameraChange& next = cameraChanges[nextCameraChange];
  // When views have been ruled out for a change, it is held back past its time until its loader is
  // done, instead of being skipped.
  const bool isLateForTrees = !next.ruledOut.empty() && !next.coverageLoader->IsDone();
  if (next.time >= time || isLateForTrees) return;
  GameCamera& camera = *GameCamera::Instance();
  // The index moves on whatever the outcome, so a change that can't be shown isn't tried again and
  // doesn't block the next one.
  const Ref<CoverageLoader> loader(ChooseLoader(cameraChanges[nextCameraChange++], camera));
  if (!loader || !camera.ActivateCoverage(loader)) return;
  if (GameLogic::IsVelMoraGame()) ShotScene::Objects().avatarController->SetTransparent(true);
  CoverageLoaderCache::Add(loader);
}

Routine PlayTrajectoryCommand::ComeToRest() {
  if (shotPanel) shotPanel->FadeArrowOut();
  const Ref<CourseTargets> targets = ShotScene::Objects().targets;
  if (targets) co_await targets->JudgeShot(shotResult);
  // The loop updates the figures before it fires the events, so a first bounce in the last frame
  // reaches them only through this extra call.
  UpdateShotDisplay();
  // Without a pin the ball is shown at rest before the heartbeat fades. With one, this waits for
  // the fade, so the commentary starts after the heartbeat has stopped.
  if (!GameLogic::Round().hasPin) ShowBallAtRest();
  if (heartBeat) co_await heartBeat->FadeAndDestroy();
  const auto surface = SurfaceDefRepository::Find(shotResult->finalSurfaceId);
  // A surface that isn't found counts as one with audio.
  if (GameLogic::Round().hasPin && !(surface && surface->surfaceGameParams.noAudio)) {
    ShowBallAtRest();
    PlayCommentary();
  }
  HideArrow(shotResult->isInCup || shotResult->inVelmoraTarget);
}

void PlayTrajectoryCommand::ShowBallAtRest() {
  const RenderObjectController& objects = ShotScene::Objects();
  const auto surface = SurfaceDefRepository::Find(shotResult->finalSurfaceId);
  objects.ballController->RespondToFinalSurface(shotResult->finalSurfaceId,
                                                surface && surface->surfaceGameParams.lostBall);
  objects.ballController->StopParticles();  // not stopped yet if the ball has never rolled, as in water
  objects.ballTrail->gameObject->SetActive(false);
}

void PlayTrajectoryCommand::PlayCommentary() {
  const RenderObjectController& objects = ShotScene::Objects();
  // The avatar's place stands for the start of the shot, so this must run before the golfer moves
  // on. Choose expects server coordinates, hence the conversions.
  const std::string_view event =
      Commentary::Choose(*shotResult, MathHelper::EngineToJexPosition(objects.avatar->transform.Position()),
                         MathHelper::EngineToJexPosition(objects.pin->transform.Position()));
  if (!event.empty()) SoundLogic::PlayVoiceOver(event);
}

bool PlayTrajectoryCommand::IsAtRest() const { return time >= shotResult->trajectory.Duration(); }
void PlayTrajectoryCommand::OnFastForward(GameObject*, bool isHeld) {
  // A press after the flight has ended still raises the event, but with false.
  isFast = isHeld && !IsAtRest();
  onBallAcceleration.Raise(isFast);
}

void PlayTrajectoryCommand::SetPaused(bool paused) {
  isPaused = paused;
  if (trajectoryPanel) trajectoryPanel->Hide(paused);
  HideArrow(paused);
}

// The arrow state that ComeToRest sets therefore lasts only as long as this command.
void PlayTrajectoryCommand::Destroyed() { HideArrow(true); }
