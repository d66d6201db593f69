#pragma once
#include <string>
#include <vector>

#include "engine/object/Routine.h"
#include "net/transport/Request.h"
#include "net/transport/SendOptions.h"

class BaseCommand;

// Sends independent requests at the same time and returns whether all succeeded. Failed requests are then repeated one
// by one, so that the player sees one error at a time.
//   const std::string message = GetString("webrequest.tournament.calendar");
//   if (!co_await SendTogether(Ref<BaseCommand>(this), {calendar, brackets}, message)) co_return;
RoutineOf<bool> SendTogether(Ref<BaseCommand> parent, std::vector<Ref<Request>> requests, std::string message);

// For loading in the background: shows neither progress nor errors.
inline const SendOptions inSilence{.showProgress = false, .showFailureMessage = false};
