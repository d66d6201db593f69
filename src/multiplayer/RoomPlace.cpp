/*
 * Tracks which flow holds the player's room, and leaves the room if that flow disappears. A
 * RoomKeeper component refers weakly to the flow and checks it on each update, while the id of the
 * room's session is kept in RavorerRequestHandler. HoldFor has to come before Open, because Open
 * remembers the current holder and compares it again when the server answers. The room is accepted
 * only if that flow still exists and still holds the place; otherwise it is quit in the
 * background.
 */
#include "multiplayer/RoomPlace.h"

#include "core/app/Globals.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/api/multiplayer/QuitRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"

namespace {
// Leaves the room when the flow that holds the place is destroyed.
class RoomKeeper final : public Component {
 public:
  static RoomKeeper& Instance() {
    auto* keeper = Globals()->FindInChildren<RoomKeeper>();
    return keeper ? *keeper : *AddService<RoomKeeper>();
  }

  Weak<BaseCommand> holder;
  bool isHeld = false;

  void Update() override {
    // isHeld tells a flow that was lost from one that has passed its place on: after PassToGame it
    // is false, so the end of the flow doesn't quit the room.
    if (!isHeld || holder) return;
    isHeld = false;
    auto& handler = RavorerRequestHandler::Instance();
    // The id is moved out of the handler before the request is sent. The session thus counts as
    // inactive at once, and the quit request keeps its own copy of the id.
    if (handler.IsActorSessionActive()) QuitInBackground(std::exchange(handler.actorSessionId, {}));
  }
  void QuitInBackground(std::string actorSessionId) { StartRoutine(Quit(std::move(actorSessionId))); }

 private:
  // Sent immediately: a queued search for a game might otherwise find this room again.
  Routine Quit(std::string actorSessionId) {
    const auto quit = New<QuitRequest>(actorSessionId);
    quit->executionMode = RavorerRequest::ExecutionMode::Immediate;
    // No flow waits for this answer, so neither progress nor a failure is shown.
    const SendOptions quietly{.showProgress = false, .showFailureMessage = false, .allowCancel = CancelFlags::Never};
    if (co_await Send(nullptr, quit, quietly)) RavorerRequestHandler::Instance().DispatchEvents(quit->GetEventList());
  }
};
}  // namespace

void RoomPlace::HoldFor(BaseCommand* flow) {
  RoomKeeper& keeper = RoomKeeper::Instance();
  keeper.holder = flow;
  keeper.isHeld = true;
}
void RoomPlace::PassToGame() { RoomKeeper::Instance().isHeld = false; }

bool RoomPlace::IsTaken() {
  const RoomKeeper& keeper = RoomKeeper::Instance();
  return keeper.isHeld && keeper.holder && RavorerRequestHandler::Instance().IsActorSessionActive();
}

Ref<ExecuteRequestCommand> RoomPlace::Open(const Ref<OpenGameRequest>& request, const std::string& message) {
  RoomKeeper& keeper = RoomKeeper::Instance();
  const Weak<BaseCommand> flow = keeper.holder;
  // Bound to the keeper and not to the flow, so that the answer is still handled after the flow
  // has ended. Otherwise the player would stay in a room that nobody uses.
  request->onComplete.Add(&keeper, [&keeper, flow, request = &*request](Request*) {
    if (request->state != Request::State::Ok) return;
    // It isn't enough that the flow still exists: another one may have taken the place since the
    // request was sent, and must not be given this room.
    if (flow && flow == keeper.holder) {
      Accept(request->response->ASID);
    } else {
      keeper.QuitInBackground(request->response->ASID);
    }
  });
  const auto opening = ExecuteRequestCommand::Create(nullptr, request, message);
  opening->showProgress = !message.empty();
  opening->allowCancel = CancelFlags::AfterError;  // the server may already have added the player
  // A failure is of interest only while the flow that asked for the room exists.
  opening->shouldShowFailure = [flow](const Request&) { return bool(flow); };
  opening->RunAndDestroy();
  return opening;
}
void RoomPlace::Accept(const std::string& actorSessionId) {
  RavorerRequestHandler::Instance().actorSessionId = actorSessionId;
}

RoutineOf<bool> RoomPlace::Leave(Ref<BaseCommand> parent, Farewell farewell) {
  auto& handler = RavorerRequestHandler::Instance();
  // Without an active session there is nothing to tell the server, which counts as success.
  if (!handler.IsActorSessionActive()) co_return true;
  const auto quit = New<QuitRequest>(handler.actorSessionId);
  quit->reason = farewell.reason;
  // If the server refuses, the player has already left the room.
  const bool hasQuit = co_await Send(parent, quit,
                                     {.message = farewell.message,
                                      .showProgress = farewell.showProgress,
                                      .allowCancel = CancelFlags::AfterError,
                                      .shouldShowFailure = std::not_fn(IsAnswered)});
  // The session may have changed during the wait, so the id is cleared only if it is still that of
  // the room being left.
  if (handler.actorSessionId == quit->ASID) handler.ClearActorSessionId();
  ClientSession::Instance().activeRavorerGame = nullptr;
  if (hasQuit) handler.DispatchEvents(quit->GetEventList());
  // A refusal also counts as the server knowing, so false means that no answer came.
  co_return hasQuit || IsAnswered(*quit);
}
