#include "account/networks/ProviderCheck.h"

#include "account/LoginLogic.h"
#include "net/api/account/CheckProviderRequest.h"

RoutineOf<ExecuteRequestCommand::Result> CheckProvider(Ref<BaseCommand> parent, Ref<CheckProviderRequest> request,
                                                       std::string message) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, message);
  runner->shouldShowFailure = [request](const Request&) {
    return request->result == CheckProviderRequest::Result::FAILED;
  };
  co_await Call(runner);
  co_return runner->result;
}

void UseAccountOf(const CheckProviderRequest& answered) {
  LoginLogic::AddCookie(answered.jexCookie);
  LoginLogic::PlayerAccountBound();
}
