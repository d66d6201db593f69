#include "play/shot/SendTurnCommand.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MultiLoader.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/hud/HUDCommand.h"
#include "state/game/RoundTraits.h"

static constexpr double pauseBetweenTries = 3;  // seconds

// The message while a request is repeated. A full disk has its own message, because only the player can fix it.
static std::string TroubleOf(const Request& request) {
  constexpr int insufficientStorage = 507;
  const bool hasRoom = request.httpStatus != insufficientStorage;
  return StringTable::GetString(hasRoom ? "error.header.connectionError" : "error.header.noRoom");
}

Ref<SendTurnCommand> SendTurnCommand::Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                             const SendOptions& options, From from) {
  const auto command = TypedBaseCommand::Create(parent);
  command->request = request;
  command->options = options;
  command->from = from;
  command->options.shouldShowFailure = [isNews = options.shouldShowFailure](const Request& failed) {
    return IsRefused(failed) && !MeansTurnIsOver(failed) && (!isNews || isNews(failed));
  };
  return command;
}

bool SendTurnCommand::MeansTurnIsOver(const Request& refused) {
  const bool isOver = FailedWith(refused, ServerError::TurnHasPassed) || FailedWith(refused, ServerError::OutOfTurn);
  return isOver && GameLogic::IsPlayedWithOthers();
}

void SendTurnCommand::KeepGameOf(BaseCommand* turn) {
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(turn);
}

void SendTurnCommand::OnRun() {
  KeepGameOf(this);
  StartRoutine(RunWithExit(SendUntilDecided()));
}

Routine SendTurnCommand::SendUntilDecided() {
  for (;;) {
    Send sending(this, request, options);
    if (progress) std::exchange(progress, nullptr)->Destroy();
    isAccepted = co_await sending;
    if (isAccepted || request->state == Request::State::Canceled) co_return;
    if (IsRefused(*request)) {
      if (MeansTurnIsOver(*request)) co_await FetchNextEvents();
      co_return;
    }
    if (!telling) telling = StartRoutine(ShowConnectionWarnings());
    if (from == From::Menu) ShowProgress();
    options.showProgress = from == From::Menu;
    co_await RealSeconds(pauseBetweenTries);
    co_await FetchNextEvents();
  }
}

// Fetches the events before the next try. If the turn is over, an event handler ends this command, so the request isn't
// sent in the next turn.
Routine SendTurnCommand::FetchNextEvents() {
  while (!co_await PollGameServerEventsCommand::Fetch()) continue;
  co_await NextFrame();
}

Routine SendTurnCommand::ShowConnectionWarnings() {
  for (;;) {
    if (HUDCommand* hud = *HUDCommand::instance) hud->Message(TroubleOf(*request));
    co_await RealSeconds(1);  // before the notice fades
  }
}

void SendTurnCommand::ShowProgress() {
  options.message = TroubleOf(*request);
  progress = MultiLoader::Create(this);
  progress->SetMessage(options.message);
  if (options.allowCancel & SendOptions::InProgress) {
    progress->SetButtonLabel(ZuzuStrings::cancelTxt());
    progress->SetOnClick(this, [this] { Exit(); });
  }
  progress->Show();
}
