/*
 * Finds the transport that sends a given request. The transports form one list for the process,
 * and each returns an empty optional for a request that isn't of its class. Init has to run before
 * the first Execute.
 */
#include "net/transport/RequestHandler.h"

#include <stdexcept>

#include "core/app/ApplicationLogic.h"
#include "debug/scripts/AutomationRequestHandler.h"
#include "engine/object/ProcessWide.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "net/transport/router/CallRouterRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"

namespace RequestHandler {
static ProcessWide<std::vector<std::function<std::optional<Routine>(Request&)>>> transports;

void AddTransport(std::function<std::optional<Routine>(Request&)> transport) {
  transports->push_back(std::move(transport));
}

static Routine ExecuteRavorer(Ref<RavorerRequest> request) {
  return request->executionMode == RavorerRequest::ExecutionMode::Queued
             ? RavorerRequestQueueCommand::Execute(request)
             : RavorerRequestHandler::Instance().Execute(request);
}

void Init() {
  // Keeps a repeated Init from adding the same transports twice. It also drops those of other
  // modules, so they must be added after Init.
  transports->clear();
  RavorerRequestHandler::Init();
  CallRouterRequestHandler::Init();
  ZazUrazRequestHandler::Init();
  if constexpr (ApplicationLogic::isDebugClient) AutomationRequestHandler::Init();
  AddTransport<RavorerRequest>(ExecuteRavorer);
  AddTransport<CallRouterRequest>(
      [](Ref<CallRouterRequest> r) { return CallRouterRequestHandler::Instance().Execute(r); });
  AddTransport<ZazUrazRequest>([](Ref<ZazUrazRequest> r) { return ZazUrazRequestHandler::Instance().Execute(r); });
}

Routine Execute(Ref<Request> request) {
  if (request) {
    // The first match wins, and a dynamic_cast also accepts derived classes: a transport for a
    // derived class must be added before that of its base.
    for (const auto& transport : *transports) {
      if (auto routine = transport(*request)) return std::move(*routine);
    }
  }
  // Reached for null, too. Execute isn't a coroutine itself, so this is thrown at the call and not
  // at the co_await.
  throw std::invalid_argument("Unknown request type");
}
}  // namespace RequestHandler
