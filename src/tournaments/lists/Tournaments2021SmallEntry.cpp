#include "tournaments/lists/Tournaments2021SmallEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"

void Tournaments2021SmallEntry::Init(const std::shared_ptr<BaseTournamentData>& tournament,
                                     const std::string& imageUrl) {
  baseTournamentData = tournament;
  nameLabel->SetText(tournament->name);
  entryFeeLabel->SetText(TournamentFacts::EntryFee(*tournament));
  feeCoin->SetActive(tournament->entryFee != 0);
  icons->Init(*tournament);

  const auto* readyGo = TournamentFacts::AsReadyGo(*tournament);
  const bool startsWhenFull = readyGo && readyGo->currentPlayers < readyGo->maxPlayers;
  endDateSection->SetActive(!startsWhenFull && tournament->endDate);
  endDateLabel->SetText(
      StringTable::GetFormattedString("Tournaments.Details.EndsOn.DynamicDate", TournamentFacts::EndDate(*tournament)));
  playersSection->SetActive(readyGo != nullptr);
  tierLabel->gameObject->SetActive(readyGo != nullptr);
  if (readyGo) {
    playersLabel->SetText(ToText(readyGo->currentPlayers) + "/" + ToText(readyGo->maxPlayers));
    tierLabel->SetText(EnumConverter::TierItemToLocalizedString(readyGo->tier));
  }
  ShowPrize();
  ShowRibbon();

  const std::string own = MediaProvider::GetMediaUrl(tournament->fileLocation + tournament->smallPromoUrl);
  ImageLoader::Load(this, imageUrl.empty() ? own : imageUrl, tournamentTexture, ImageLoader::SetActive);
}

void Tournaments2021SmallEntry::ShowPrize() {
  const auto purse = TournamentFacts::Purse(*baseTournamentData);
  prizeSection->SetActive(purse.value_or(0) > 0);
  prizeLabel->SetText(ToText(purse.value_or(0), "N0"));
}

void Tournaments2021SmallEntry::ShowRibbon() {
  const auto shown = TournamentRibbon::InTable(*baseTournamentData, spotsLeftThreshold);
  ribbon->gameObject->SetActive(shown.has_value());
  closedVeil->SetActive(shown && shown->isClosed);
  if (!shown) return;
  ribbon->SetColor(shown->color);
  ribbonLabel->SetText(shown->text);
  ribbonLabel->SetColor(shown->textColor);
}
