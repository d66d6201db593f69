#pragma once
#include <functional>

#include "engine/object/Routine.h"
#include "net/transport/Unanswered.h"

class BaseCommand;

// For what ends a turn and was given up without an answer: only the server knows whether it counts, and the others wait
// for it. So it goes out again, without a message that covers the game, until the server has accepted or refused it.
// Answers whether it was accepted. Every try, the first one too, tells of refusals only: a dialog about the line would
// wait for the player while the clock runs, even once it is back. `isNews` leaves out what the player needn't know.
RoutineOf<bool> AskUntilAnswered(Ref<BaseCommand> parent, Ref<Request> request,
                                 std::function<bool(const Request&)> isNews = IsRefused);
