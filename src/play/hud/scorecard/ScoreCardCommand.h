#pragma once
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Event.h"
#include "net/records/PlayerEquippedBall.h"
#include "play/hud/scorecard/ScorecardSettings.h"

class ScorecardScreenCommand;

// Runs the scorecard for the type of game, and ends with it.
//   const auto card = ScoreCardCommand::CreateInGame(this, ScorecardSection::Score, false);
class ScoreCardCommand final : public TypedBaseCommand<ScoreCardCommand> {
 public:
  enum class ScoreCardType {
    Invalid,
    StrokePlay,
    SkillChallenge,
    MultiplayerStrokePlay,
    MatchPlay,
    GameModeStrokePlay,
    AltShot,
    Skins
  };
  enum class CommandResult { None, Rematch };
  using Balls = std::vector<PlayerEquippedBall>;

  // A card that isn't ready to continue takes no input until `ReadyToContinue`.
  static Ref<ScoreCardCommand> CreateInGame(BaseCommand* parent, ScorecardSection section, bool readyToContinue,
                                            std::optional<double> seconds = {});
  static Ref<ScoreCardCommand> CreateEndOfGame(BaseCommand* parent, ScoreCardType type, const Balls& balls = {});
  static ScoreCardType TypeOfActiveGame();

  void ReadyToContinue();  // call when the next hole has loaded
  void EndTimer();         // of a coin game's card

  Event<void()> onNotify;  // the card of a skill challenge has closed
  CommandResult result = CommandResult::None;

 private:
  void OnRun() override;
  Ref<ScorecardScreenCommand> CreateCard();
  void OnCommandComplete(BaseCommand* card);

  ScoreCardType scoreCardType = ScoreCardType::Invalid;
  ScorecardSettings settings;
  Balls playerEquippedBalls;
  Ref<ScorecardScreenCommand> activeCommand;
};
