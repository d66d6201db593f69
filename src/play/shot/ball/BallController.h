#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/terms/SwingType.h"
#include "engine/draw/Color.h"
#include "engine/ui/templates/TemplateParts.h"

class BallShadow;
class BallTrail;
class Material;
class TweenPosition;
struct ShotParameters;

// A player's ball in the scene: its look, its position before a shot, its trail and its splashes. Class of the template
// "RenderObjects/Ball".
class BallController final : public TemplateParts {
 public:
  Part<GameObject> sphere{this, "sphere"};  // the visible part
  Ref<BallTrail> trail;                     // `trail` and `shadow` are set by the creator
  Ref<BallShadow> shadow;
  Vector3 velocityNearContact{0};  // at the last bounce, in feet per second and server coordinates

  // Appearance. Names of missing materials are ignored.
  void SetColor(const Color& color);
  void SetMaterial(const std::string& name);
  void SetBallVisibility(bool show);  // with its shadow
  float Radius() const;               // without the scale of `BallScale`

  // A shot, from the set-up to the rest
  void InstantiatePrefabs();                   // loads the splashes; called once
  void HandleShotSetup(ShotParameters& shot);  // places the ball, and turns it with the aim
  void RemoveTee();                            // a putt needs none
  void EndShotSetup(ShotParameters& shot);
  void OnSwingContact(std::string_view startSurfaceId, SwingType swingType, float power);
  void RespondToBounceEvent(std::string_view surfaceId);
  void RespondToFinalSurface(std::string_view surfaceId, bool isBallLost);

  // The material of its trail
  void ResetTrailMaterial();
  void SetFlagTrail(const std::string& countryCode);
  void SetCustomTrail(const std::string& material);

  // Particles and sounds that fly with it
  void AttachTrailEffect(GameObject* effect);
  void AttachTrailEffect(GameObject* effect, const Color& startColor, bool includeChildren);
  void RemoveTrailEffects();
  int TrailEffectRemovals() const { return trailEffectRemovals; }  // effects requested before a removal are outdated
  void StartParticles();
  void StopParticles();

 private:
  void Created() override;
  void OnShotParametersUpdate(const ShotParameters& shot, int eventFlags);
  void LookAtAim(const ShotParameters& shot);
  void PlaceTee();
  void KickTee();
  bool IsLandingHard() const;
  bool SetPlainTrailMaterial(const Ref<Material>& material);
  Vector3 Below(float depth) const;

  Ref<GameObject> teeSplash, divotSplash, waterSplash, sandSplash;  // inactive objects, copied for each splash
  Ref<GameObject> teeHolder;
  std::vector<Ref<GameObject>> particleParent;
  int trailEffectRemovals = 0;
  Weak<TweenPosition> tweenPosition;
};
