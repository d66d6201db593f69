#pragma once
#include "engine/draw/Mesh.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/shot/BallTrailEffectConfig.h"

class Material;
class MeshRenderer;
struct ShotResult;
struct Trajectory;

// The ribbon behind a ball. It is built once for the whole flight, but only the part just behind the ball is drawn; the
// shader widens it. Class of the template "RenderObjects/BallTrail".
class BallTrail final : public TemplateParts {
 public:
  static constexpr float kTrailAlpha = 0.25F;
  static constexpr float kFadeOutTime = 0.9F;  // share of the flight from which a lost ball's trail fades

  // Applies the look of the shot's ball or effect. Deactivates the object if the ball has no trail.
  void Prepare(const ShotResult& shot, const BallTrailEffectConfig::BallTrailEffect* effect);
  void UpdateMesh(const Trajectory& trajectory);
  void ClearMesh();
  void SetTime(float seconds);  // since the hit

  void SetTrailColor(const Color& color);
  void SetTrailProperties(const Color& color, float length, float alpha = -1);  // -1: the usual alpha
  void SetMaterial(const Ref<Material>& material);

  const Color& TrailColor() const { return trailColor; }
  float TrailLength() const { return trailLength; }  // visible share of the flight

 private:
  bool TakeLook(const ShotResult& shot, const BallTrailEffectConfig::BallTrailEffect* effect);
  bool TakeLookOfBallSet(const std::string& ballSetId);
  void ShowRibbon(float from, float to);  // shares of the flight
  MeshRenderer& Renderer() const;
  void Paint(const Color& color) const;

  MeshData ribbon;  // of the whole flight
  float duration = 0, trailLength = 1;
  Color trailColor = colors::White.WithAlpha(kTrailAlpha);
  bool fadeOut = false;
};
