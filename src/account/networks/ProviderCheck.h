#pragma once
#include "net/transport/ExecuteRequestCommand.h"

class CheckProviderRequest;

// Looks up the account of an identity from an outside network. A missing account isn't shown as an error.
RoutineOf<ExecuteRequestCommand::Result> CheckProvider(Ref<BaseCommand> parent, Ref<CheckProviderRequest> request,
                                                       std::string message);
void UseAccountOf(const CheckProviderRequest& answered);  // switches to the account's cookie
