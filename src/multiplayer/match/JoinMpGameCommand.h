#pragma once
#include "multiplayer/match/MatchCommand.h"

// Joins the game of an invitation whose players are brought together without a lobby. Without a parent it leads on to
// the game or to the main menu by itself.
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
  Routine ShowThatHostLeft();

  std::string actorSessionId;
};
