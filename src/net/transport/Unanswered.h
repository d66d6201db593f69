#pragma once
#include "net/transport/Request.h"

// Its server has spoken, whatever it said. A page or a status of somebody on the way is no answer.
inline bool IsAnswered(const Request& request) {
  const bool hasEnded = request.state == Request::State::Ok || request.state == Request::State::Failed;
  return hasEnded && request.transportError == Request::TransportError::None;
}

// The server has said that it didn't do it.
inline bool IsRefused(const Request& request) {
  return request.state == Request::State::Failed &&
         (request.transportError == Request::TransportError::None || request.httpStatus.value_or(0) / 100 == 4);
}

// It has failed, or nobody waited for its end, and yet the server may have carried it out.
inline bool IsUnanswered(const Request& request) {
  if (request.state == Request::State::Canceled) return true;
  return request.state == Request::State::Failed && !IsRefused(request) &&
         request.transportError != Request::TransportError::NoNetwork;
}
