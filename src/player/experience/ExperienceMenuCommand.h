#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ExperiencePointsPanel;
class FTEPointerCommand;
struct GetStatsInGameResponse;

// Shows the experience that a game has brought, if any, and counts it up.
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
  std::int32_t firstMatchBonus = 0;  // added by the server to the round's experience
  Ref<ExperiencePointsPanel> experiencePanel;
  Ref<FTEPointerCommand> fteCommand;  // the tutorial's pointer
};
