/*
 * Owns or tracks the objects of the playing scene and passes each stage of play on to them.
 * Created makes the players' container, and Started loads the rest in the first frame, so callers
 * have to wait a frame after Init. For each hole SetupHole comes first, then every shot goes
 * through SetupShot, BeginShotSetup and EndShotSetup. The avatar, ball, trail and shadow fields
 * refer to the active player's objects and are renewed by UpdateActiveAvatar. LateUpdate drives
 * the camera and the panels that depend on it.
 */
#include "play/world/objects/RenderObjectController.h"

#include "avatar/model/AvatarGameController.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Light.h"
#include "engine/draw/Texture.h"
#include "engine/object/Scenes.h"
#include "play/aim/aimer/AimArc.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/green/PuttGreenController.h"
#include "play/aim/putt/PuttPreview.h"
#include "play/aim/putt/PuttVisualization.h"
#include "play/game/putting/DropMarkerPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallShadow.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/BallDressing.h"
#include "play/world/objects/CourseTargets.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "play/world/objects/SkyboxController.h"
#include "play/world/objects/SunShadows.h"
#include "play/world/objects/TeeMarkerController.h"
#include "play/world/objects/WorldObject.h"
#include "play/world/terrain/TerrainMesh.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"

void RenderObjectController::Init() {
  *instance = GameObject::Create("RenderObjectController")->Add<RenderObjectController>();
}

// Made here and not in Started, so that the container exists as soon as the controller does.
void RenderObjectController::Created() { players = gameObject->Add<RenderObjectPlayers>(); }

void RenderObjectController::Started() {
  worldRoot = Scenes::Active()->FindByName("World Root");
  players->worldRoot = worldRoot;
  sunLight = worldRoot->FindChild("Sun light")->Find<Light>();
  teeMarkerController = gameObject->Add<TeeMarkerController>();
  pinController = LoadWorldObject<PinController>(worldRoot, "Pin");
  pin = Ref<GameObject>(pinController->gameObject);
  pinController->Init();
  // The pin is loaded even for a round without one, and just hidden, so pinController can be used
  // without a null check.
  pin->SetActive(GameLogic::Round().hasPin);
  hole = LoadWorldObject<GameObject>(worldRoot, "Hole");
  CreateAids();
  targets = CourseTargets::CreateForRound();
  // A new ball set merely strips the old effects here, while a new ball effect below dresses the
  // ball again.
  GameLogic::OnBallSetChange->Add(this, [this] {
    if (ballController) ballController->RemoveTrailEffects();
  });
  GameLogic::OnBallEffectChange->Add(this, [this] { StartRoutine(UpdateActiveBall()); });

  GameCamera* camera = GameCamera::Instance();
  camera->onCoverageActivated.Add(this, &RenderObjectController::OnCoverageActivated);
  camera->onAdvancedViewActivated.Add(this, &RenderObjectController::OnAdvancedViewActivated);
  // Recorded now, so that the first LateUpdate doesn't mistake the initial size for a resize.
  previousGameCameraPixelSize = camera->GetPixelSize();
  skyboxController = LoadWorldObject<SkyboxController>(worldRoot, "SkyboxController", "ReflectionProbe");
}

void RenderObjectController::CreateAids() {
  aimPanel = AimPanel::Create(worldRoot);
  aim = Ref<GameObject>(aimPanel->gameObject);
  aimPanel->onPressed.Add(this, &RenderObjectController::OnAimPanelPressed);
  if (GameLogic::IsInPracticePutting()) dropPanel = DropMarkerPanel::Create(worldRoot);
  CreateArrowGui();
  aimGrid = LoadWorldObject<AimGrid>(worldRoot, "AimGrid");
  aimGridController = Ref<AimGridController>(PartOf<AimGridController>(aimGrid->gameObject));
  aimArc = LoadWorldObject<AimArc>(worldRoot, "AimArc");
  shadows = gameObject->Add<SunShadows>();
  shadows->avatarGround = LoadWorldObject<TerrainMesh>(worldRoot, "AvatarShadow");
  shadows->pinGround = LoadWorldObject<TerrainMesh>(worldRoot, "PinShadow");
  // In other rounds puttGreenController stays null, which SetupShot checks.
  if (GameLogic::Round().hasPutter && GameLogic::AdvancedPuttingAvailable()) {
    puttGreenController = LoadWorldObject<PuttGreenController>(worldRoot, "PuttGreen");
    puttGreen = puttGreenController->puttGreen;
  }
  puttPreview = PuttPreview::Create(worldRoot);
  puttVisualization = PuttVisualization::Create(worldRoot);
}

void RenderObjectController::CreateArrowGui() {
  arrowGui = Own(CreateArrowGUI());
  arrow = Ref<GameObject>(arrowGui->gameObject);
  arrow->name = "arrowGui";
  // Stays off until BeginShotSetup. After that, ArrowGUI decides in each frame whether its
  // indicator shows.
  arrow->SetActive(false);
}

void RenderObjectController::Destroyed() {
  // Init may already have stored a newer controller, which must not be cleared by the end of an
  // older one.
  if (*instance == this) *instance = nullptr;
}

void RenderObjectController::LateUpdate() {
  GameCamera* camera = GameCamera::Instance();
  if (!camera) return;
  if (const Vector2 size = camera->GetPixelSize(); size != previousGameCameraPixelSize) {
    // The exchange stores the new size and passes on the old one, so that the pan is adjusted once
    // per resize.
    camera->pan->UpdatePanAfterResize(std::exchange(previousGameCameraPixelSize, size), size);
    if (isShotSetupActive && !GameLogic::IsInAdvancedPuttingView()) CameraLogic::SetPanForShotSetup();
  }
  // The camera goes first, because the panels below are placed by its view; otherwise they would
  // trail a frame behind.
  camera->RenderUpdate();
  if (aim && aim->IsActiveInTree()) aimPanel->RenderUpdate();
  if (arrow && arrow->IsActiveInTree()) arrowGui->RenderUpdate();
}

void RenderObjectController::SetupHole() {
  const HoleSession& session = *GameLogic::Game().ActiveHoleSession();
  const auto terrain = GameLogic::Game().activeHoleData->terrain;
  // Must precede the use of the arrow and the players below, as it points them at the active
  // player's figure and ball.
  UpdateActiveAvatar();
  arrow->SetActive(false);

  const Vector3 cup = terrain->GetGroundPoint(session.holeDef->GetRenderObjectPosition(session.pinId).EnginePosition());
  const Vector3 alongSun(0, session.holeDef->holeData.sun.direction, 0);
  Transform& sun = sunLight->gameObject->transform;
  // The product clears only the y angle, which the hole's sun direction then replaces: (50, 120,
  // 0) with a direction of 200 becomes (50, 200, 0). Setting up another hole therefore doesn't add
  // up the angles.
  sun.SetEulerAngles(sun.EulerAngles() * Vector3(1, 0, 1) + alongSun);

  shadows->SetupHole(terrain, alongSun, cup, session.holeDef->physics.enableFloatingSwing);
  if (GameLogic::Round().hasPin) pinController->SetupHole(session, cup);
  // The cup is placed in every round, including those without a pin.
  hole->transform.SetPosition(cup);
  players->SetupHole(terrain, alongSun);
}

void RenderObjectController::SetupShot(const Shot& shot, bool aimerVisible) {
  // The player may have changed since the last shot, and the lines below use the ball, its shadow
  // and the figure of the active one.
  UpdateActiveAvatar();
  auto& onAvatarOption = OptionsLogic::Options().phigolfAvatarEnabled.onChange;
  onAvatarOption.RemoveAll(this);  // a shot can be set up twice
  onAvatarOption.Add(this, &RenderObjectController::OnShowAvatarChange);
  const Vector3 start = MathHelper::JexToEnginePosition(shot->startPos);
  *SwingDeviceLogic::startPos = start;

  // The look comes from the shot's own ball set id, not from the session's equipment.
  BallDressing::ShowBallSet(*ballController, shot->ballSetId);
  ballShadow->mode = BallShadow::Mode::Rolling;
  ballShadow->gameObject->SetActive(true);
  if (CurrentSwing().hasGolfer) SetupAvatar(shot);
  aimPanel->SetupShot(*shot);
  aim->SetActive(aimerVisible);
  if (GameLogic::Round().hasPin) pinController->SetupShot();
  ballController->SetBallVisibility(true);
  ballController->HandleShotSetup(*shot);
  if (targets) targets->SetupShot(shot);

  shadows->SetupShot();
  aimGridController->gameObject->SetActive(false);
  if (puttGreenController && GameLogic::IsOnGreen(true) && GameLogic::AdvancedPuttingAvailable()) {
    puttGreenController->gameObject->SetActive(false);
    puttGreenController->BeginShotSetup(*shot);
  }
  // Reflections are captured around the place the ball is played from.
  PositionRenderProbe(start);
  CameraLogic::SetPanForShotSetup();
}

void RenderObjectController::SetupAvatar(const Shot& shot) {
  if (avatarController) avatarController->SetupShot(*shot);
  // The shadow's ground is placed even when the player has no figure.
  shadows->PlaceAvatar(MathHelper::JexToEnginePosition(shot->startPos));
}

void RenderObjectController::BeginShotSetup(const Shot& shot, bool aimerVisible, bool isAimGridVisible) {
  // From here on, a resize centres the view again and a change of coverage may make the pin
  // transparent.
  isShotSetupActive = true;
  if (avatarController && CurrentSwing().hasGolfer) avatarController->BeginShotSetup(*shot);
  arrow->SetActive(true);
  aimArc->BeginShotSetup(shot);
  if (GameLogic::Round().hasPin) pinController->BeginShotSetup(*shot);
  aim->SetActive(aimerVisible);
  aimPanel->BeginShotSetup(shot);
  aimGridController->gameObject->SetActive(isAimGridVisible);
  // The grid is prepared only when it is shown; EndShotSetup relies on its active state to know
  // whether there is anything to end.
  if (isAimGridVisible) aimGridController->BeginShotSetup(shot);
  if (targets) targets->BeginShotSetup(shot);
  // Removes the trail that an earlier preview left behind.
  ClearPuttPreview();
}

void RenderObjectController::EndShotSetup(const Shot& shot) {
  // The option's handler places the figure for a shot being set up, so it must not fire once the
  // setup is over.
  OptionsLogic::Options().phigolfAvatarEnabled.onChange.RemoveAll(this);
  isShotSetupActive = false;
  if (avatarController) avatarController->EndShotSetup();
  aimPanel->EndShotSetup();
  aim->SetActive(false);
  aimArc->EndShotSetup();
  if (aimGridController->gameObject->IsActive()) {
    aimGridController->EndShotSetup();
    aimGridController->gameObject->SetActive(false);
  }
  if (GameLogic::Round().hasPin) pinController->EndShotSetup(*shot);
  if (targets) targets->EndShotSetup(shot);
  ballController->EndShotSetup(*shot);
  // Comes last, since the pin may just have turned solid or left the cup, and the figure has ended
  // its setup.
  shadows->Refresh();
}

void RenderObjectController::ClearPuttPreview() {
  if (puttPreview) puttPreview->ResetTrail();
}

void RenderObjectController::PositionRenderProbe(const Vector3& position) {
  skyboxController->gameObject->transform.SetPosition(position);
  skyboxController->RefreshReflectionProbe();
}

void RenderObjectController::OnShowAvatarChange() {
  UpdateActiveAvatar();
  // The option's event carries no shot, so the active session's shot is used.
  SetupAvatar(GameLogic::ActiveSession().shotParameters);
}

void RenderObjectController::OnCoverageActivated(GameCamera* camera) {
  if (avatarController) avatarController->OnCoverageActivated(camera, isShotSetupActive);
  // Runs before the shadows are refreshed, because whether the pin has a shadow can depend on its
  // transparency.
  pinController->OnCoverageActivated(isShotSetupActive);
  shadows->Refresh();
}

void RenderObjectController::OnAdvancedViewActivated(bool isOn) {
  if (avatarController) avatarController->UpdateTransparency(isOn);
  shadows->Hide(isOn);
}

void RenderObjectController::OnAimPanelPressed(bool isPressed) {
  aimGridController->OnAimState(isPressed);
  aimArc->OnAimPanelPressed(isPressed);
}

// ---- Active player
void RenderObjectController::UpdateActiveAvatar() {
  // The figure is optional, but the active player must already have a ball, as ballController is
  // used below without a null check.
  const std::string activeId = GameLogic::Game().ActivePlayer()->userId;
  if (GameLogic::Round().hasTurns) players->ShowBallsInPlay();

  // Players who join a venue's room later have a ball, but no figure.
  avatarController = Ref<AvatarGameController>(players->FindAvatarGameController(activeId));
  avatar = Ref<GameObject>(avatarController ? avatarController->gameObject : nullptr);
  ballController = Ref<BallController>(players->FindBallController(activeId));
  ball = Ref<GameObject>(ballController->gameObject);
  ballTrail = ballController->trail;
  ballShadow = ballController->shadow;
  // The arrow follows the ball of whoever is active, so it has to be redirected with each change
  // of player.
  arrowGui->trackedObject = ball;
  players->ShowOnlyAvatarOf(activeId);
  ballController->SetBallVisibility(true);
}

Routine RenderObjectController::UpdateActiveBall() {
  // The ball is fixed when the routine is created: if the active player changes while assets load,
  // the effects still go to this ball. The controller owns the loaded assets.
  return BallDressing::ApplyEquippedEffects(ballController, Ref<Component>(this));
}
Routine RenderObjectController::OverrideActiveBallTrail(std::string effectId, std::string code, std::string subCode) {
  return BallDressing::WearEffect(ballController, Ref<Component>(this), std::move(effectId), std::move(code),
                                  std::move(subCode));
}

Texture* RenderObjectController::GetTexture(const std::string& id) const {
  const auto found = textureReferences.find(id);
  // Null for an id that was never saved.
  return found == textureReferences.end() ? nullptr : static_cast<Texture*>(found->second);
}
void RenderObjectController::SaveTexture(const std::string& id, const Ref<Texture>& texture) {
  // Saving under an existing id replaces the earlier texture.
  textureReferences[id] = texture;
}
