#pragma once
#include <memory>

#include "engine/draw/MeshRenderer.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/templates/TemplateParts.h"

class GameCamera;
class Terrain;
struct ClubDef;
struct ShotParameters;

// The line from the ball to the aim: an arc through the air, or a strip on the ground for a putt. Visible while the
// aimer is pressed, and always while advanced putting is on.
class AimArc final : public TemplateParts {
 public:
  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void EndShotSetup();
  void OnAimPanelPressed(bool pressed);
  void SetIsPuttVisualizationActive(bool active);  // the predicted line replaces the strip
  void MarkDirty() { isDirty = true; }

 private:
  void Created() override;
  void Destroyed() override;
  void LateUpdate() override;

  void Activate();
  void Deactivate();
  void OnCoverageActivated(GameCamera* camera);
  void OnShotChange(const ShotParameters& shot, int flags);
  void RefreshPuttGradient();
  void UpdateActiveClubDef();

  Vector3 GetFullStartPos(const Terrain& terrain) const;
  void UpdateMeshFull(const Terrain& terrain);
  void UpdateMeshPutt(const Terrain& terrain);
  void Show(MeshData mesh, const Ref<Material>& material, const Vector4& course);

  Value<float> lineWidth{this, "lineWidth", 0.3f};  // feet
  Value<Ref<Material>> inRangeMaterial{this, "inRangeMaterial", nullptr};
  Value<Ref<Material>> outOfRangeMaterial{this, "outOfRangeMaterial", nullptr};
  Value<Ref<Material>> puttMaterial{this, "puttMaterial", nullptr};
  Value<Ref<Texture>> standardPuttGradient{this, "standardPuttGradient", nullptr};
  Value<Ref<Texture>> pivotCameraPuttGradient{this, "pivotCameraPuttGradient", nullptr};

  Ref<MeshRenderer> renderer;
  Ref<Texture> puttGradient;
  std::shared_ptr<ShotParameters> activeShotParameters;
  std::shared_ptr<const ClubDef> activeClubDef;
  bool isActive = false, isDirty = false, isPuttVisualizationActive = false;
};
