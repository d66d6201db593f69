#pragma once
#include <string>

#include "core/commands/BaseCommand.h"

// Signs in with the cookie of the request handlers, and shows errors. Returns true on success.
RoutineOf<bool> AttemptAutoLogin(Ref<BaseCommand> flow);

// Offers to keep an account that is about to be deleted. If the player accepts, the client restarts and signs in.
// Otherwise the sign-in is abandoned.
enum class Reopening { Done, Declined, Unanswered, Failed };
RoutineOf<Reopening> OfferToReopen(Ref<BaseCommand> flow);

Routine ShowErrorMessage(Ref<BaseCommand> flow, std::string mainText, std::string subText);
