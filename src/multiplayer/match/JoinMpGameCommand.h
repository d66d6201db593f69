#pragma once
#include "multiplayer/match/MatchCommand.h"

// Joins the game of an invitation without showing a lobby. If created without a parent, the command itself starts the
// game or the main menu afterwards.
class JoinMpGameCommand final : public MatchCommand {
 public:
  enum class Result { Cancel, PlayGame };

  static Ref<JoinMpGameCommand> Create(BaseCommand* parent, const std::string& actorSessionId);

  Result result = Result::Cancel;

 private:
  Routine RunInternal() override;
  void OnExit() override;
  bool IsPlayed() const override { return result == Result::PlayGame; }
  void ShowScreen();
  RoutineOf<Outcome> Activate();
  Routine ShowHostLeft();

  std::string actorSessionId;
};
