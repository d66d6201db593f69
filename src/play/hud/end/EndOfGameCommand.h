#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ScoreCardCommand;
struct GetStatsInGameResponse;

// Shows the screens after the last hole: the winner, the rewards, the scorecard, and the prompts.
class EndOfGameCommand final : public TypedBaseCommand<EndOfGameCommand> {
 public:
  enum class CommandResult { None, Complete, Restarted };

  void CloseScorecard();  // ends the countdown of an open card

  CommandResult result = CommandResult::None;

 private:
  void OnRun() override;
  RoutineOf<CommandResult> EndOfGame();
  Routine RunToEnd();

  RoutineOf<bool> SetFirstBotGameComplete();
  RoutineOf<bool> GetEndOfGameStats();
  Routine ShowPostRoundSponsorMessage();
  RoutineOf<bool> ShowCoinCollect();
  RoutineOf<CommandResult> ShowScorecard();
  Routine ShowUntilInvited(Ref<BaseCommand> card);
  Routine ShowPostGame(bool wasFirstBotGame);
  Routine BotGameRewards();
  Routine ShowFailure();

  Ref<ScoreCardCommand> scoreCardCommand;
  std::shared_ptr<const GetStatsInGameResponse> endOfGameStats;
  std::int32_t firstMatchBonus = 0;  // experience
  bool isInvited = false;            // the player has opened an invitation
};
