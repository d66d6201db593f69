/*
 * Draws what a venue's game adds to a hole: coloured targets, the aim circle, rising points and
 * sponsors' boards. Room notifications and the start of a shot bring the targets up to date, after
 * which changes to the shot's parameters move the circle and choose the highlights. Once the ball
 * has been played, the last result in the game session decides the sound, the particles and the
 * points, and a short wait later they are cleared. The targets have to be aligned before the aim
 * is compared with them, because their positions and radii are set there.
 */
#include "venue/scene/VelMoraController.h"

#include "core/logging/DebugUtils.h"
#include "core/text/Extensions.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/draw/Texture.h"
#include "engine/object/Waits.h"
#include "engine/scene/WorldTemplate.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallController.h"
#include "play/world/HoleSession.h"
#include "play/world/TargetDefConfig.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/EventLogic.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/promotions/PromoAsset.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/sound/SoundLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/room/VenueRoom.h"
#include "venue/scene/VelMoraScoreDisplay.h"

// ---- A target

void VelMoraTargetController::Place(const HoleDef::Target& place, const Color& color) {
  // The last shape supplies the radius, so a definition has to end with its widest ring. Without a
  // definition the radius is 0, and only an aim exactly at the centre selects the target.
  const auto* shape = VelMoraLogic::FindTargetDef(place.def);
  outerRadious = shape && !shape->shapes.empty() ? shape->shapes.back().radius : 0;
  gameObject->transform.SetPosition(place.GetEnginePosition());
  for (GameObject* disc : {&*selection, &*bonusTarget}) {
    disc->transform.SetLocalEulerAngles(place.GetEngineRotation());
    // The scale across the ground is a diameter: a radius of 15 gives 30. The height stays at 1.
    disc->transform.SetLocalScale({2 * outerRadious, 1, 2 * outerRadious});
  }
  for (const auto& mesh : selectionList) mesh->materials.front()->SetColor("_Color", color.WithAlpha(0.5F));
  for (const auto& mesh : poleList) mesh->materials.front()->SetColor("_Color", color);
}

// The mark above the bonus target stays while the player aims at it.
void VelMoraTargetController::ShowBonus(bool isAimedAt, bool isBonus) {
  bonusTarget->SetActive(isBonus && !isAimedAt);
  bonusMark->SetActive(isBonus);
}

// Plays the particles of each section with this name. A name that matches no section plays
// nothing.
void VelMoraTargetController::PlayScoring(const std::string& sectionId) {
  for (const auto& section : targetSections) {
    if (section->name != sectionId) continue;
    for (auto* particles : section->FindAllInChildren<ParticleSystem>()) particles->Play();
  }
}
// Stops the particles of all sections, so nobody has to remember which one was played.
void VelMoraTargetController::Reset() {
  for (const auto& section : targetSections) {
    for (auto* particles : section->FindAllInChildren<ParticleSystem>()) particles->Stop();
  }
}

// ---- The range

Ref<VelMoraController> VelMoraController::Create() {
  // Init opens its templates under the controller's own object, so it can run only after the
  // component has been added.
  const Ref<GameObject> object = GameObject::Create("VelMoraController", nullptr);
  const Ref<VelMoraController> controller = object->Add<VelMoraController>();
  controller->Init();
  return controller;
}

void VelMoraController::Init() {
  target = WorldTemplate::Open("RenderObjects/Venue/Aim", gameObject);
  targetMesh = Ref<MeshRenderer>(target->FindInChildren<MeshRenderer>());
  target->SetActive(false);
  const Ref<GameObject> all = WorldTemplate::Open("RenderObjects/Venue/Boards", gameObject);
  for (auto* mesh : all->FindAllInChildren<MeshRenderer>()) {
    // Boards with the same object name form one placement and later share one picture. They stay
    // hidden until UpdateAds has a picture for them.
    boards[mesh->gameObject->name].emplace_back(mesh->gameObject);
    mesh->gameObject->SetActive(false);
  }
  worldScoreDisplay = VelMoraScoreDisplay::Create(gameObject);
  // Players who only watch a game also see the targets.
  VenueRoom::onRoomNotify->Add(this, [this](VenueRoomNotification notification) {
    using enum VenueRoomNotification;
    if (notification == Active) {
      // A room turning active prepares the range without a shot being set up, so this path must
      // not rely on shotParameters.
      UpdateAds();
      AlignTargets();
    }
    if (notification == LastShotTaken || notification == GameComplete) ClearMarks();
  });
}

// The scene is created before the hole is loaded.
void VelMoraController::CreateTargets(const HoleDef& hole) {
  // Targets are built once and then reused, which lets AlignTargets run before every shot. Each
  // one keeps only its id, and its place is looked up again on each alignment.
  if (!targets.empty()) return;
  for (const auto& place : hole.targets) {
    targets.push_back(WorldTemplate::Open<VelMoraTargetController>("RenderObjects/Venue/Target", gameObject));
    targets.back()->pinId = place.id;
  }
}

// Puts every target back into its state before a shot: placed, coloured, without particles or
// highlight, and with the current bonus marked. It needs an active hole session with a loaded
// hole, since both are dereferenced unchecked.
void VelMoraController::AlignTargets() {
  const HoleDef& hole = *GameLogic::Game().ActiveHoleSession()->holeDef;
  CreateTargets(hole);
  const std::string bonus = VelMoraLogic::FindCurrentBonusTargetId();
  for (const auto& controller : targets) {
    const HoleDef::Target* place = hole.FindTarget(controller->pinId);
    if (!place) {
      // A target that the current hole doesn't list is left as it was, and the others are still
      // aligned.
      DebugUtils::LogError("Unable to find target information for : " + controller->pinId);
      continue;
    }
    const auto* effects = VelMoraLogic::FindTargetEffectsDef(controller->pinId);
    controller->Place(*place, effects ? HexColorHelper::HexToRGB(effects->targetColor) : colors::White);
    controller->Reset();
    controller->ShowSelection(false);
    controller->ShowBonus(false, controller->pinId == bonus);
  }
}

// Takes away highlights and bonus marks only; particles and rising points are left to HideTarget.
void VelMoraController::ClearMarks() {
  for (const auto& controller : targets) {
    controller->ShowSelection(false);
    controller->ShowBonus(false, false);
  }
}

// ---- The aim

void VelMoraController::BeginShotSetup(const Shot& shot) {
  // The boards are refreshed even when no game is active, hence before the check.
  UpdateAds();
  if (!VelMoraLogic::IsGameActive()) return;
  // Drops the subscription to an earlier shot. Otherwise a setup begun twice in a row would leave
  // this controller listening to both shots.
  EndShotSetup(shot);
  shotParameters = shot;
  shot->onUpdate.Add(this, [this](const ShotParameters&, int flags) {
    // The flags are bits, and one update can carry both, so each is tested on its own.
    if (flags & ShotParameters::EventFlags::AimPos) UpdateTarget();
    if (flags & ShotParameters::EventFlags::ClubId) SetTargetPrecisionSize();
  });
  AlignTargets();
  SetTargetPrecisionSize();
  // Comes after AlignTargets, which sets the positions and radii measured here and would also wipe
  // the highlights chosen here.
  UpdateTarget();
  target->SetActive(true);
}
void VelMoraController::EndShotSetup(const Shot&) {
  target->SetActive(false);
  // The member is emptied as the subscription is removed, so a second call finds null and merely
  // hides the circle again. BeginShotSetup relies on this when no shot was followed yet.
  if (const auto followed = std::exchange(shotParameters, nullptr)) followed->onUpdate.RemoveAll(this);
}

// Moves the circle to the aim and works out which targets lie under it. shotParameters must be
// set, so this runs only between BeginShotSetup and EndShotSetup.
void VelMoraController::UpdateTarget() {
  const Vector3 aim = MathHelper::JexToEnginePosition(shotParameters->aimPos);
  target->transform.SetPosition(aim);
  const std::string bonus = VelMoraLogic::FindCurrentBonusTargetId();
  Color color = colors::White;
  bool isBonusAimedAt = false;
  for (const auto& controller : targets) {
    // This is the distance in space, so a difference in height counts too. An aim exactly on the
    // outer edge is still inside.
    const bool isAimedAt = glm::distance(aim, controller->gameObject->transform.Position()) <= controller->outerRadious;
    controller->ShowSelection(isAimedAt);
    if (!isAimedAt) continue;
    if (const auto* effects = VelMoraLogic::FindTargetEffectsDef(controller->pinId)) {
      // Where targets overlap, the last one in the list that has effects gives the circle its
      // colour.
      color = HexColorHelper::HexToRGB(effects->targetColor);
    }
    isBonusAimedAt = isBonusAimedAt || controller->pinId == bonus;
  }
  // This needs a second pass: whether the bonus target is aimed at is known only after all targets
  // have been compared.
  for (const auto& controller : targets) controller->ShowBonus(isBonusAimedAt, controller->pinId == bonus);
  SetTargetColor(color);
  // Sent on each update while the aim is on the bonus target, not just when it gets there, so
  // listeners must bear repeats.
  if (isBonusAimedAt) shotParameters->NotifyChanges(ShotParameters::EventFlags::VelMoraBonusSelected);
}

// The better the club, the smaller the circle.
void VelMoraController::SetTargetPrecisionSize() {
  const float precision = ClubLogic::ClubPrecision();
  // The upper bounds are inclusive: a precision of 1.5 gives 150, 3 gives 112.5, 3.2 gives 75, and
  // anything above 4 gives 37.5.
  const float size = precision <= 1.5F ? 150 : precision <= 3 ? 112.5F : precision <= 4 ? 75 : 37.5F;
  target->transform.SetLocalScale({size, 1, size});
}
void VelMoraController::SetTargetColor(const Color& color) {
  targetMesh->materials.front()->SetColor("_Color", color.WithAlpha(0.6F));
}

// ---- The ball

static const VelMoraShot* LastShot() {
  // Null without a shot session, so callers check the result before they use it. The game session
  // itself must exist.
  const auto shots = VelMoraLogic::Session()->ShotSession();
  return shots ? shots->GetLastShotResult() : nullptr;
}

void VelMoraController::OnFirstBounce(const ShotResult&) {
  const VelMoraShot* shot = LastShot();
  // Only a miss is heard at the bounce. The sound of a hit follows in PlayTargetEffect, together
  // with its particles and points.
  if (!shot || !shot->HasMissedTarget()) return;
  SoundLogic::PlayVelmoraAudioEvent(VelMoraLogic::HasJustMade15thShot() ? "15thBallMiss" : "Miss");
}

// Logs where the ball ended up. A null shot is reported as a miss, but without a score.
static void ReportBall(const VelMoraShot* shot) {
  const VelmoraGameSession& game = *VelMoraLogic::Session();
  const std::string bonusTarget = VelMoraLogic::FindPreviousBonusTargetId();
  const bool hasMissed = !shot || shot->HasMissedTarget();
  // A miss has no target of its own, so its distance is measured to the previous bonus target. If
  // the hole doesn't list the target, the distance is reported as 0.
  const HoleDef::Target* target =
      GameLogic::Game().ActiveHoleSession()->holeDef->FindTarget(hasMissed ? bonusTarget : shot->targetResult.target);
  const Vector3 ball = ShotScene::Objects().ball->transform.Position();
  EventLogic::Data data{
      {"GameID", game.gameId},
      {"Ball", ToText(game.ShotSession() ? game.ShotSession()->CurrentShot() : 0)},
      {"BonusTarget", bonusTarget},
      {"TargetLanded", hasMissed ? "Miss" : shot->targetResult.target},
      {"DistanceToTarget",
       ToText(target ? glm::distance(ball, MathHelper::JexToEnginePosition(target->position)) : 0.0F)}};
  if (shot) data["Score"] = ToText(shot->scoreResult.score);
  EventLogic::LogVelMoraEvent("VelmoraGameBallHit", "VelmoraBaseMode", int(game.AllShotSessions().size()), data);
}

// Shows the result, reports it, and clears it after two seconds. The raw pointer to the last shot
// is used only before the wait; keep it so, because the session can change in the meantime.
Routine VelMoraController::JudgeShot(std::shared_ptr<const ShotResult>) {
  constexpr double scoreIsSeen = 2;  // seconds
  PlayTargetEffect();
  const VelMoraShot* shot = LastShot();
  if (shot && !shot->HasMissedTarget()) ShotScene::Objects().ballController->SetBallVisibility(false);  // it fell in
  ReportBall(shot);
  co_await Seconds(scoreIsSeen);
  HideTarget();
}

// Turns the configured sound into the one to play. The 15th shot overrides everything. After that,
// "Points" becomes "30Points" from a streak of 3 and "10Points" below it, and "Shaded" becomes
// "ShadedStreak" from a streak of 2. Other names pass unchanged.
static std::string SoundOf(const std::string& soundFX) {
  if (VelMoraLogic::HasJustMade15thShot()) return "15thBallMake";
  const int streak = VelMoraLogic::GetNumberOfStreakBonus(PlayerLogic::CurrentPlayer()->userId);
  if (soundFX == "Points") return (streak >= 3 ? "30" : "10") + soundFX;
  if (soundFX == "Shaded" && streak >= 2) return soundFX + "Streak";
  return soundFX;
}

// The HUD's leaderboard covers the right part of the screen, and would hide points that rise there.
static Vector3 BesideBoard(const Vector3& place) {
  constexpr float rightmost = 0.61F;  // of the screen's width
  const Camera& view = *GameCamera::Instance()->worldCamera;
  Vector3 point = view.WorldToViewport(place);
  // Only x is limited: 0.8 becomes 0.61, while 0.4 stays. Height on the screen and depth are kept,
  // so the point moves sideways in the view.
  point.x = std::min(point.x, rightmost);
  return view.ViewportToWorld(point);
}

// Shows the outcome of the last shot. Each early return leaves out the points, so a miss only
// raises the event and removes the highlights.
void VelMoraController::PlayTargetEffect() {
  // Raised before any check, so listeners also hear of balls that missed.
  OnScoreDisplay->Raise();
  for (const auto& controller : targets) controller->ShowSelection(false);
  const VelMoraShot* shot = LastShot();
  if (!shot || !shot->shotResult || shot->HasMissedTarget()) return;
  const auto hit = std::ranges::find(targets, shot->targetResult.target, [](const auto& each) { return each->pinId; });
  if (hit == targets.end()) return;
  const auto* effects = VelMoraLogic::FindTargetEffectsDef((*hit)->pinId);
  // The cast turns a negative ring into a huge index, which the range check below then rejects.
  const auto ring = std::size_t(shot->targetResult.ring);
  if (effects && ring < effects->sectionDefs.size()) {
    (*hit)->PlayScoring(effects->sectionDefs[ring].particleFX);
    SoundLogic::PlayVelmoraAudioEvent(SoundOf(effects->sectionDefs[ring].soundFX));
  }
  const Vector3 ball = MathHelper::JexToEnginePosition(shot->shotResult->finalPos);
  // The position has to be set before DisplayScore, which derives the size of the text from its
  // depth in the view.
  worldScoreDisplay->gameObject->transform.SetPosition(BesideBoard(ball));
  worldScoreDisplay->DisplayScore(shot->scoreResult.score, shot->scoreResult.bonusMultiplier,
                                  effects ? effects->targetColor : "FFFFFF");
}
// Clears the effects of a hit and turns the aim circle white again. The circle's visibility is not
// changed here; EndShotSetup and ShowAim do that.
void VelMoraController::HideTarget() {
  for (const auto& controller : targets) {
    controller->ShowSelection(false);
    controller->Reset();
  }
  worldScoreDisplay->ResetDisplay();
  SetTargetColor(colors::White);
}

// ---- The sponsors

// Some views of the range stand right behind a board, and a ball can lie behind one.
static bool IsInTheWay(const Transform& board, const Vector3& eye, const Vector3& ball) {
  constexpr float foreground = 60;  // feet
  if (glm::distance(board.Position(), eye) < foreground) return true;
  // In the board's own space its plane is z = 0 and its edges lie at 0.5 on both axes, whatever
  // its size and rotation in the world.
  const Vector3 from = board.InverseTransformPoint(eye), to = board.InverseTransformPoint(ball);
  // With equal signs, eye and ball are on the same side and the board can't come between them.
  // Past this line the signs differ, so the division below never has a zero divisor.
  if (from.z * to.z >= 0) return false;
  // The share of the way from eye to ball at which z reaches 0. With z at 30 and -10 it is 30 /
  // 40, so the line crosses the plane after three quarters.
  const Vector3 crossing = glm::mix(from, to, from.z / (from.z - to.z));
  return std::abs(crossing.x) < 0.5F && std::abs(crossing.y) < 0.5F;
}
void VelMoraController::LateUpdate() {
  const GameCamera* camera = GameCamera::Instance();
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (!camera || !camera->worldCamera || !objects || !objects->ball) return;
  const Vector3 eye = camera->worldCamera->gameObject->transform.Position(), ball = objects->ball->transform.Position();
  for (const auto& [placement, places] : boards) {
    for (const auto& board : places) {
      // Only the renderer is switched, not the object. Whether a board is active says if it has a
      // picture, and UpdateAds decides that.
      board->Find<MeshRenderer>()->SetEnabled(!IsInTheWay(board->transform, eye, ball));
    }
  }
}

void VelMoraController::UpdateAds() {
  for (const auto& [placement, places] : boards) {
    const PromoAsset* asset = VelMoraLogic::FindPromo(placement);
    // A placement without a promotion keeps its present picture, or stays hidden if it never had
    // one.
    if (!asset) continue;
    // The callback holds its own copy of the list of boards, so it doesn't depend on this loop's
    // references when the picture arrives. A board becomes visible only once its texture is set.
    ImageLoader::Load(this, MediaProvider::GetPromoUrl(asset->assetUrl),
                      [places](const std::string&, Texture* picture) {
                        for (const auto& board : places) {
                          board->Find<MeshRenderer>()->materials.front()->SetTexture("_MainTex", Ref<Texture>(picture));
                          board->SetActive(true);
                        }
                      });
  }
}
