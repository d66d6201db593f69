#pragma once
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "net/records/SavedGame.h"

// Asks whether to forfeit a saved game. In a coin game, the question names the stake, and a yes is logged as
// `eventName` in the analytics.
RoutineOf<bool> AskToForfeit(Ref<BaseCommand> parent, std::optional<SavedMultiplayerGame> savedGame,
                             std::string eventName);
