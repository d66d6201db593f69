#pragma once
#include "net/transport/Request.h"

// The request's own server has replied, with success or an error. Replies of proxies in between don't count.
inline bool IsAnswered(const Request& request) {
  const bool hasEnded = request.state == Request::State::Ok || request.state == Request::State::Failed;
  return hasEnded && request.transportError == Request::TransportError::None;
}

// The server has refused to carry out the request.
inline bool IsRefused(const Request& request) {
  return request.state == Request::State::Failed &&
         (request.transportError == Request::TransportError::None || request.httpStatus.value_or(0) / 100 == 4);
}

// The request has failed or was canceled, but the server may still have carried it out.
inline bool IsUnanswered(const Request& request) {
  if (request.state == Request::State::Canceled) return true;
  return request.state == Request::State::Failed && !IsRefused(request) &&
         request.transportError != Request::TransportError::NoNetwork;
}
