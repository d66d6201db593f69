#pragma once
#include "game/GameServer.h"

void CollectCoinGameEogRewards(GameCall& call, pugi::xml_node response);
