#pragma once
#include <cstdint>

class Request;
enum class ApiError;

// Whether the game server, or the store API, has replied to the request with this error. False if the request went to
// another server.
bool FailedWith(const Request& request, std::int32_t serverError);
bool FailedWith(const Request& request, ApiError error);

// For `SendOptions::shouldShowFailure`: all failures are shown, except for these errors, which the caller handles.
//   co_await Send(this, request, {.shouldShowFailure = Except(ServerError::NoConcessionsLeft)});
template <class... Errors>
auto Except(Errors... errors) {
  return [=](const Request& failed) { return !(FailedWith(failed, errors) || ...); };
}
