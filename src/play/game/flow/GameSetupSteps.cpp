/*
 * Asks the server for a game and turns the reply into the active game. `CreateGame` first awaits
 * `AskForGame`, and only a granted request goes on to `TryToSetUpGame`, which runs the handler
 * that fills in the game state. Either stage can fail, and both report to the player themselves,
 * so callers need only look at the returned value.
 */
#include "play/game/flow/GameSetupSteps.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Unanswered.h"
#include "play/game/saved/SavedGameSteps.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/rules/GameSetup.h"

RoutineOf<bool> TryToSetUpGame(Ref<BaseCommand> parent, std::function<void()> setUp) {
  try {
    setUp();
    co_return true;
  } catch (const std::logic_error& fault) {
    // A coroutine can't await inside a catch block, so the fault is only logged here and the
    // dialog follows below.
    ErrorTrackingManager::LogHandledException(fault);
  }
  const MultiLoader::Hidden uncovered;  // the progress of the game's creation may still be shown
  co_await Call(ErrorDialogCommand::Create(parent, StringTable::GetString("GameSetup.FailedTitle"),
                                           StringTable::GetString("GameSetup.FailedText")));
  co_return false;
}

// Blocks clicks until the round begins, which takes some frames after the game's creation.
static Routine CoverUntilRoundTakesOver(Ref<BaseCommand> outermost, std::string message) {
  constexpr double longest = 1;  // seconds
  const auto progress = MultiLoader::Create(outermost);
  progress->SetMessage(std::move(message));
  progress->Show();
  co_await Seconds(longest);
  progress->Destroy();
}
// Returns the command itself if it has no parent. The cover runs on the outermost command, so it
// doesn't depend on how long the caller lives.
static Ref<BaseCommand> OutermostAbove(BaseCommand* command) {
  while (BaseCommand* above = command->Parent()) command = above;
  return Ref<BaseCommand>(command);
}

RoutineOf<GameCreation> AskForGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request, std::string message,
                                   std::function<void()> whenGranted) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, message);
  runner->AddResultAction(ErrorDialogAction::UpdateClubs);
  // The handler is stored in the runner, so it holds a plain pointer and not a `Ref`, with which
  // the runner would refer to itself.
  runner->onComplete.Add(parent, [=, runner = &*runner](BaseCommand*) {
    if (runner->result == ExecuteRequestCommand::Result::Success && whenGranted) whenGranted();
  });
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) co_return GameCreation::Ready;
  // An answered refusal leaves the unplayed game alone; only a request left without an answer
  // forgets it.
  if (IsUnanswered(*request)) ForgetUnplayedGame();
  co_return runner->resultAction == ErrorDialogAction::UpdateClubs ? GameCreation::OtherClubsWanted
                                                                   : GameCreation::Failed;
}

RoutineOf<GameCreation> CreateGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request) {
  // The handler keeps its own reference to the request, because it runs only after the answer has
  // come.
  return CreateGame(parent, request, [request] { GameLogic::HandleGameSetupRequest(*request); });
}
RoutineOf<GameCreation> CreateGame(Ref<BaseCommand> parent, Ref<GameSetupRequest> request,
                                   std::function<void()> setUp) {
  const std::string message = StringTable::GetString("webrequest.creategame");
  const GameCreation answer = co_await AskForGame(parent, request, message, [parent = &*parent, message] {
    const auto outermost = OutermostAbove(parent);
    outermost->StartRoutine(CoverUntilRoundTakesOver(outermost, message));
  });
  if (answer != GameCreation::Ready) co_return answer;
  co_return co_await TryToSetUpGame(parent, std::move(setUp)) ? GameCreation::Ready : GameCreation::Failed;
}
