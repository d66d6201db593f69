/*
 * Declares a screen command that owns its panel and turns clicks on it into actions. Commands are
 * made with Create, which hands over the card type and the balls that the run reads later.
 */
#pragma once
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardScreenCommand.h"

class ScorecardPanel;

// The scorecard of matches, skins, teams and stroke play with others.
class GameModeScorecardCommand final : public ScorecardScreenCommand {
 public:
  static Ref<GameModeScorecardCommand> Create(BaseCommand* parent, const ScorecardSettings& settings,
                                              ScoreCardCommand::ScoreCardType type,
                                              const ScoreCardCommand::Balls& balls);

 private:
  Routine RunInternal() override;
  void ShowPanel();
  // Returns true if the click ends the screen; RunInternal then handles no more clicks.
  RoutineOf<bool> ClosesWith(Ref<GameObject> clicked);
  Routine ShowStats(ScorecardSection section);
  void ShowSummary(const GameObject& expandButton);
  Routine GiveBall();
  Routine Share();
  void OnTimerComplete();

  // Invalid until Create sets it.
  ScoreCardCommand::ScoreCardType cardType = ScoreCardCommand::ScoreCardType::Invalid;
  ScoreCardCommand::Balls playerEquippedBalls;
  Ref<ScorecardPanel> scorecardPanel;
};
