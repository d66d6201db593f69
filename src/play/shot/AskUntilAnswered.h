#pragma once
#include "engine/object/Routine.h"

class BaseCommand;
class Request;

// For what ends a turn and was given up without an answer: only the server knows whether it counts, and the others wait
// for it. So it goes out again, without a message that covers the game, until the server has accepted or refused it.
// Answers whether it was accepted. The first try tells of refusals only (`IsRefused`): a dialog would wait for the
// player while the clock runs, even once the line is back.
RoutineOf<bool> AskUntilAnswered(Ref<BaseCommand> parent, Ref<Request> request);
