/*
 * Declares a child command that draws on a visualization it doesn't own. Its owner sets targets
 * while it runs, and both leaving and destruction pass through Stop.
 */
#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "play/aim/putt/PuttLineMorph.h"

class PuttVisualization;
struct ShotParameters;

// Moves the putt's line on the green towards the latest path.
class PuttTrajectoryPreviewCommand final : public TypedBaseCommand<PuttTrajectoryPreviewCommand> {
 public:
  static Ref<PuttTrajectoryPreviewCommand> Create(BaseCommand* parent, std::shared_ptr<ShotParameters> shotParameters,
                                                  PuttVisualization* puttVisualization);
  void SetTargetTrajectory(const Trajectory& trajectory);
  // Empties the line without ending the routine, so a new target can follow.
  void Clear() { line.Clear(); }

 private:
  Routine RunInternal() override;
  void OnExit() override { Stop(); }
  void Destroyed() override { Stop(); }
  void Stop();

  std::shared_ptr<ShotParameters> shotParameters;
  // Weak, since the loop must notice when the object is gone.
  Weak<PuttVisualization> puttVisualization;
  PuttLineMorph line;
};
