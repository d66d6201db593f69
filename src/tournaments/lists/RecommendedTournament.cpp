#include "tournaments/lists/RecommendedTournament.h"

#include "engine/data/Conversion.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentRibbon.h"

void RecommendedTournament::Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl) {
  activeTournament->SetActive(tournament != nullptr);
  createNewTournament->SetActive(!tournament);
  if (!tournament) return;
  ShowTournament(tournament, imageUrl);
  const auto* calendar = dynamic_cast<const TournamentDataExpanded*>(tournament.get());
  dateSection->SetActive(calendar != nullptr);
  if (calendar) {
    dateLabel->SetText(TournamentLogic::SetDate(calendar->startDate));
  }
  ShowRibbon(TournamentRibbon::InEventCalendar(*tournament, PlayerLogic::CurrentPlayer()->tier, spotsLeftThreshold));
}
