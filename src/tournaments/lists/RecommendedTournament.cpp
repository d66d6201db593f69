/*
 * Fills a calendar card with a tournament, or turns it into an invitation to create one.
 */
#include "tournaments/lists/RecommendedTournament.h"

#include "core/strings/StringTable.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"

// With null, only the two parents are switched; the return comes before anything reads the
// tournament.
void RecommendedTournament::Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl) {
  activeTournament->SetActive(tournament != nullptr);
  createNewTournament->SetActive(!tournament);
  if (!tournament) return;
  ShowTournament(tournament, imageUrl);
  // Ready-go tournaments and brackets show no date, even if the record has one.
  dateSection->SetActive(!TournamentFacts::AsReadyGo(*tournament) && tournament->endDate);
  dateLabel->SetText(
      StringTable::GetFormattedString("Tournaments.Details.EndsOn.DynamicDate", TournamentFacts::EndDate(*tournament)));
  ShowRibbon(TournamentRibbon::InEventCalendar(*tournament, PlayerLogic::CurrentPlayer()->tier, spotsLeftThreshold));
}
