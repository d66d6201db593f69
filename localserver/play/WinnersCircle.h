#pragma once
#include "game/GameServer.h"
#include "play/Round.h"

namespace localserver {

void GetWinnersCircleEvents(GameCall& call, pugi::xml_node response);

// The event from the player's stored `GetWinnersCircleEvents` reply; null if the next event has replaced it.
pugi::xml_node FindCircle(const GameCall& call, const std::string& id);
pugi::xml_node CircleFor(const GameCall& call, const std::string& id);  // throws GameError if no shot is left

// Called after the only shot, or with a null `shot` after a timeout. Opens the chest that was won and notifies the
// player.
void JudgeCircleShot(const GameCall& call, const Round& round, const Shot* shot);

// Posts a notice if the client was closed before it could show the opened chest.
void PostUnseenChestNotice(const World& world, Player& player);

}  // namespace localserver
