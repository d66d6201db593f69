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

  void AddRequest(int step);  // in every frame in which the player wants to see it
  // The step under the player's finger; else the one that they dwelt on longest.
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
