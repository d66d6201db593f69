#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Transform.h"

class MinimapCommand;
class PuttGreenController;
struct PlayerGameSession;
struct SwingMeterParameters;

// The view of the green as a model that the player can go round, in place of the painted one.
class PuttViewCommand final : public TypedBaseCommand<PuttViewCommand> {
 public:
  Weak<MinimapCommand> minimapCommand;  // set by the creator

  // Returns the orbit's (pitch, yaw) in degrees after a drag in pixels.
  static Vector2 Orbit(const Vector2& angles, const Vector2& drag, float seconds);

 private:
  struct Placement {
    Vector3 position;
    Quaternion rotation;
  };
  struct DragSample {
    Vector2 position;
    double time;
  };

  Routine RunInternal() override;
  void Update() override;
  void Destroyed() override;

  Routine ResetMinimap();
  Routine Open();
  Routine Close();
  Routine ReturnCamera();
  void PlacePivot();
  void CleanUp();
  void ShowModel(bool isShown);
  void SetPaused(bool paused);
  void FollowDrag();
  void LookAtPivot();
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  std::shared_ptr<PlayerGameSession> localPlayerSession;
  Weak<PuttGreenController> greenController;
  Ref<GameObject> overlay;                    // the painted view, which fades away
  std::optional<Placement> defaultPlacement;  // of the camera; absent while the view isn't open
  Vector2 angleRot{0};
  std::optional<DragSample> lastDrag;
  bool readInput = false, transition = false, staysOpen = true, shotTaken = false;
  bool cameraResetting = false, isPaused = false;
};
