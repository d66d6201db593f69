#pragma once
#include <optional>
#include <variant>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/SavedGame.h"

class ResumeGamePanel;
class ResumeGameRequest;
struct TournamentData;

// Offers to go on with the game that the server has kept for the player, and makes it the active one.
class ResumeGameCommand final : public TypedBaseCommand<ResumeGameCommand> {
 public:
  enum class Result {
    NoSavedGame,
    Forfeited,
    Resumed,
    SkyTrakNotSupported,
    ResumedSkyTrak,
    PhigolfNotSupported,
    ResumedPhigolf
  };
  Result result = Result::NoSavedGame;

  static bool ShouldRun();

 private:
  // How a step has ended: with the command's result, or with the step to go back to.
  enum class Back { ToLookup, ToPanel };
  using Outcome = std::variant<Result, Back>;

  Routine RunInternal() override;
  bool IsHandlingSavedGame(const SavedGame* game) const;

  RoutineOf<Outcome> LookUp();
  RoutineOf<Outcome> AskPlayer();
  RoutineOf<bool> AskToForfeit();
  RoutineOf<Outcome> ResumeGame();
  RoutineOf<Outcome> Finish(Ref<ResumeGameRequest> resumed, std::shared_ptr<TournamentData> tournament);
  RoutineOf<bool> Delete();
  Routine OnClashClosed();

  std::optional<SavedGame> savedGame;
  std::string deletedGameId;
  bool hasForfeited = false;
  Ref<ResumeGamePanel> resumeGamePanel;
};
