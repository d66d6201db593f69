#pragma once
#include <string>

#include "core/commands/BaseCommand.h"

// Signs the player in by the cookie that is on the transports, and tells them why it can't. Answers whether it worked.
RoutineOf<bool> AttemptAutoLogin(Ref<BaseCommand> flow);

// For whoever signs in to an account that is to be deleted. When they took that back, the client starts anew and signs
// them in. Otherwise the sign-in is abandoned.
enum class Reopening { Done, Declined, Unanswered, Failed };
RoutineOf<Reopening> OfferToReopen(Ref<BaseCommand> flow);

Routine ShowErrorMessage(Ref<BaseCommand> flow, std::string mainText, std::string subText);
