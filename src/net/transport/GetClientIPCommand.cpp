#include "net/transport/GetClientIPCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/account/ClientIPRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

static constexpr const char* fallbackIP = "0.0.0.0";

Routine GetClientIPCommand::RunInternal() {
  const auto request = New<ClientIPRequest>();
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.iprequest"));
  runner->shouldShowFailure = [](const Request&) { return false; };
  co_await Call(runner);

  const auto orFallback = [](const std::string& ip) { return ip.empty() ? fallbackIP : ip; };
  ClientSession::Instance().cachedClientIP = orFallback(request->clientIP);
  ClientSession::Instance().cachedForwardIP = orFallback(request->forwardIP);
}
