/*
 * Each frame the routine moves a line morph towards the latest target path and, when the morph has
 * stepped, hands its points to the visualization. It runs until the visualization is gone or Stop
 * lets go of it.
 */
#include "play/aim/putt/PuttTrajectoryPreviewCommand.h"

#include "play/aim/putt/PuttVisualization.h"
#include "play/shot/ShotParameters.h"

Ref<PuttTrajectoryPreviewCommand> PuttTrajectoryPreviewCommand::Create(BaseCommand* parent,
                                                                       std::shared_ptr<ShotParameters> shotParameters,
                                                                       PuttVisualization* puttVisualization) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shotParameters = std::move(shotParameters);
  command->puttVisualization = puttVisualization;
  return command;
}

void PuttTrajectoryPreviewCommand::SetTargetTrajectory(const Trajectory& trajectory) {
  line.SetTarget(trajectory, shotParameters->startPos);
}

Routine PuttTrajectoryPreviewCommand::RunInternal() {
  if (!puttVisualization) co_return;
  // Stop comes first because Start only sets a flag. A line left by an earlier run would stay on
  // the green until the first update.
  puttVisualization->Stop();
  puttVisualization->Start();
  while (puttVisualization) {
    if (line.Step()) puttVisualization->UpdateVisualization(line.Points());
    co_await NextFrame();
  }
}

// Stops only once, because the next command may be drawing when this one is destroyed.
void PuttTrajectoryPreviewCommand::Stop() {
  Clear();
  if (puttVisualization) puttVisualization->Stop();
  // With this empty, a second Stop leaves the visualization alone, and the loop in RunInternal
  // ends.
  puttVisualization = nullptr;
}
