#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/commands/BaseCommand.h"

struct Player;

// Shows the end of a game that finished before the player came back: the winner and the player's rewards.
Routine ShowMissedEnd(Ref<BaseCommand> flow, std::vector<std::shared_ptr<Player>> players, std::string gameId);
