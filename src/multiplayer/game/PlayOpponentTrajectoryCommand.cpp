/*
 * Moves another player's ball and trail along a known trajectory, frame by frame, beside whatever
 * else is going on. The whole trail is built at the start and then revealed by time. On landing,
 * the scores and system messages are refreshed once, and the loop runs on until the trail has
 * faded. The ball and the HUD are held weakly, because either may go away during the flight.
 */
#include "multiplayer/game/PlayOpponentTrajectoryCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/text/Extensions.h"
#include "core/util/MathHelper.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallTrail.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "venue/VelMoraLogic.h"

Ref<PlayOpponentTrajectoryCommand> PlayOpponentTrajectoryCommand::Create(BaseCommand* parent, Trajectory trajectory,
                                                                         const std::string& userId,
                                                                         HUDCommand* hudCommand, bool targetMade) {
  const auto command = TypedBaseCommand::Create(parent);
  command->trajectory = std::move(trajectory);
  command->userId = userId;
  command->hudCommand = hudCommand;
  command->targetMade = targetMade;
  return command;
}

static Color TrailColorOf(const std::string& userId) {
  // A player without an assigned colour gets a white trail.
  const auto* color = VelMoraLogic::FindPlayerIndexColor(GameLogic::Game().FindPlayerIndexByPlayerId(userId));
  return color ? HexColorHelper::HexToRGB(color->ballTrailColor) : colors::White;
}

// Ends early when the ball leaves the scene.
Routine PlayOpponentTrajectoryCommand::RunInternal() {
  constexpr float longestShowDelay = 0.6F, trailAlpha = 0.6F;
  const Weak<BallController> ball = ShotScene::Objects().players->FindBallController(userId);
  if (!ball) co_return;
  const auto& venue = MobileConfigRepository::Vars().velMoraDriveRange;
  const Weak<BallTrail> trail = ball->trail;
  trail->UpdateMesh(trajectory);
  trail->SetTrailProperties(TrailColorOf(userId), venue.trailLength, trailAlpha);
  trail->SetTime(0);
  trail->gameObject->SetActive(true);
  ball->SetBallVisibility(false);

  // The ball stays hidden until its apex, but for 0.6 seconds at most: an apex at 0.4 shows it at
  // 0.4, one at 1.5 shows it at 0.6.
  const float showTime = std::min(trajectory.GetApexTime(), longestShowDelay), landing = trajectory.Duration();
  bool isShown = false, hasLanded = false;
  for (float time = 0; time < landing + venue.trailFadeOutTime;) {
    co_await NextFrame();
    // The ball may have been removed during the frame, so this check must come before each use.
    if (!ball) co_return;
    time += float(Clock::DeltaTime());
    if (time < showTime) continue;
    // Shown once only; otherwise the next frame would bring back a ball that has disappeared in
    // its target.
    if (!std::exchange(isShown, true)) ball->SetBallVisibility(true);
    trail->SetTime(time);
    // After the landing only the trail advances.
    if (hasLanded) continue;
    ball->gameObject->transform.SetPosition(MathHelper::JexToEnginePosition(trajectory.GetPositionAtTime(time)));
    if (time < landing) continue;
    hasLanded = true;
    if (targetMade) ball->SetBallVisibility(false);
    if (!hudCommand) continue;
    hudCommand->venue->VelmoraUpdateScores();
    hudCommand->venue->CheckForSystemMessages(userId);
  }
  ball->SetBallVisibility(false);
  trail->gameObject->SetActive(false);
}
