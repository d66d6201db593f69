#pragma once
#include <memory>
#include <string>

#include "core/commands/BaseCommand.h"
#include "state/player/PlayerWide.h"

struct TournamentDataExpanded;

// Questions about the player that a tournament asks before the entry. Guests also save their account on the way.
namespace EntryQuestions {
// The tournament whose questions were answered last. Its card says that the player can enter now.
inline PlayerWide<std::string> answeredFor;

bool AreDue(const TournamentDataExpanded& tournament);
// First shows the fee, and stops if the player can't pay it. Returns whether all questions were answered.
RoutineOf<bool> Ask(Ref<BaseCommand> parent, std::shared_ptr<const TournamentDataExpanded> tournament);
}  // namespace EntryQuestions
