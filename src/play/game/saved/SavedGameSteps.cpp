/*
 * Looks up and deletes the game that the server keeps for the player. The steps for the foreground
 * run through CreateSavedGameRunner, so that they share the same rules for cancelling and for
 * errors. ForgetUnplayedGame instead sends its requests silently, from a command without a parent.
 * Both ways look the game up first and delete it by the id that the server reports.
 */
#include "play/game/saved/SavedGameSteps.h"

#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/SavedGameMatch.h"
#include "state/game/GameLogic.h"

Ref<ExecuteRequestCommand> CreateSavedGameRunner(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                                 const std::string& progressText, std::int32_t quietError) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, progressText);
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  // A quietError of 0 means that no error is exempt, and the runner keeps its own setting.
  if (quietError) runner->shouldShowFailure = Except(quietError);
  return runner;
}

// Parent and text are taken by value because a coroutine can outlive the arguments of its call.
RoutineOf<std::optional<SavedGame>> LookUpSavedGame(Ref<BaseCommand> parent, std::string progressText,
                                                    Progress progress) {
  const auto request = New<GetSavedGameRequest>();
  const auto runner = CreateSavedGameRunner(parent, request, progressText, ServerError::NoSavedGame);
  runner->showProgress = progress == Progress::Shown;
  co_await Call(runner);

  if (runner->result != ExecuteRequestCommand::Result::Success) co_return std::nullopt;
  const auto& game = request->response->game;
  // The server may answer with a game that holds nothing; that counts as no game.
  if (!game || GameLogic::IsEmptySavedGame(&*game)) co_return std::nullopt;
  co_return *game;
}

Ref<DeleteSavedGameRequest> CreateDeleteRequest(const SavedGame& game) {
  const auto request = New<DeleteSavedGameRequest>();
  request->gameStateId = game.id;
  return request;
}

Routine DeleteSavedGame(Ref<BaseCommand> parent, std::shared_ptr<GameSession> game, std::string progressText) {
  const auto saved = co_await LookUpSavedGame(parent, progressText);
  // A server may save a game under another id.
  if (!saved || (saved->id != game->gameId && !IsSameGame(*game, *saved))) co_return;
  co_await Call(CreateSavedGameRunner(parent, CreateDeleteRequest(*saved), progressText));
}

namespace {
struct UnplayedGame final : TypedBaseCommand<UnplayedGame> {
  Routine RunInternal() override {
    // No retry: a later lookup could find a round that the player has started since.
    SendOptions once = inSilence;
    once.allowAutoRetry = false;
    const auto lookUp = New<GetSavedGameRequest>();
    if (!co_await Send(this, lookUp, once)) co_return;
    const auto& game = lookUp->response->game;
    // A score of 0 is the sign that nothing was played; a game with any other score is kept.
    const bool isUnplayed = game && !GameLogic::IsEmptySavedGame(&*game) && game->score == 0;
    if (isUnplayed) co_await Send(this, CreateDeleteRequest(*game), inSilence);
  }
};
}  // namespace

void ForgetUnplayedGame() { UnplayedGame::Create(nullptr)->RunAndDestroy(); }
