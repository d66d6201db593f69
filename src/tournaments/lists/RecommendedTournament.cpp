#include "tournaments/lists/RecommendedTournament.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"

void RecommendedTournament::Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl) {
  baseTournamentData = tournament;
  activeTournament->SetActive(tournament != nullptr);
  createNewTournament->SetActive(!tournament);
  if (!tournament) return;

  nameLabel->SetText(tournament->name);
  entryFeeLabel->SetText(TournamentFacts::EntryFee(*tournament));
  feeCoin->SetActive(tournament->entryFee != 0);
  icons->Init(*tournament);
  ShowDateOrPlayers();
  ShowRibbon();
  const std::string own = MediaProvider::GetMediaUrl(tournament->fileLocation + tournament->smallPromoUrl);
  ImageLoader::Load(this, imageUrl.empty() ? own : imageUrl, tournamentTexture, ImageLoader::SetActive);
}

// One of the calendar has a day on which it starts; others start when they are full.
void RecommendedTournament::ShowDateOrPlayers() {
  const auto* readyGo = TournamentFacts::AsReadyGo(*baseTournamentData);
  playersSection->SetActive(readyGo != nullptr);
  dateSection->SetActive(!readyGo);
  tierLabel->gameObject->SetActive(readyGo != nullptr);
  if (readyGo) {
    playersLabel->SetText(ToText(readyGo->currentPlayers) + " / " + ToText(readyGo->maxPlayers));
    tierLabel->SetText(readyGo->tier == Tier::Default ? ToUpper(ZuzuStrings::All())
                                                      : EnumConverter::TierItemToLocalizedString(readyGo->tier));
  } else if (const auto* calendar = dynamic_cast<const TournamentDataExpanded*>(baseTournamentData.get())) {
    dateLabel->SetText(TournamentLogic::SetDate(calendar->startDate) + " " + ToText(calendar->startDate.DayOfMonth()));
  }
}

void RecommendedTournament::ShowRibbon() {
  const Tier tier = PlayerLogic::CurrentPlayer()->tier;
  const auto shown = TournamentRibbon::InEventCalendar(*baseTournamentData, tier, spotsLeftThreshold);
  ribbon->gameObject->SetActive(shown.has_value());
  if (!shown) return;
  ribbon->SetColor(shown->color);
  ribbonLabel->SetText(shown->text);
  ribbonLabel->SetColor(shown->textColor);
}
