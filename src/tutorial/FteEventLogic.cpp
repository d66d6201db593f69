#include "tutorial/FteEventLogic.h"

#include "services/EventLogic.h"
#include "tutorial/FTELogic.h"

namespace FteEventLogic {
static void LogMilestone(const char* number, const char* label) {
  if (!FTELogic::IsMandatoryFteComplete()) EventLogic::LogFteEvent(number, label);
}

void LogApparelBox() { LogMilestone(FTELogic::IsReadyForThirdBotGame() ? "19" : "12", "ApparelBox"); }
void LogSponsorEnd() { LogMilestone("23", "SponsorTutorialEnd"); }
void LogCoinLobby() {
  FTELogic::IsReadyForThirdBotGame() ? LogMilestone("16", "CoinRoomChoose") : LogMilestone("09", "CoinLobbyTutorial");
}
}  // namespace FteEventLogic
