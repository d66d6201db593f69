#pragma once
#include <functional>

#include "engine/object/Object.h"

class RavorerRequest;

// For `SendOptions::isCalledOff`: true once the game server has answered no request at all for this many seconds after
// the request was sent. Time in which the request waits for the player, as in an error dialog, doesn't count.
std::function<bool()> CreateTimeoutCheck(const Ref<RavorerRequest>& request, double seconds);
