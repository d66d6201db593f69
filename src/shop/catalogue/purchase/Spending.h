#pragma once
#include <optional>

#include "core/commands/BaseCommand.h"

class Request;

namespace Spending {
// Sends what buys, rents or gives, and answers whether it succeeded. Without a text there is no overlay. After a
// failure the player's balances and belongings are the server's again: a request without an answer may have been
// carried out, and a refusal says that the client's figures were out of date.
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText);
}  // namespace Spending
