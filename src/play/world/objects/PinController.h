#pragma once
#include <memory>
#include <optional>

#include "play/world/objects/FlagCloth.h"

class Transparency;
struct HoleSession;
struct ShotParameters;

struct FlagAsset {
  std::string id;
  Ref<GameObject> flag, pole;
};

// The flagstick: it follows the wind, grows thicker in the distance, and gets out of the way of a putt.
class PinController final : public TemplateParts {
 public:
  enum class PinShadowMode { Opaque, Always };  // when the pin has a shadow

  Part<GameObject> depthObject{this, "depthObject"};

  void Init();
  const std::optional<FlagAsset>& GetFlagAsset() const { return flagAsset; }
  void SetFlagAsset(std::optional<FlagAsset> asset);  // takes ownership of its objects

  void SetupHole(const HoleSession& hole, const Vector3& groundPoint);
  void MoveTo(const Vector3& position);
  void SetupShot();
  void BeginShotSetup(const ShotParameters& shot);
  void EndShotSetup(const ShotParameters& shot);
  void SetActive(bool isShown);  // whether the flagstick stands in the cup
  void OnCoverageActivated(bool isShotSetupActive);

  bool IsTransparent() const;
  bool ShouldShowShadow() const { return ShadowMode() == PinShadowMode::Always || !IsTransparent(); }

  // How much thicker the pole is drawn at this depth in a view of this focal length.
  static float PoleScale(float depth, float cameraDistance);

 private:
  PinShadowMode ShadowMode() const;
  void SetWindSpeed(float speed);
  void SetWindDirection(float degrees);
  void UpdateScale();
  void UpdateTransparency();
  void UpdateAnimation();
  float GetAlpha() const;
  void MakeTransparent(float alpha);
  void MakeSolid();
  float DistanceToCamera() const;

  Part<GameObject> poleParent{this, "poleParent"};
  Part<GameObject> flagParent{this, "flagParent"};
  Part<GameObject> flagAttachment{this, "flagAttachment"};
  Part<FlagCloth> flagCloth{this, "flagCloth", Optional};  // null if the flag has a model for each wind speed
  Value<float> maxAnimationDistance{this, "maxAnimationDistance", 300};
  Value<float> minSolidDistance{this, "minSolidDistance", 10};
  Value<float> minSolidAlpha{this, "minSolidAlpha", 0.25f};
  Value<float> greenAlpha{this, "greenAlpha", 0.25f};
  Value<std::string> pinShadowMode{this, "pinShadowMode", "Opaque"};

  std::optional<FlagAsset> flagAsset;
  Ref<Transparency> transparency;
  Vector3 savedAttachmentPosition{0};
};
