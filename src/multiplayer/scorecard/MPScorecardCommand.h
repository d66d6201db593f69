/*
 * Declares the command that shows the card and answers its clicks, with RunInternal taking the
 * private steps in order.
 */
#pragma once
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardScreenCommand.h"

class ScorecardBasePanel;

// The scorecard of two players: while they play for coins, and at the end.
class MPScorecardCommand final : public ScorecardScreenCommand {
 public:
  static Ref<MPScorecardCommand> Create(BaseCommand* parent, const ScorecardSettings& settings,
                                        const ScoreCardCommand::Balls& balls);
  void EndTimer() override;

 private:
  Routine RunInternal() override;
  Routine PrepareCoinGame();
  void ShowPanel();
  Routine Listen();
  RoutineOf<bool> ClosesWith(Ref<GameObject> clicked);
  bool ClosesWithBack();
  Routine GiveBall(bool showError);
  Routine AddFriend();
  void OnTimerComplete();

  // Kept for both ways to a gift: the offer on opening and the gift button.
  ScoreCardCommand::Balls playerEquippedBalls;
  // Null until ShowPanel has run, which is why EndTimer checks it.
  Ref<ScorecardBasePanel> scoreCardBasePanel;
};
