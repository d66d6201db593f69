#include "shop/catalogue/purchase/Spending.h"

#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "shop/equipment/inventory/InventoryCalls.h"

namespace Spending {
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText) {
  if (co_await ::Send(parent, request,
                      {.message = progressText.value_or(""), .showProgress = progressText.has_value()}))
    co_return true;
  co_await InventoryCalls::ReloadBelongings(parent);
  co_return false;
}
}  // namespace Spending
