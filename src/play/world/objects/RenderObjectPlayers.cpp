/*
 * Keeps the figures and balls of a hole in two maps keyed by user id, and turns the state of the
 * game into what is seen of them. New objects are loaded under `worldRoot`, so that must be set
 * before the first player is added. `SetupHole` prepares the balls' shadows and hides the balls;
 * `ShowBallsInPlay` then decides from each player's session which ones appear again, and where. A
 * ball's trail and shadow are objects of their own, created and destroyed together with it.
 */
#include "play/world/objects/RenderObjectPlayers.h"

#include "avatar/model/AvatarGameController.h"
#include "core/util/MathHelper.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallShadow.h"
#include "play/shot/ball/BallTrail.h"
#include "play/world/objects/WorldObject.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

// An unknown id gives null and leaves the map as it was. The loops below dereference each entry,
// so an empty one must not get in.
template <class T>
static T* FindUnder(const std::map<std::string, Ref<T>>& all, const std::string& id) {
  const auto found = all.find(id);
  return found == all.end() ? nullptr : static_cast<T*>(found->second);
}

AvatarGameController* RenderObjectPlayers::FindAvatarGameController(const std::string& userId) const {
  return FindUnder(avatarGameControllers, userId);
}
BallController* RenderObjectPlayers::FindBallController(const std::string& userId) const {
  return FindUnder(ballControllers, userId);
}
void RenderObjectPlayers::AddAvatar(const std::shared_ptr<PlayerGameSession>& player, AvatarSkeletonAsset* skeleton) {
  const auto figure = LoadWorldObject<AvatarGameController>(worldRoot, "Avatar");
  figure->SetAvatarSkeleton(skeleton);
  figure->SetPlayerGameSession(*player);
  avatarGameControllers[player->player->userId] = figure;
  figure->SetToIdle();
  figure->gameObject->transform.SetPosition(Vector3(10000));  // out of sight until the player's turn
}

void RenderObjectPlayers::AddBall(const std::string& userId) {
  // A player who already has a ball keeps it, so a repeated call doesn't load a second ball, trail
  // and shadow.
  if (FindBallController(userId)) return;
  const auto added = LoadWorldObject<BallController>(worldRoot, "Ball");
  added->trail = LoadWorldObject<BallTrail>(worldRoot, "BallTrail");
  added->shadow = LoadWorldObject<BallShadow>(worldRoot, "BallShadow");
  added->shadow->ball = added->gameObject;
  added->InstantiatePrefabs();
  ballControllers[userId] = added;
}

void RenderObjectPlayers::RemoveBall(const std::string& userId) {
  // The extracted node holds the key and the `Ref` until this method returns, so `removed` stays
  // valid while the three objects are destroyed. An unknown id gives an empty node, and nothing
  // happens.
  const auto entry = ballControllers.extract(userId);
  if (!entry || !entry.mapped()) return;
  const BallController& removed = *entry.mapped();
  for (GameObject* object : {removed.gameObject, removed.trail->gameObject, removed.shadow->gameObject}) {
    object->Destroy();
  }
}

// Each pass takes one entry out of the map, even one without a ball, so the loop ends. A
// range-based loop would have to step on from an entry that is gone.
void RenderObjectPlayers::RemoveAllBalls() {
  while (!ballControllers.empty()) RemoveBall(ballControllers.begin()->first);
}

void RenderObjectPlayers::HideAllAvatars(bool hide) {
  for (const auto& [userId, figure] : avatarGameControllers) figure->SetVisible(!hide);
}

// An id without a figure hides them all, and so does `ShouldDisplayAvatar` when it returns false.
void RenderObjectPlayers::ShowOnlyAvatarOf(const std::string& userId) {
  for (const auto& [id, figure] : avatarGameControllers) {
    figure->SetVisible(id == userId && SwingDeviceLogic::ShouldDisplayAvatar());
  }
}

void RenderObjectPlayers::SetupHole(const std::shared_ptr<const Terrain>& terrain, const Vector3& alongSun) {
  for (const auto& [userId, ball] : ballControllers) {
    ball->shadow->mode = BallShadow::Mode::Rolling;
    ball->shadow->terrain = terrain;
    ball->shadow->gameObject->transform.SetEulerAngles(alongSun);
    ball->SetBallVisibility(false);
  }
}

// A ball is shown from the player's first stroke until the hole is complete, or longer in a tie-breaker, which the
// nearest ball wins. A ball in the cup is hidden, because it would cover the flag from afar.
static bool LiesOnHole(const GameSession& game, PlayerGameSession& session) {
  const PlayerHoleSession& hole = game.CurrentHoleOf(session);
  const auto last = hole.GetLastShotResult();
  if (hole.IsUnplayed() || session.isForfeited || (last && last->isInCup)) return false;
  // A complete hole whose last shot isn't in the cup gets this far, and its ball stays in view
  // only during a tie-breaker.
  return !hole.isComplete || GameLogic::IsTieBreakerShot();
}

void RenderObjectPlayers::ShowBallsInPlay() {
  const GameSession& game = GameLogic::Game();
  for (const auto& [userId, ball] : ballControllers) {
    const auto session = game.FindPlayerGameSessionByPlayerId(userId);
    // The order matters: a null session, for a player who isn't in the game, ends the test before
    // it is dereferenced, and that ball is hidden.
    const bool isSeen = session && session->shotParameters->isBallVisible && LiesOnHole(game, *session);
    // A hidden ball keeps its position. One that is shown moves to its shot's `startPos`,
    // converted to engine coordinates.
    ball->SetBallVisibility(isSeen);
    // After rejoining a match, the player hasn't seen the ball roll to this position.
    if (isSeen)
      ball->gameObject->transform.SetPosition(MathHelper::JexToEnginePosition(session->shotParameters->startPos));
  }
}
