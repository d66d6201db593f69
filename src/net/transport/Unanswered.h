#pragma once
#include "net/transport/Request.h"

// It has failed, or nobody waited for its end, and yet the server may have carried it out.
inline bool IsUnanswered(const Request& request) {
  using enum Request::TransportError;
  if (request.state == Request::State::Canceled) return true;
  const bool isRefused = request.httpStatus.value_or(0) / 100 == 4;
  return request.state == Request::State::Failed && !isRefused && request.transportError != None &&
         request.transportError != NoNetwork;
}
