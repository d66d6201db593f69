#include "shop/catalogue/purchase/Spending.h"

#include "net/transport/ExecuteRequestCommand.h"
#include "shop/equipment/inventory/InventoryCalls.h"

namespace Spending {
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText) {
  const auto runner = ExecuteRequestCommand::Create(parent, request, progressText.value_or(""));
  runner->showProgress = progressText.has_value();
  co_await Call(runner);
  if (runner->result == ExecuteRequestCommand::Result::Success) co_return true;
  co_await InventoryCalls::ReloadBelongings(parent);
  co_return false;
}
}  // namespace Spending
