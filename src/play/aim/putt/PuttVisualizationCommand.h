#pragma once
#include <array>
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Transform.h"

class PuttTrajectoryPreviewCommand;
class PuttVisualizationDataCommand;
struct GameSession;
struct HoleSession;
struct ShotParameters;
struct Trajectory;

// While the player pulls the power of a putt, shows the line that the ball would roll. Lines are fetched for the powers
// that the player drags through, and kept until aim, putt strength or green speed change.
class PuttVisualizationCommand final : public TypedBaseCommand<PuttVisualizationCommand> {
 public:
  static Ref<PuttVisualizationCommand> Create(BaseCommand* parent, std::shared_ptr<GameSession> gameSession,
                                              std::shared_ptr<HoleSession> holeSession,
                                              std::shared_ptr<ShotParameters> shotParameters);
  void Clear();

 private:
  static constexpr int powerCount = 100;

  Routine RunInternal() override;
  void OnExit() override { Clear(); }
  void Destroyed() override { Clear(); }

  void ForgetLines();
  void StartChildren();
  bool AreLinesValid() const;
  int PowerStep() const;
  bool IsPulling() const;
  void ShowStep(int step);
  void HideLine();
  void OnTrajectory(int step, std::shared_ptr<const Trajectory> trajectory);

  std::shared_ptr<GameSession> gameSession;
  std::shared_ptr<HoleSession> holeSession;
  std::shared_ptr<ShotParameters> shotParameters;
  Ref<PuttVisualizationDataCommand> puttVisualizationDataCommand;
  Ref<PuttTrajectoryPreviewCommand> puttTrajectoryPreviewCommand;

  std::array<std::shared_ptr<const Trajectory>, powerCount + 1> trajectories;  // by power step
  Vector3 aimPos{0, 0, 0};                                                     // for which the lines were fetched
  int puttDefsIndex = 0;                                                       // likewise
  float greenSpeed = 0;                                                        // likewise
  int currentPowerIndex = -1;                                                  // the step whose line is shown
  bool isLineShown = false;
};
