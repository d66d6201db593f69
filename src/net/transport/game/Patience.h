#pragma once
#include <functional>

#include "engine/object/Object.h"

class RavorerRequest;

// For `SendOptions::isCalledOff`: so many seconds have passed since the request went out in which the game server has
// answered nobody. What waits for the player instead, as a dialog that offers another try, doesn't count.
std::function<bool()> HasPatienceEnded(const Ref<RavorerRequest>& request, double seconds);
