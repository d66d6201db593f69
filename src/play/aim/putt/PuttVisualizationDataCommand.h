#pragma once
#include <functional>
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"

struct GameSession;
struct HoleSession;
struct ShotParameters;
struct Trajectory;

// Fetches the lines of a putt for the power steps that it is asked for, one at a time.
class PuttVisualizationDataCommand final : public TypedBaseCommand<PuttVisualizationDataCommand> {
 public:
  using Callback = std::function<void(int step, std::shared_ptr<const Trajectory>)>;
  static Ref<PuttVisualizationDataCommand> Create(BaseCommand* parent, std::shared_ptr<GameSession> gameSession,
                                                  std::shared_ptr<HoleSession> holeSession,
                                                  std::shared_ptr<ShotParameters> shotParameters, int maxIndex,
                                                  Callback callback);

  void AddRequest(int step);  // call in every frame in which the player selects this step
  // The step that the player selects now, or else the one selected longest.
  std::optional<int> TryGetNextPriorityRequest() const;

 private:
  struct Step {
    int timesAsked = 0, failures = 0;
    bool fulfilled = false;
    bool IsOpen() const;  // neither fetched nor given up
  };

  Routine RunInternal() override;
  RoutineOf<bool> Fetch(int step);

  std::shared_ptr<GameSession> gameSession;
  std::shared_ptr<HoleSession> holeSession;
  std::shared_ptr<ShotParameters> shotParameters;
  Callback callback;
  std::vector<Step> steps;  // from no power to the full meter
  std::optional<int> lastRequest;
};
