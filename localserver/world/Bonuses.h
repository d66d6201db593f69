#pragma once
#include <pugixml.hpp>

#include "World.h"

// What comes with time: the free spin and scratch card of each day, the streak of days played, and the calendar of
// rewards.

enum class DailyGame { Spin, Scratcher };
void GrantDailyGames(const World& world, Player& player);  // those whose time has come
// Uses one up, and answers when the next free one comes. 0: the player has none.
std::int64_t PlayDailyGame(const World& world, Player& player, DailyGame game);

// The first one of a day in UTC makes the streak longer, and brings what that is worth.
void NoteGameFinished(const World& world, Player& player, Round& round);

bool HasBegun(const pugi::xml_node& calendarDay);

void TellOfBonuses(const World& world, Player& player, pugi::xml_node profileReply);
