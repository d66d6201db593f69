/*
 * Carries a ball through one shot: its place and tee before the hit, the splashes on contact,
 * bounce and rest, and the look and effects of its trail. `InstantiatePrefabs` comes first,
 * because the tee and the splashes are made from what it loads. `HandleShotSetup` then places the
 * ball and follows the aim until `EndShotSetup`. `OnSwingContact` ends the slide and kicks the tee
 * away. The calls for bounces and the final surface judge the impact by `velocityNearContact`, so
 * the caller must write that field before them.
 */
#include "play/shot/ball/BallController.h"

#include "avatar/model/AvatarGameController.h"
#include "core/util/MathHelper.h"
#include "engine/data/Random.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/object/Waits.h"
#include "engine/scene/Materials.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "options/sound/AudioLooper.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/shot/ball/BallScale.h"
#include "play/shot/ball/BallShadow.h"
#include "play/shot/ball/BallTrail.h"
#include "play/shot/ball/Splash.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/SceneColors.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerHoleSession.h"

namespace {
constexpr float teeDepth = 0.15F, divotDepth = 0.1F, splashDepth = 0.5F;  // below the ball
constexpr Vector3 teeStartScale(0.7F, 0.35F, 0.7F), lookAtOffset(0, 90, 90);
constexpr float teeFlightScale = 3.5F, teeCleanUpDelay = 3.5F;
constexpr float largeSplashSpeed = 20, largeSplashPower = 50;
constexpr double particleWarmUp = 10;

// Surfaces come in families, "Rough1" and "Rough2", so a part of the id decides.
bool IsAnyOf(std::string_view surfaceId, std::initializer_list<std::string_view> parts) {
  // Finds a part anywhere in the id and minds upper and lower case: "Rough" matches "Rough2", but
  // "rough" does not.
  return std::ranges::any_of(parts, [&](std::string_view part) { return surfaceId.find(part) != surfaceId.npos; });
}

// Minimum power, from 0 to 1, at which a swing makes a divot. Putts never do.
float DivotThreshold(SwingType swingType) {
  switch (swingType) {
    case SwingType::Full: return 0.35F;
    case SwingType::Punch: return 0.4F;
    case SwingType::Flop: return 0.7F;
    case SwingType::Pitch: return 0.75F;
    case SwingType::Chip: return 0.8F;
    // Full power is 1.0 and stays below this value, so the remaining swing types make no divot.
    default: return 1.1F;
  }
}

Splash::Size LargeIf(bool isLarge) { return isLarge ? Splash::Size::Large : Splash::Size::Small; }

Routine DestroyAfter(Ref<GameObject> object, double seconds) {
  co_await Seconds(seconds);
  object->Destroy();
}
}  // namespace

void BallController::Created() { PartOf<BallScale>(gameObject); }

void BallController::SetColor(const Color& color) {
  sphere->Find<MeshRenderer>()->materials.at(0)->SetColor("_Color", color);
}

// Replaces the whole list of materials. `SetColor` tints the material in use at that moment, so
// call it after this method, or the tint stays behind on the old material.
void BallController::SetMaterial(const std::string& name) {
  if (name.empty()) return;
  if (const auto material = Materials::Load("Balls/Materials/" + name))
    sphere->Find<MeshRenderer>()->materials = {material};
}

void BallController::SetBallVisibility(bool show) {
  sphere->SetActive(show);
  shadow->gameObject->SetActive(show);
}

// The sphere's local scale counts as its diameter: a scale of 0.14 gives a radius of 0.07.
float BallController::Radius() const { return sphere->transform.LocalScale().x / 2; }

Vector3 BallController::Below(float depth) const { return gameObject->transform.Position() - Vector3(0, depth, 0); }

void BallController::InstantiatePrefabs() {
  // The splashes are siblings of the ball: particles among its children count as trail effects.
  const auto shelf = Own(GameObject::Create("Splashes", gameObject->Parent()));
  // Switched off before anything is opened inside it, so the originals do not show up in the scene
  // themselves.
  shelf->SetActive(false);
  const auto open = [&](const std::string& name) {
    return WorldTemplate::Open("RenderObjects/SplashEffects/" + name, shelf);
  };
  teeSplash = open("TeeSplashHolder");
  divotSplash = open("DivotSplashHolder");
  waterSplash = open("WaterSplashHolder");
  sandSplash = open("SandSplashHolder");
}

void BallController::HandleShotSetup(ShotParameters& shot) {
  const Vector3 start = MathHelper::JexToEnginePosition(shot.startPos);
  if (shot.animationStartPos) {
    gameObject->transform.SetLocalPosition(*shot.animationStartPos);
    tweenPosition = TweenPosition::Begin(gameObject, 1, start);
    // A sliding ball gets no tee and does not follow the aim; for that, the method has to be
    // called again without `animationStartPos`.
    return;
  }
  gameObject->transform.SetPosition(start);
  if (teeHolder) std::exchange(teeHolder, nullptr)->Destroy();  // of a shot that was never played
  // The score must still be 0, so a shot that is repeated from the tee after a counted stroke gets
  // no tee.
  if (IsAnyOf(shot.startSurfaceId, {"Tee"}) && GameLogic::Game().ActivePlayerHoleSession().score == 0) PlaceTee();

  // Removing first keeps a second set-up of the same shot from registering the ball twice. The
  // event reports only later changes, hence the direct call of `LookAtAim` for the present aim.
  shot.onUpdate.RemoveAll(this);
  shot.onUpdate.Add(this, &BallController::OnShotParametersUpdate);
  LookAtAim(shot);
}

void BallController::RemoveTee() {
  if (!teeHolder) return;
  std::exchange(teeHolder, nullptr)->Destroy();
  // `PlaceTee` had hidden the shadow.
  shadow->gameObject->SetActive(true);
}

void BallController::EndShotSetup(ShotParameters& shot) { shot.onUpdate.RemoveAll(this); }

void BallController::OnShotParametersUpdate(const ShotParameters& shot, int eventFlags) {
  // The flags are bits that can arrive together: `AimPos` with `ClubId` is 4 + 8 = 12, and 12 & 4
  // is still not zero.
  if (eventFlags & ShotParameters::EventFlags::AimPos) LookAtAim(shot);
}

// On the green the line that is printed on the ball points the way.
void BallController::LookAtAim(const ShotParameters& shot) {
  if (!GameLogic::IsOnGreen(true)) return;
  Transform& ball = sphere->transform;
  Vector3 aim = MathHelper::JexToEnginePosition(shot.aimPos);
  // At equal height the ball turns only sideways; an aim point higher or lower on the slope would
  // tilt it.
  aim.y = ball.Position().y;
  // With both points equal there is no direction to look in.
  if (aim == ball.Position()) return;
  ball.LookAt(aim);
  // Multiplied from the right, the offset turns the ball about its own axes, on top of the
  // direction just set.
  ball.SetLocalRotation(ball.LocalRotation() * Transform::FromEulerAngles(lookAtOffset));
}

void BallController::PlaceTee() {
  shadow->gameObject->SetActive(false);
  if (!teeSplash) return;
  // The tee hangs under the world root and not under the ball, so it stays behind when the ball
  // flies off.
  teeHolder = Instantiate(teeSplash, ShotScene::Objects().worldRoot);
  teeHolder->transform.SetPosition(Below(teeDepth));
  teeHolder->transform.SetLocalScale(teeStartScale);
}

void BallController::KickTee() {
  shadow->gameObject->SetActive(true);
  // Emptying `teeHolder` hands the tee over to `DestroyAfter`. Otherwise the set-up of the next
  // shot would destroy it in the middle of its flight.
  const Ref<GameObject> tee = std::exchange(teeHolder, nullptr);
  if (!tee) return;
  tee->transform.SetLocalScale(Vector3(teeFlightScale));
  auto* animation = tee->Find<Animation>();
  const std::string clip = "TeeBounceSplash" + std::to_string(Random::Range(0, 2));
  animation->Play(clip);
  // A clip of 1.5 seconds, for example, leaves the tee in the scene for 1.5 + 3.5 = 5 seconds.
  animation->StartRoutine(DestroyAfter(tee, animation->FindClip(clip)->length + teeCleanUpDelay));
}

void BallController::OnSwingContact(std::string_view startSurfaceId, SwingType swingType, float power) {
  // A slide that is still running would go on pulling the ball to its start position during the
  // flight.
  if (tweenPosition) tweenPosition->Remove();
  if (IsAnyOf(startSurfaceId, {"Tee"})) {
    KickTee();
  } else if (IsAnyOf(startSurfaceId, {"Rough", "Fairway", "Brush"})) {
    // `power` is in per cent, the threshold a share. A power of 72 gives 0.72, which is enough for
    // a flop (0.7) but not for a pitch (0.75).
    if (power / 100 < DivotThreshold(swingType)) return;
    const Quaternion stance = ShotScene::Objects().avatarController->gameObject->transform.Rotation();
    // The divot is turned like the golfer, so that it fits the direction of the swing.
    Splash::Play(divotSplash, Splash::Size::Large, Below(divotDepth), stance);
  } else if (IsAnyOf(startSurfaceId, {"Bunker", "Sand"})) {
    Splash::Play(sandSplash, LargeIf(power >= largeSplashPower), Below(splashDepth));
  }
}

bool BallController::IsLandingHard() const {
  // Comparing squares saves the root: a velocity of (12, 0, -16) gives 144 + 256 = 400, which is
  // 20 squared and just counts as hard.
  return glm::dot(velocityNearContact, velocityNearContact) >= largeSplashSpeed * largeSplashSpeed;
}

// Only sand answers a bounce; the splash in water waits for `RespondToFinalSurface`.
void BallController::RespondToBounceEvent(std::string_view surfaceId) {
  if (IsAnyOf(surfaceId, {"Sand", "Bunker"})) Splash::Play(sandSplash, LargeIf(IsLandingHard()), Below(splashDepth));
}

void BallController::RespondToFinalSurface(std::string_view surfaceId, bool isBallLost) {
  // `HandleShotSetup` does not show the ball again; that takes a call of `SetBallVisibility`.
  if (isBallLost || IsAnyOf(surfaceId, {"Water", "Out of Bounds"})) SetBallVisibility(false);
  if (IsAnyOf(surfaceId, {"Water"})) Splash::Play(waterSplash, LargeIf(IsLandingHard()), Below(splashDepth));
}

void BallController::ResetTrailMaterial() {
  if (const auto material = Materials::Load("Materials/BallTrail")) trail->SetMaterial(material);
}

void BallController::SetFlagTrail(const std::string& countryCode) {
  const auto stripes = GameLogic::SetCountryBallTrail(countryCode);
  const auto material = stripes ? Materials::Load("Materials/BallTrailMultiColor") : nullptr;
  // The result is false when the stripes or the material are missing. The trail then keeps its
  // present look, and no texture is set on a null material.
  if (SetPlainTrailMaterial(material)) material->SetTexture("_MainTex", stripes);
}

void BallController::SetCustomTrail(const std::string& material) { SetPlainTrailMaterial(Materials::Load(material)); }

// The material has its own colours, which the trail must not tint.
bool BallController::SetPlainTrailMaterial(const Ref<Material>& material) {
  if (!material) return false;
  // The material has to be in place before the colour, because `SetTrailColor` paints the material
  // that the trail has at that moment.
  trail->SetMaterial(material);
  trail->SetTrailColor(colors::White);
  return true;
}

void BallController::AttachTrailEffect(GameObject* effect) {
  particleParent.emplace_back(effect);
  // The parent comes first, since the local position set next counts from it.
  effect->SetParent(gameObject);
  effect->transform.SetLocalPosition(Vector3(0));
}

void BallController::AttachTrailEffect(GameObject* effect, const Color& startColor, bool includeChildren) {
  AttachTrailEffect(effect);
  for (ParticleSystem* particles : effect->FindAllInChildren<ParticleSystem>()) {
    if (!includeChildren && particles->gameObject != effect) continue;
    // Each particle system keeps its own transparency; only the hue is replaced.
    particles->startColor = startColor.WithAlpha(particles->startColor.a);
  }
}

void BallController::RemoveTrailEffects() {
  // Lets a loader notice that it is late: if it read 3 when it asked for an effect and finds 4 on
  // arrival, the effect must not be attached any more.
  ++trailEffectRemovals;
  for (ParticleSystem* particles : gameObject->FindAllInChildren<ParticleSystem>(GameObject::Search::All)) {
    particles->gameObject->Destroy();
  }
  // The first loop misses effects without particles, such as a mere sound, so the attached objects
  // are removed as well. Some of them may be gone by now, hence the check.
  for (const Ref<GameObject>& effect : std::exchange(particleParent, {})) {
    if (effect) effect->Destroy();
  }
}

void BallController::StartParticles() {
  for (ParticleSystem* particles : gameObject->FindAllInChildren<ParticleSystem>()) {
    // First lets the particles of the last shot run out, unseen.
    particles->emits = false;
    particles->Simulate(particleWarmUp);
    particles->emits = true;
    // Removes what outlived the 10 simulated seconds, so that the new trail starts empty.
    particles->Clear();
    ErrorTrackingManager::LeaveBreadcrumb("BallController::StartParticles Start name=" + particles->gameObject->name);
    particles->Play();
  }
  for (AudioLooper* sound : gameObject->FindAllInChildren<AudioLooper>(GameObject::Search::All)) sound->Play();
}

// Unlike `RemoveTrailEffects`, this keeps the objects, so `StartParticles` can use them again.
void BallController::StopParticles() {
  for (ParticleSystem* particles : gameObject->FindAllInChildren<ParticleSystem>()) particles->Stop();
  for (AudioLooper* sound : gameObject->FindAllInChildren<AudioLooper>(GameObject::Search::All)) sound->Stop();
}
