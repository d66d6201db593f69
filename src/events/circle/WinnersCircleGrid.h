#pragma once
#include <array>

#include "core/commands/CommandHook.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/templates/TemplateParts.h"
#include "events/circle/WinnersCircleLogic.h"
#include "play/aim/aimer/GridGeometry.h"

class BundleLoader;
struct ShotParameters;

// The rings of the winners' circle, drawn on the ground around the pin. The one under the ball lights up.
class WinnersCircleGrid final : public TemplateParts {
 public:
  using Bands = std::vector<WinnersCircleLogic::TargetBand>;
  std::shared_ptr<BundleLoader> audioBundle;  // null: no sounds

  void SetGridRect(const Rect& area, float cellSize);
  void UpdateMesh(const Bands& bands);
  void SetAlpha(float alpha);
  void SetRadii(int target, float innerFeet, float outerFeet);

  void HighlightTarget(int target, float heightAbovePin);
  void ClearActiveTarget();
  void PlayRewardAudio(bool isInCup);

 private:
  void Created() override;
  void Update() override;
  void SetShaderValues(const Bands& bands);
  void FadeTarget(int target, float alpha, float seconds);
  void PlaySound(const std::string& name);
  static std::string TargetColorName(int target) { return "_Target" + std::to_string(target) + "Color"; }

  struct Light {
    float alpha = 0, from = 0, to = 0;
    double begin = 0, seconds = 0;
  };
  static constexpr int rings = 5;
  std::array<Light, rings + 1> lights;
  Ref<MeshRenderer> mesh;
  GridExtent extent;
  float gridSize = 1;
  int currentTargetIndex = -1;
  bool targetsSet = false, isActiveLit = false;
};

// Places the grid for a shot, and finds the ring that the ball is over.
class WinnersCircleGridController final : public Component {
 public:
  void Init(const WinnersCircleGrid::Bands& bands);
  void BeginShotSetup(const std::shared_ptr<ShotParameters>& shot);
  void CheckTarget(const Vector3& ball);
  void BallCameToRest(bool isInCup);

 private:
  Routine LoadAudio();
  void SetupGrid();
  void PlaceGrid();
  void OnCommand(const CommandHook::Words& words);

  Ref<WinnersCircleGrid> winnersCircleGrid;
  WinnersCircleGrid::Bands targetTuples;
  int targetIndex = -1;
  std::shared_ptr<ShotParameters> shotParameters;
  bool isDebug = false;  // the grid follows the aim
};
