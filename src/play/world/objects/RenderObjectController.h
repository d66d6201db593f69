#pragma once
#include <map>
#include <memory>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

class AimArc;
class AimGrid;
class AimGridController;
class AimPanel;
class ArrowGUI;
class AvatarGameController;
class BallController;
class BallShadow;
class BallTrail;
class CourseTargets;
class DropMarkerPanel;
class GameCamera;
class Light;
class PinController;
class PuttGreen;
class PuttGreenController;
class PuttPreview;
class PuttVisualization;
class RenderObjectPlayers;
class SkyboxController;
class SunShadows;
class TeeMarkerController;
class Texture;
struct ShotParameters;

// The root of the objects on a hole: pin, cup, figures, balls, shadows and aiming aids. It creates them in its first
// frame, and updates them for each hole and shot.
class RenderObjectController final : public Component {
 public:
  static inline ProcessWide<Weak<RenderObjectController>> instance;
  static RenderObjectController* Instance() { return *instance; }  // null outside a game
  static void Init();

  Weak<GameObject> worldRoot;
  Weak<Light> sunLight;
  Ref<TeeMarkerController> teeMarkerController;
  Ref<GameObject> pin, hole;
  Ref<PinController> pinController;
  Ref<GameObject> aim, arrow;
  Ref<AimPanel> aimPanel;
  Ref<ArrowGUI> arrowGui;
  Ref<AimGrid> aimGrid;
  Ref<AimGridController> aimGridController;
  Ref<AimArc> aimArc;
  Ref<PuttPreview> puttPreview;
  Ref<PuttVisualization> puttVisualization;
  Ref<PuttGreen> puttGreen;  // this and the next one are null if there is no green view
  Ref<PuttGreenController> puttGreenController;
  Ref<DropMarkerPanel> dropPanel;  // only in putting practice
  Ref<SkyboxController> skyboxController;
  Ref<CourseTargets> targets;  // null if the mode has no targets
  Ref<SunShadows> shadows;
  bool isShotSetupActive = false;

  // The players' figures and balls, and those of the player whose turn it is.
  Ref<RenderObjectPlayers> players;
  Ref<GameObject> avatar, ball;
  Ref<AvatarGameController> avatarController;
  Ref<BallController> ballController;
  Ref<BallTrail> ballTrail;
  Ref<BallShadow> ballShadow;

  // `SetupHole` is called for each hole; `SetupShot`, `BeginShotSetup` and `EndShotSetup` follow for each shot.
  using Shot = std::shared_ptr<ShotParameters>;
  void SetupHole();
  void SetupShot(const Shot& shot, bool aimerVisible);
  void BeginShotSetup(const Shot& shot, bool aimerVisible, bool isAimGridVisible);
  void EndShotSetup(const Shot& shot);

  void ClearPuttPreview();
  void ShowHIOChallenge(bool /*show*/) {}  // the challenge has no objects in the world
  void PositionRenderProbe(const Vector3& position);

  // Change the look of the active ball: to its player's equipment, or to the effect with this id for one shot.
  Routine UpdateActiveBall();
  Routine OverrideActiveBallTrail(std::string effectId, std::string code, std::string subCode);

  void SaveTexture(const std::string& id, const Ref<Texture>& texture);
  Texture* GetTexture(const std::string& id) const;  // null if none was saved

  void Started() override;
  void LateUpdate() override;
  int LateUpdateOrder() const override { return 100; }  // last, when the ball has moved
  void Destroyed() override;

 private:
  void Created() override;
  void CreateAids();
  void CreateArrowGui();
  void UpdateActiveAvatar();
  void SetupAvatar(const Shot& shot);

  void OnShowAvatarChange();
  void OnCoverageActivated(GameCamera* camera);
  void OnAdvancedViewActivated(bool isOn);
  void OnAimPanelPressed(bool isPressed);

  std::map<std::string, Ref<Texture>> textureReferences;
  Vector2 previousGameCameraPixelSize{0};
};
