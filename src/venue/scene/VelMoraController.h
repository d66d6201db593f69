#pragma once
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/HoleDef.h"
#include "play/world/objects/CourseTargets.h"

class Texture;
class VelMoraScoreDisplay;

// A target on the range, with a highlight while the player aims at it, the mark of the bonus target, and the effects of
// a hit.
class VelMoraTargetController final : public TemplateParts {
 public:
  std::string pinId;
  float outerRadious = 0;

  void Place(const HoleDef::Target& target, const Color& color);
  void ShowSelection(bool isShown) { selection->SetActive(isShown); }
  void ShowBonus(bool isAimedAt, bool isBonus);
  void PlayScoring(const std::string& sectionId);
  void Reset();

 private:
  Part<GameObject> selection{this, "selection"}, bonusTarget{this, "bonusTarget"};
  Part<GameObject> bonusMark{this, "bonusMark"};
  PartList<MeshRenderer> selectionList{this, "selectionList"}, poleList{this, "poleList"};
  PartList<GameObject> targetSections{this, "targetSections"};  // names match `particleFX` in the configuration
};

// All that a venue's range adds to a hole: where the aim is, the targets, the points that rise from them, and the
// sponsors' boards.
class VelMoraController final : public CourseTargets {
 public:
  static inline ProcessWide<Event<void()>> OnScoreDisplay;  // a ball has come to rest
  static Ref<VelMoraController> Create();

 private:
  void Init();
  void LateUpdate() override;
  void BeginShotSetup(const Shot& shot) override;
  void EndShotSetup(const Shot& shot) override;
  void ShowAim(bool isShown) override { target->SetActive(isShown); }
  void OnFirstBounce(const ShotResult& shot) override;
  Routine JudgeShot(std::shared_ptr<const ShotResult> shot) override;

  void CreateTargets(const HoleDef& hole);
  void AlignTargets();
  void ClearMarks();
  void UpdateTarget();
  void SetTargetPrecisionSize();
  void SetTargetColor(const Color& color);
  void PlayTargetEffect();
  void HideTarget();
  void UpdateAds();

  Ref<GameObject> target;  // marks the aim
  Ref<MeshRenderer> targetMesh;
  std::vector<Ref<VelMoraTargetController>> targets;
  Ref<VelMoraScoreDisplay> worldScoreDisplay;
  Shot shotParameters;
  std::map<std::string, std::vector<Ref<GameObject>>> boards;  // by the names of their placements
};
