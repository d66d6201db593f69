#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"
#include "progression/achievements/AchievementsCompleteCommand.h"
#include "progression/achievements/AchievementsConfig.h"

class BonusMenuPanel;
class ViewAchievementsPanel;
struct RewardsStatusResponse;

// The achievements section of the bonus menu: how far the player is with each, and the rewards of the levels reached.
class AchievementsCommand final : public TypedBaseCommand<AchievementsCommand> {
 public:
  enum class CommandResult { Back, Error, DeepLink };

  static Ref<AchievementsCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

  CommandResult result = CommandResult::Back;  // any other ends the section
  DeepLinkPtr deepLink;

 private:
  using Prizes = std::vector<AchievementsCompleteCommand::AchievementPrizeData>;

  Routine RunInternal() override;
  RoutineOf<bool> LoadDefinitions();
  Routine LoadAndShowProgress();
  Routine Refresh();

  Routine HandleClick(Ref<GameObject> clicked);
  Routine Go(AchievementsConfig::Achievement achievement);
  Routine RedeemOne(std::string id);
  Routine RedeemAll();
  Routine AwardPrizes(Prizes prizes, BalanceMark balance);

  Weak<BonusMenuPanel> bonusMenuPanel;
  Ref<ViewAchievementsPanel> achievementsPanel;
  std::vector<AchievementProgress> progress;
};
