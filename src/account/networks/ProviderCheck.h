#pragma once
#include "net/transport/ExecuteRequestCommand.h"

class CheckProviderRequest;

// Asks which account belongs to somebody whom an outside network knows. Having none is an answer, and no failure that
// the player is told of.
RoutineOf<ExecuteRequestCommand::Result> CheckProvider(Ref<BaseCommand> parent, Ref<CheckProviderRequest> request,
                                                       std::string message);
void UseAccountOf(const CheckProviderRequest& answered);  // from now on
