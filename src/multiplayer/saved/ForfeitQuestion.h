#pragma once
#include <optional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "net/records/SavedGame.h"

// Asks whether to give a saved game up. In a coin game the question names what is lost, and the analytics hear of a yes
// under that name.
RoutineOf<bool> AskToForfeit(Ref<BaseCommand> parent, std::optional<SavedMultiplayerGame> savedGame,
                             std::string eventName);
