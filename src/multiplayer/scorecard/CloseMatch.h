#pragma once
#include "play/hud/scorecard/ScoreCardCommand.h"

// What the scorecards of games with others share.
namespace CloseMatch {
// After a close match a ball for the opponent is suggested; in coin games at most once in eight hours.
bool ShouldSuggestGift(const ScoreCardCommand::Balls& balls);
// Without `showError` it is a suggestion, which isn't made when there is nothing to give.
Routine GiveBall(Ref<BaseCommand> parent, ScoreCardCommand::Balls balls, bool showError);

// Tells the others that the player doesn't read the game's chat any more. It goes on behind the caller's end.
void LeaveChat();
}  // namespace CloseMatch
