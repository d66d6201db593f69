#include "net/transport/router/CallRouterRequestHandler.h"

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "net/transport/Answer.h"
#include "net/transport/LanguageHeader.h"
#include "net/transport/WWWFactory.h"

void CallRouterRequestHandler::Init() { *instance = AddService<CallRouterRequestHandler>(); }

Routine CallRouterRequestHandler::Execute(Ref<CallRouterRequest> request) {
  const auto& config = EnvironmentConfig::Instance().zuzuApi;
  const std::string url = "https://" + config.hostname + config.callrouterPath + "/" + request->method;
  request->errorCode = 0;
  WebHeaders headers;
  AddLanguageHeader(headers);
  const auto transfer = WWWFactory::Create(url, request->GetBody(), headers);
  co_await Answer{request, transfer};
  if (request->state == Request::State::Canceled) co_return;
  request->ParseResponse(*transfer);
  request->NotifyComplete();
}
