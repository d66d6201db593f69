#include "play/game/saved/SavedGameSteps.h"

#include "net/transport/ServerError.h"
#include "play/game/GameLogic.h"

Ref<ExecuteRequestCommand> CreateSavedGameRunner(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                 const std::string& progressText, std::int32_t quietError) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, progressText);
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->shouldShowFailure = [quietError](const Request& failed) {
    return quietError == 0 || static_cast<const RavorerRequest&>(failed).errorCode != quietError;
  };
  return runner;
}

RoutineOf<SavedGameLookup> LookUpSavedGame(Ref<BaseCommand> parent, std::string progressText, Progress progress) {
  using Result = ExecuteRequestCommand::Result;
  const auto request = New<GetSavedGameRequest>();
  const auto runner = CreateSavedGameRunner(parent, request, progressText, ServerError::NoSavedGame);
  runner->showProgress = progress == Progress::Shown;
  co_await Call(runner);

  SavedGameLookup lookup;
  lookup.result = request->errorCode == ServerError::NoSavedGame ? Result::Success : runner->result;
  if (runner->result == Result::Success) lookup.game = request->response->game;
  if (lookup.game && GameLogic::IsEmptySavedGame(&*lookup.game)) lookup.game.reset();
  co_return lookup;
}

Ref<DeleteSavedGameRequest> CreateDeleteRequest(const SavedGame& game) {
  const auto request = New<DeleteSavedGameRequest>();
  request->gameStateId = game.id;
  return request;
}

Routine DeleteSavedGame(Ref<BaseCommand> parent, std::string progressText) {
  const SavedGameLookup lookup = co_await LookUpSavedGame(parent, progressText);
  if (lookup.game) co_await Call(CreateSavedGameRunner(parent, CreateDeleteRequest(*lookup.game), progressText));
}
