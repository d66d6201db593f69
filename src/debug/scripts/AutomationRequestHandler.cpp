/*
 * Carries automation requests to the configured host and feeds the replies back into them. `Init`
 * registers this transport by request type, so senders needn't know the handler.
 */
#include "debug/scripts/AutomationRequestHandler.h"

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "core/util/JexUtilities.h"
#include "engine/device/Device.h"
#include "net/transport/Answer.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"

void AutomationRequestHandler::Init() {
  *instance = AddService<AutomationRequestHandler>();
  RequestHandler::AddTransport<AutomationRequest>(
      [](Ref<AutomationRequest> request) { return Instance().Execute(request); });
}

std::string AutomationRequestHandler::AddressOf(const std::string& path) {
  const std::string& hostname = EnvironmentConfig::Instance().automation.hostname;
  // Cuts off the port: "localhost:8080" becomes "localhost". Without a colon, `find` returns
  // `npos` and the whole name remains.
  const std::string host = hostname.substr(0, hostname.find(':'));
  const bool isThisMachine = host == "127.0.0.1" || host == "localhost";
  return (isThisMachine ? "http://" : "https://") + hostname + "/" + path;
}

std::string AutomationRequestHandler::UserAgent() {
  return "Zuzu/0.1 (" + JexUtilities::GetPlatform() + ": " + Device::OperatingSystem() + ") " + Device::Name() + " " +
         Device::Model();
}

Routine AutomationRequestHandler::Execute(Ref<AutomationRequest> request) {
  // Content type and body must come from the same form to match.
  const WebForm form = request->GetBody();
  const WebHeaders headers{{"Accept", "text/xml"}, {"User-Agent", UserAgent()}, {"Content-Type", form.ContentType()}};
  const auto transfer = WWWFactory::Create(AddressOf(request->GetUrlPath()), form.Body(), headers);
  co_await Answer{request, transfer};
  // A canceled request is neither parsed nor reported as complete, so its state stays as it is.
  if (request->state == Request::State::Canceled) co_return;
  request->ParseResponse(*transfer);
  request->NotifyComplete();
}
