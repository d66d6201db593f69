/*
 * Fills the parts that tournament cards have in common. Text and icons are set at once, while the
 * picture arrives later through a callback that replaces the placeholder.
 */
#include "tournaments/lists/TournamentCard.h"

#include "core/strings/EnumConverter.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tournaments/lists/TournamentRibbon.h"

// The tournament must not be null; it is kept so that the card's owner can read it after a click.
void TournamentCard::ShowTournament(const std::shared_ptr<BaseTournamentData>& tournament,
                                    const std::string& imageUrl) {
  baseTournamentData = tournament;
  nameLabel->SetText(tournament->name);
  entryFeeLabel->SetText(TournamentFacts::EntryFee(*tournament));
  feeCoin->SetActive(tournament->entryFee != 0);
  icons->Init(*tournament);

  const auto* readyGo = TournamentFacts::AsReadyGo(*tournament);
  playersSection->SetActive(readyGo != nullptr);
  tierLabel->gameObject->SetActive(readyGo != nullptr);
  if (readyGo) {
    // Players entered and places available, such as 12/50.
    playersLabel->SetText(ToText(readyGo->currentPlayers) + "/" + ToText(readyGo->maxPlayers));
    tierLabel->SetText(EnumConverter::TierItemToLocalizedString(readyGo->tier));
  }
  const std::string own = MediaProvider::GetMediaUrl(tournament->fileLocation + tournament->smallPromoUrl);
  ImageLoader::Load(this, imageUrl.empty() ? own : imageUrl,
                    [this](const std::string& /*url*/, Texture* picture) { ShowPicture(picture); });
}

// Hides the placeholder, which would shine through the picture where a list fades out.
void TournamentCard::ShowPicture(Texture* picture) {
  // Without a picture the placeholder stays visible.
  if (!picture) return;
  tournamentTexture->SetTexture(picture);
  tournamentTexture->gameObject->SetActive(true);
  emptyPicture->SetActive(false);
}

// No ribbon hides the widget, and the early return keeps the empty optional from being read.
void TournamentCard::ShowRibbon(const std::optional<TournamentRibbon>& shown) {
  ribbon->gameObject->SetActive(shown.has_value());
  if (!shown) return;
  ribbon->SetColor(shown->color);
  ribbonLabel->SetText(shown->text);
  ribbonLabel->SetColor(shown->textColor);
}
