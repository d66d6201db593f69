#pragma once
#include <memory>
#include <optional>

#include "avatar/model/AvatarController.h"
#include "engine/draw/Rect.h"

class GameCamera;
struct PlayerGameSession;
struct ShotParameters;
struct SwingMeterParameters;

// A player's figure on the course, from the template "RenderObjects/Avatar". It stands at the ball, follows the shot
// that is being prepared and the swing meter, and turns see-through where it would hide the pin.
class AvatarGameController final : public AvatarController {
 public:
  enum class BlockMode { Contact, Complete };

  Part<GameObject> depthObject{this, "depthObject"};  // the putting view switches it off

  void SetPlayerGameSession(PlayerGameSession& session);
  void HookHandedness();
  void UnHookHandedness();

  void SetupShot(const ShotParameters& shot);
  void BeginShotSetup(ShotParameters& shot);  // follows the shot until `EndShotSetup`
  void EndShotSetup();
  void UpdateSwingAnimation(const ShotParameters& shot);
  void UpdatePower(const ShotParameters& shot);

  void SetToIdle();
  void PlayDownswing();
  Routine WaitForDownSwing(BlockMode mode);  // ends at once when the figure is switched off or has no rig

  void OnCoverageActivated(const GameCamera* camera, bool isShotSetupActive);
  using AvatarController::UpdateAvatarScale;
  void UpdateAvatarScale(const GameCamera* camera);

  void UpdateTransparency(bool forceOpaque);
  void SetTransparent(bool hide);  // true: hides figure and club
  bool IsTransparent() const;
  std::optional<Rect> FindOutline() const;  // in pixels of the screen; empty if the figure isn't visible
  bool IsVisible() const { return gameObject->IsActive(); }
  void SetVisible(bool visible) { gameObject->SetActive(visible); }

 private:
  void Destroyed() override { followingShot = nullptr; }
  void ChangeHand(bool left);
  void FaceAim(const ShotParameters& shot);
  void StandOnGround();
  float RiseTo(const Vector3& place) const;
  void OnShotParametersChanged(const ShotParameters& shot, int changes);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int changes);
  void SetSeeThrough(bool on);

  Value<float> maxTransparentDistanceFeet{this, "maxTransparentDistanceFeet", 33};
  Value<float> avatarWidth{this, "avatarWidth", 3.2f}, pinWidth{this, "pinWidth", 1.5f};
  Value<float> minCameraDot{this, "minCameraDot", 0.925f}, minAvatarDot{this, "minAvatarDot", 0.935f};
  Ref<Object> followingShot;  // owns the shot's handler, which is removed when this is reset
  bool listeningToHandedness = false;
};
