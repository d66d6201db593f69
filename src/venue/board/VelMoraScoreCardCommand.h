#pragma once
#include "core/commands/TypedBaseCommand.h"

class VelMoraScoreCardPanel;

// The balls and points of everybody in a venue's room. After a game it tells what was won, and when the next one
// begins.
class VelMoraScoreCardCommand final : public TypedBaseCommand<VelMoraScoreCardCommand> {
 public:
  enum class Result { None, Rematch, Continue, MainMenu };

  static Ref<VelMoraScoreCardCommand> CreateInGame(BaseCommand* parent);
  void SetNextGameTimer(int seconds);

  bool inGame = false;  // opened by the player; otherwise it closes a game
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
