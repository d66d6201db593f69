#pragma once
#include <memory>
#include <string>

#include "core/commands/BaseCommand.h"
#include "state/player/PlayerWide.h"

struct TournamentDataExpanded;

// What a tournament asks about the player before they can enter: a guest also saves their account on the way.
namespace EntryQuestions {
// Whose questions the player has answered last: its card says that they can enter now.
inline PlayerWide<std::string> answeredFor;

bool AreDue(const TournamentDataExpanded& tournament);
// Tells the fee first. Who couldn't pay it isn't asked anything. Answers whether all is answered.
RoutineOf<bool> Ask(Ref<BaseCommand> parent, std::shared_ptr<const TournamentDataExpanded> tournament);
}  // namespace EntryQuestions
