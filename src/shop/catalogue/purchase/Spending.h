#pragma once
#include <cstdint>
#include <functional>
#include <memory>

#include "core/terms/ItemCategory.h"
#include "engine/object/Routine.h"
#include "net/transport/SendOptions.h"

class BaseCommand;
class Request;
struct Item;

// Detects whether the store has carried out an order whose reply was lost. Create the `Proof` before sending the order:
// it compares the player's items then and now, or the balance for consumables. Requests to the game server need none,
// because they can be repeated safely.
namespace Spending {
using Proof = std::function<bool()>;

Proof HasBought(std::shared_ptr<const Item> item, std::int32_t price);
Proof HasRented(std::shared_ptr<const Item> item);
// True once the balance has dropped by at least the price. A smaller drop may only correct an outdated balance.
Proof HasPaid(std::int32_t price, ItemCurrency currency = ItemCurrency::Credits);

struct Price {
  std::int32_t amount = 0;  // 0: `Pay` leaves the balance as it is
  ItemCurrency currency = ItemCurrency::Credits;
};
// Sends an order. On success, subtracts the price from the displayed balance, unless the server has sent a newer
// balance.
RoutineOf<bool> Pay(Ref<BaseCommand> flow, Ref<Request> order, Price price, SendOptions options);
}  // namespace Spending
