/*
 * Fetches predicted rolls one at a time and hands each to the callback. AddRequest only counts how
 * often a step was asked for, while the routine picks the next step, waits for its answer and
 * marks it as fulfilled or failed. A step closes after success or after its last allowed failure,
 * and the routine ends when no step is open.
 */
#include "play/aim/putt/PuttVisualizationDataCommand.h"

#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/putt/PreviewRequest.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/path/Trajectory.h"

// Limits the requests if the server keeps refusing.
static constexpr int mostPredictionTries = 3;
static constexpr double secondsAfterFailedPrediction = 1;

Ref<PuttVisualizationDataCommand> PuttVisualizationDataCommand::Create(BaseCommand* parent,
                                                                       std::shared_ptr<GameSession> gameSession,
                                                                       std::shared_ptr<HoleSession> holeSession,
                                                                       std::shared_ptr<ShotParameters> shotParameters,
                                                                       int maxIndex, Callback callback) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameSession = std::move(gameSession);
  command->holeSession = std::move(holeSession);
  command->shotParameters = std::move(shotParameters);
  // Both ends need a place: a highest index of 100 makes 101 steps, from 0 to 100.
  command->steps.resize(std::size_t(maxIndex) + 1);
  command->callback = std::move(callback);
  return command;
}

bool PuttVisualizationDataCommand::Step::IsOpen() const { return !fulfilled && failures < mostPredictionTries; }

void PuttVisualizationDataCommand::AddRequest(int step) {
  if (step < 0 || step >= int(steps.size())) return;
  ++steps[std::size_t(step)].timesAsked;
  lastRequest = step;
}

std::optional<int> PuttVisualizationDataCommand::TryGetNextPriorityRequest() const {
  // The latest step goes first even if it was asked for only once. The others get their turn when
  // it is closed.
  if (lastRequest && steps[std::size_t(*lastRequest)].IsOpen()) return lastRequest;
  std::optional<int> next;
  int mostAsked = 1;  // skips steps that the player has only dragged past
  for (int step = int(steps.size()) - 1; step >= 0; --step) {
    const Step& one = steps[std::size_t(step)];
    // Only a higher count replaces the choice, and the search runs downwards, so of steps 40 and
    // 60 with 5 requests each, 60 wins.
    if (!one.IsOpen() || one.timesAsked <= mostAsked) continue;
    mostAsked = one.timesAsked;
    next = step;
  }
  return next;
}

Routine PuttVisualizationDataCommand::RunInternal() {
  while (std::ranges::any_of(steps, &Step::IsOpen)) {
    // With nothing worth fetching, the loop just waits a frame. The chosen step is kept through
    // the wait for the server, because lastRequest may change meanwhile.
    if (const auto step = TryGetNextPriorityRequest()) {
      if (co_await Fetch(*step)) {
        steps[std::size_t(*step)].fulfilled = true;
      } else {
        // A missing putt strength counts as a failure too, just like a refused request.
        ++steps[std::size_t(*step)].failures;
        co_await RealSeconds(secondsAfterFailedPrediction);
      }
    }
    co_await NextFrame();
  }
}

RoutineOf<bool> PuttVisualizationDataCommand::Fetch(int step) {
  const SwingTypeDef* strength = SwingMeterLogic::FindPuttStrength(*shotParameters);
  if (!strength) co_return false;
  // The last step stands for full strength: with a maximum of 20 and 101 steps, step 50 gives a
  // power of 10.
  const float power = strength->maxPower * float(step) / float(steps.size() - 1);
  const auto request = PreviewRequest::Create(*gameSession, *holeSession, *shotParameters, power, 0);
  const auto runner = co_await Call(PreviewRequest::CreateRunner(this, request, PreviewRequest::Purpose::Prediction));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  callback(step, std::make_shared<Trajectory>(PreviewRequest::ReadRoll(request->response->data)));
  co_return true;
}
