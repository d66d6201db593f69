/*
 * Shows the predicted line for the power being pulled, with one child command that fetches lines
 * and one that draws them. Fetched lines arrive in OnTrajectory and wait in an array by power
 * step, from which ShowStep passes the selected one to the drawing child. When swing type, aim,
 * putt strength or green speed changes, the inner loop ends and the outer one starts again with no
 * lines and new children.
 */
#include "play/aim/putt/PuttVisualizationCommand.h"

#include "play/aim/aimer/AimArc.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/putt/PuttTrajectoryPreviewCommand.h"
#include "play/aim/putt/PuttVisualization.h"
#include "play/aim/putt/PuttVisualizationDataCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameSession.h"

// The predicted line takes the place of the straight strip to the aim.
static void SwitchPuttLine(bool isOn) {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!world) return;
  // Switching off here only pauses the drawing. The preview command keeps running, and the
  // visualization ignores its updates until it is started again.
  if (world->aimArc) world->aimArc->SetIsPuttVisualizationActive(isOn);
  if (world->puttVisualization) {
    if (isOn) {
      world->puttVisualization->Start();
    } else {
      world->puttVisualization->Stop();
    }
  }
}

Ref<PuttVisualizationCommand> PuttVisualizationCommand::Create(BaseCommand* parent,
                                                               std::shared_ptr<GameSession> gameSession,
                                                               std::shared_ptr<HoleSession> holeSession,
                                                               std::shared_ptr<ShotParameters> shotParameters) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameSession = std::move(gameSession);
  command->holeSession = std::move(holeSession);
  command->shotParameters = std::move(shotParameters);
  return command;
}

Routine PuttVisualizationCommand::RunInternal() {
  SwingMeterLogic::SetPower(0);
  for (;;) {
    // For a swing that isn't a putt no children start, the inner loop is skipped, and this pass
    // repeats each frame until a putt is chosen.
    ForgetLines();
    if (shotParameters->swingType == SwingType::Putt) StartChildren();
    while (AreLinesValid()) {
      if (IsPulling()) {
        ShowStep(PowerStep());
      } else {
        HideLine();
      }
      co_await NextFrame();
    }
    HideLine();
    co_await NextFrame();
  }
}

void PuttVisualizationCommand::ForgetLines() {
  trajectories = {};
  for (BaseCommand* child : Commands{puttVisualizationDataCommand, puttTrajectoryPreviewCommand}) {
    if (!child) continue;
    // The data command ends by itself once no step is open, so it may no longer be running here.
    // It still has to be destroyed.
    if (child->IsRunning()) child->Exit();
    child->Destroy();
  }
  puttVisualizationDataCommand = nullptr;
  puttTrajectoryPreviewCommand = nullptr;
}

void PuttVisualizationCommand::StartChildren() {
  // These copies are what AreLinesValid compares with in each frame, so a new input to the
  // prediction needs a copy here and a check there.
  aimPos = shotParameters->aimPos;
  puttDefsIndex = shotParameters->puttDefsIndex;
  greenSpeed = gameSession->GetGreenSpeed();
  puttVisualizationDataCommand = PuttVisualizationDataCommand::Create(
      this, gameSession, holeSession, shotParameters, powerCount,
      [this](int step, std::shared_ptr<const Trajectory> trajectory) { OnTrajectory(step, std::move(trajectory)); });
  puttVisualizationDataCommand->Run();
  puttTrajectoryPreviewCommand =
      PuttTrajectoryPreviewCommand::Create(this, shotParameters, RenderObjectController::Instance()->puttVisualization);
  puttTrajectoryPreviewCommand->Run();
}

bool PuttVisualizationCommand::AreLinesValid() const {
  return shotParameters->swingType == SwingType::Putt && shotParameters->aimPos == aimPos &&
         shotParameters->puttDefsIndex == puttDefsIndex && gameSession->GetGreenSpeed() == greenSpeed;
}

int PuttVisualizationCommand::PowerStep() const {
  // The fraction is cut off: a meter power of 0.374 gives step 37, and 0.005 gives step 0, for
  // which no line is shown.
  return int(SwingMeterLogic::GetMeterPower(*shotParameters) * powerCount);
}
bool PuttVisualizationCommand::IsPulling() const { return PowerStep() >= 1 && PowerStep() <= powerCount; }

void PuttVisualizationCommand::ShowStep(int step) {
  if (!std::exchange(isLineShown, true)) SwitchPuttLine(true);
  // Asked in each frame, even for a line that is already here, because the data command ranks
  // steps by how often they were asked for.
  puttVisualizationDataCommand->AddRequest(step);
  const auto& trajectory = trajectories[std::size_t(step)];
  // Until the new step's line arrives, the previous one stays. The index is left as it was, so the
  // next frame tries again.
  if (step == currentPowerIndex || !trajectory) return;
  currentPowerIndex = step;
  puttTrajectoryPreviewCommand->SetTargetTrajectory(*trajectory);
}

void PuttVisualizationCommand::HideLine() {
  if (!std::exchange(isLineShown, false)) return;
  // No step is -1, so pulling to the same step again sends its line anew.
  currentPowerIndex = -1;
  if (puttTrajectoryPreviewCommand) puttTrajectoryPreviewCommand->Clear();
  SwitchPuttLine(false);
}

void PuttVisualizationCommand::OnTrajectory(int step, std::shared_ptr<const Trajectory> trajectory) {
  if (step >= 0 && step <= powerCount) trajectories[std::size_t(step)] = std::move(trajectory);
}

void PuttVisualizationCommand::Clear() {
  // Hiding comes first, as it clears the preview command that ForgetLines then drops.
  HideLine();
  ForgetLines();
}
