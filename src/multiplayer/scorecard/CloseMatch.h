#pragma once
#include "play/hud/scorecard/ScoreCardCommand.h"

// Helpers shared by the multiplayer scorecards.
namespace CloseMatch {
// After a close match a ball for the opponent is suggested; in coin games at most once in eight hours.
bool ShouldSuggestGift(const ScoreCardCommand::Balls& balls);
// Without `showError`, nothing is shown if there is no ball to give.
Routine GiveBall(Ref<BaseCommand> parent, ScoreCardCommand::Balls balls, bool showError);

// Tells the other players that this player has left the game's chat. The request continues after the caller has ended.
void LeaveChat();
}  // namespace CloseMatch
