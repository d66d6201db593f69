/*
 * Repeats a request until the server admits the client or, if patience is set, until an attempt
 * gets no answer. A reply with a queue position leads to a countdown of a minute before the next
 * attempt, and a failure to a short pause. Callers read the outcome from isAdmitted, which stays
 * false after giving up.
 */
#include "net/transport/game/EnqueueClientCommand.h"

#include "core/strings/StringTable.h"
#include "engine/object/Clock.h"
#include "net/api/session/EnqueueClientRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/Patience.h"
#include "net/transport/game/QueuingPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "ui/OwnPanel.h"

static constexpr double secondsBetweenAttempts = 60, secondsAfterFailure = 5;

Routine EnqueueClientCommand::RunInternal() {
  for (;;) {
    const auto request = New<EnqueueClientRequest>();
    request->executionMode = RavorerRequest::ExecutionMode::Immediate;  // the queue itself may be waiting for this
    options.message = StringTable::GetString("webrequest.connecting");
    // Each attempt needs a new check, since the check is bound to one request and remembers when
    // that was sent.
    if (patience > 0) options.isCalledOff = CreateTimeoutCheck(request, patience);
    co_await Send(this, request, options);
    // An error reply from the server counts as an answer, so it leads to another attempt even with
    // limited patience.
    if (patience > 0 && !IsAnswered(*request)) break;

    // The server knows a waiting client by its cookie.
    auto& transport = RavorerRequestHandler::Instance();
    const auto& response = request->response;
    if (response && response->jexqCookie) transport.cookies.Add("JexQ", *response->jexqCookie);
    if (request->state == Request::State::Ok && response->position < 1) {
      ClientSession::Instance().clientId = transport.clientId = response->clientId;
      isAdmitted = true;
      break;
    }
    if (!response || request->state != Request::State::Ok) {  // no position in the queue received
      co_await RealSeconds(secondsAfterFailure);
      continue;
    }
    // Created at the first queue position and kept through later attempts, so the panel doesn't
    // flicker between them.
    if (!queuingPanel) queuingPanel = OwnPanel(this, CreateQueuingPanel());
    co_await CountDown();
  }
  if (queuingPanel) queuingPanel->Destroy();
}

Routine EnqueueClientCommand::CountDown() {
  // A fixed end time keeps slow frames from lengthening the countdown; the short waits only set
  // how often the label changes.
  const double nextAttempt = Clock::RealTime() + secondsBetweenAttempts;
  while (Clock::RealTime() < nextAttempt) {
    queuingPanel->ShowTime(nextAttempt - Clock::RealTime());
    co_await Seconds(0.1);
  }
  queuingPanel->ShowTime(0);
}
