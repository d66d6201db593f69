#pragma once
#include "core/commands/TypedBaseCommand.h"

class VelMoraScoreCardPanel;

// Shows the balls and points of all players in a venue's room. After a game, the card also shows the rewards and the
// time until the next game.
class VelMoraScoreCardCommand final : public TypedBaseCommand<VelMoraScoreCardCommand> {
 public:
  enum class Result { None, Rematch, Continue, MainMenu };

  static Ref<VelMoraScoreCardCommand> CreateInGame(BaseCommand* parent);
  void SetNextGameTimer(int seconds);

  bool inGame = false;  // true: opened by the player; false: shown after a game
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  bool HandleClick(const std::string& clicked);  // true: the card closes
  Routine Share();
  Routine ShowLeaderboard();

  Ref<VelMoraScoreCardPanel> panel;
};
