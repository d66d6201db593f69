#pragma once
#include "game/GameServer.h"
#include "play/Round.h"

void GetWinnersCircleEvents(GameCall& call, pugi::xml_node response);

// The winners' circle as `GetWinnersCircleEvents` tells this player of it; none once it has made room for the next.
pugi::xml_node FindCircle(const GameCall& call, const std::string& id);
pugi::xml_node CircleFor(const GameCall& call, const std::string& id);  // throws GameError when they have no shot left

// Its only shot has been played, or the time for it is over: opens the chest that it has reached, and tells.
void JudgeCircleShot(const GameCall& call, const Round& round, const Shot* shot);

// In the inbox of who starts anew without having seen their chest open.
void TellOfUnseenChest(const World& world, Player& player);
