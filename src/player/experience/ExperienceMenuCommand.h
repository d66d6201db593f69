#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ExperiencePointsPanel;
class FTEPointerCommand;
struct GetStatsInGameResponse;

// Counts up the experience that a game has brought. A game that brought none shows nothing.
class ExperienceMenuCommand final : public TypedBaseCommand<ExperienceMenuCommand> {
 public:
  static Ref<ExperienceMenuCommand> Create(BaseCommand* parent, std::shared_ptr<const GetStatsInGameResponse> stats,
                                           std::int32_t firstMatchBonus = 0);

 private:
  Routine RunInternal() override;
  void StartTour();
  Routine ClickLoop();
  Routine ShowRewardedVideo();

  std::shared_ptr<const GetStatsInGameResponse> inGameStats;
  std::int32_t firstMatchBonus = 0;  // which the server has added to what the round brought
  Ref<ExperiencePointsPanel> experiencePanel;
  Ref<FTEPointerCommand> fteCommand;  // what the tutorial points at
};
