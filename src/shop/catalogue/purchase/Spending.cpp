#include "shop/catalogue/purchase/Spending.h"

#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

namespace Spending {
std::function<bool()> HasPaid() {
  const auto player = PlayerLogic::CurrentPlayer();
  return [player, credits = player->credits, coins = player->coins] {
    return player->credits < credits || player->coins < coins;
  };
}

RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText) {
  co_return co_await ::Send(
      parent, request,
      {.message = progressText.value_or(""), .showProgress = progressText.has_value(), .wasCarriedOut = HasPaid()});
}
}  // namespace Spending
