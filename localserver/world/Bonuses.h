#pragma once
#include <pugixml.hpp>

#include "World.h"

namespace localserver {

// Daily bonuses: the free spin and scratch card, the streak of days played, and the calendar of rewards.

enum class DailyGame { Spin, Scratcher };
void GrantDailyGames(const World& world, Player& player);  // if they are due
// Uses one game and returns when the next free one is due, or 0 if the player has none.
std::int64_t PlayDailyGame(const World& world, Player& player, DailyGame game);

// The first game of a day (UTC) extends the streak of days and earns its bonus.
void NoteGameFinished(const World& world, Player& player, Round& round);

bool HasBegun(const pugi::xml_node& calendarDay);

void AddBonusStatus(const World& world, Player& player, pugi::xml_node profileReply);

}  // namespace localserver
