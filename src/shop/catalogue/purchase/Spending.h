#pragma once
#include <optional>

#include "core/commands/BaseCommand.h"

class Request;

namespace Spending {
// Sends what buys, rents or gives, and answers whether it succeeded. Without a text there is no overlay. After a
// failure the player's balances and belongings are the server's again, since a refusal says that the client's figures
// were out of date. When the answer got lost, the balance tells whether the player has paid: then it has succeeded,
// with no response, and nobody is asked to pay again.
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText);
}  // namespace Spending
