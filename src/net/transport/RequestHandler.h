#pragma once
#include <functional>

#include "engine/object/Routine.h"
#include "net/transport/Request.h"

// Hands each request to the transport of its class. The routine ends when the request has completed; started on a
// component, it ends with that one, and the request is then neither read nor completed.
//   co_await RequestHandler::Execute(request);
namespace RequestHandler {
void Init();  // makes the transports, too

Routine Execute(Ref<Request> request);

// How the requests of one class travel. The kinds of servers add theirs in `Init`, others at their own start.
template <class T>
using Transport = Routine (*)(Ref<T> request);
void AddTransport(std::function<std::optional<Routine>(Request&)> transport);
template <class T>
void AddTransport(Transport<T> transport) {
  AddTransport([transport](Request& request) {
    auto* const own = dynamic_cast<T*>(&request);
    return own ? std::optional(transport(Ref<T>(own))) : std::nullopt;
  });
}
}  // namespace RequestHandler
