/*
 * Holds the figures and balls of a hole and finds them by user id, so that callers can show, hide
 * or remove them per player.
 */
#pragma once
#include <map>
#include <memory>

#include "engine/object/Component.h"

class AvatarGameController;
class AvatarSkeletonAsset;
class BallController;
class Terrain;
struct PlayerGameSession;

// The figures and balls on a hole: one of each for every player.
class RenderObjectPlayers final : public Component {
 public:
  // Parent of the objects that `AddAvatar` and `AddBall` load.
  Weak<GameObject> worldRoot;

  void AddAvatar(const std::shared_ptr<PlayerGameSession>& player, AvatarSkeletonAsset* skeleton);
  // Null if the user has no figure.
  AvatarGameController* FindAvatarGameController(const std::string& userId) const;
  void HideAllAvatars(bool hide);
  void ShowOnlyAvatarOf(const std::string& userId);

  void AddBall(const std::string& userId);
  BallController* FindBallController(const std::string& userId) const;
  // Also destroys the ball's trail and shadow.
  void RemoveBall(const std::string& userId);
  void RemoveAllBalls();
  void SetupHole(const std::shared_ptr<const Terrain>& terrain, const Vector3& alongSun);  // hides all balls
  // Call it after `SetupHole`, which would hide the balls again.
  void ShowBallsInPlay();

 private:
  std::map<std::string, Ref<AvatarGameController>> avatarGameControllers;  // by user id
  std::map<std::string, Ref<BallController>> ballControllers;
};
