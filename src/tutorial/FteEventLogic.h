#pragma once

// The milestones of the tutorial, for the analytics. A player who has finished it reports none.
namespace FteEventLogic {
void LogApparelBox();
void LogSponsorEnd();
void LogCoinLobby();  // a coin room is chosen
}  // namespace FteEventLogic
