#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/BaseCommand.h"

struct Player;

// The end of a game that was over before the player came back to it: who has won, and what the player gets.
Routine ShowMissedEnd(Ref<BaseCommand> flow, std::vector<std::shared_ptr<Player>> players, std::string gameId);
