#pragma once
#include <functional>
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"

class Request;

namespace Spending {
// Answers later whether one of the balances has become less than it is now.
std::function<bool()> HasPaid();

// Sends what the player pays for, and answers whether it succeeded. Without a text there is no overlay. When the answer
// got lost, the balance tells whether they have paid: then it has succeeded, with no response, and nobody is asked to
// pay again.
RoutineOf<bool> Send(Ref<BaseCommand> parent, Ref<Request> request, std::optional<std::string> progressText);
}  // namespace Spending
