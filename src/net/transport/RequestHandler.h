#pragma once
#include <functional>

#include "engine/object/Routine.h"
#include "net/transport/Request.h"

// Passes each request to the transport of its class. The routine ends when the request has completed. If the component
// that runs it is destroyed first, the reply isn't read and the request never completes.
//   co_await RequestHandler::Execute(request);
namespace RequestHandler {
void Init();  // also creates the transports

Routine Execute(Ref<Request> request);

// Sends the requests of one class. `Init` adds the transports of the servers; other modules add their own at their
// start.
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
