#pragma once
#include <string>
#include <vector>

#include "engine/object/Routine.h"
#include "net/transport/Request.h"
#include "net/transport/SendOptions.h"

class BaseCommand;

// Sends requests at the same time that need nothing of each other, and answers whether all succeeded. What failed is
// sent once more, one after the other, so that the player is asked about one at a time.
//   const std::string message = GetString("webrequest.tournament.calendar");
//   if (!co_await SendTogether(Ref<BaseCommand>(this), {calendar, brackets}, message)) co_return;
RoutineOf<bool> SendTogether(Ref<BaseCommand> parent, std::vector<Ref<Request>> requests, std::string message);

// For what loads while the player does something else: nothing is said, and the next visit asks again.
inline const SendOptions inSilence{.showProgress = false, .showFailureMessage = false};
