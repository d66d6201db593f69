/*
 * Asks for the client's addresses and keeps them in the ClientSession, where ShouldRun looks.
 */
#include "net/transport/GetClientIPCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/account/ClientIPRequest.h"
#include "net/transport/Send.h"

static constexpr const char* fallbackIP = "0.0.0.0";

Routine GetClientIPCommand::RunInternal() {
  const auto request = New<ClientIPRequest>();
  // The result is ignored: the caches below are filled after a failure too, so that ShouldRun then
  // returns false.
  co_await Send(this, request,
                {.message = StringTable::GetString("webrequest.iprequest"),
                 .shouldShowFailure = [](const Request&) { return false; }});

  const auto orFallback = [](const std::string& ip) { return ip.empty() ? fallbackIP : ip; };
  ClientSession::Instance().cachedClientIP = orFallback(request->clientIP);
  ClientSession::Instance().cachedForwardIP = orFallback(request->forwardIP);
}
