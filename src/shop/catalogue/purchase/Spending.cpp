#include "shop/catalogue/purchase/Spending.h"

#include "core/events/ApplicationEventManager.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "shop/equipment/inventory/InventoryCalls.h"
#include "state/player/PlayerLogic.h"

namespace Spending {
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText) {
  const auto credits = PlayerLogic::CurrentPlayer()->credits;
  const auto coins = PlayerLogic::CurrentPlayer()->coins;
  if (co_await ::Send(parent, request,
                      {.message = progressText.value_or(""), .showProgress = progressText.has_value()}))
    co_return true;
  const ApplicationEventManager::BackKeyPause noWayBack;  // until it is known whether the player has paid
  co_await InventoryCalls::ReloadBelongings(parent);
  const auto player = PlayerLogic::CurrentPlayer();
  co_return IsUnanswered(*request) && (player->credits < credits || player->coins < coins);
}
}  // namespace Spending
