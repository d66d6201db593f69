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

// By what one sees that the store has carried out an order whose answer got lost: by what the player owns then, and by
// the balance only where nothing stays. It is taken before the order is sent. The game server needs none, since it
// answers a call that it gets again.
namespace Spending {
using Proof = std::function<bool()>;

Proof HasBought(std::shared_ptr<const Item> item, std::int32_t price);
Proof HasRented(std::shared_ptr<const Item> item);
// At least so much: a figure that was out of date is no payment.
Proof HasPaid(std::int32_t price, ItemCurrency currency = ItemCurrency::Credits);

struct Price {
  std::int32_t amount = 0;  // 0: `Pay` leaves the balance as it is
  ItemCurrency currency = ItemCurrency::Credits;
};
// Sends an order. Once it was carried out, its price comes off the balance that the player sees, unless the server has
// told a newer one meanwhile.
RoutineOf<bool> Pay(Ref<BaseCommand> flow, Ref<Request> order, Price price, SendOptions options);
}  // namespace Spending
