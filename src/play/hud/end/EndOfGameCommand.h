#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class MPChatCommand;
class ScoreCardCommand;
struct GetStatsInGameResponse;

// What follows the last hole: the statistics, the winner, what the round brought, the scorecard, and the prompts.
class EndOfGameCommand final : public TypedBaseCommand<EndOfGameCommand> {
 public:
  enum class CommandResult { None, Complete, Restarted };

  static Ref<EndOfGameCommand> Create(BaseCommand* parent, MPChatCommand* chatCommand);  // the chat may be absent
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
  Routine ShowPostGame(bool wasFirstBotGame);
  Routine BotGameRewards();
  Routine ShowFailure();
  void HideChat();
  void ShowChat();

  Weak<MPChatCommand> chatCommand;
  Ref<ScoreCardCommand> scoreCardCommand;
  std::shared_ptr<const GetStatsInGameResponse> endOfGameStats;
};
