#pragma once
#include "play/game/GameSession.h"

// A game played from a venue's hitting bays.
struct VelmoraGameSession : GameSession {};
