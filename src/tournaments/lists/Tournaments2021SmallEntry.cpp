/*
 * Fills a list card by letting the base card show the common parts, then adding the end date, the
 * prize and the ribbon. Sections without content are hidden.
 */
#include "tournaments/lists/Tournaments2021SmallEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"

void Tournaments2021SmallEntry::Init(const std::shared_ptr<BaseTournamentData>& tournament,
                                     const std::string& imageUrl) {
  ShowTournament(tournament, imageUrl);
  endDateSection->SetActive(TournamentFacts::IsFieldComplete(*tournament) && tournament->endDate);
  endDateLabel->SetText(
      StringTable::GetFormattedString("Tournaments.Details.EndsOn.DynamicDate", TournamentFacts::EndDate(*tournament)));

  // A missing purse counts as 0, which hides the whole prize section.
  const std::int64_t purse = TournamentFacts::Purse(*tournament).value_or(0);
  prizeSection->SetActive(purse > 0);
  prizeLabel->SetText(ToText(purse, "N0"));

  const auto ribbon = TournamentRibbon::InTable(*tournament, spotsLeftThreshold);
  ShowRibbon(ribbon);
  // Set in both cases, so a card that is filled again loses an earlier veil.
  closedVeil->SetActive(ribbon && ribbon->isClosed);
}
