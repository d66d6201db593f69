#include "social/PlayerCard.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/TextureWidget.h"

PlayerCard::PlayerCard() = default;
PlayerCard::~PlayerCard() = default;

std::string PlayerCard::AverageText(const std::optional<Decimal>& average) {
  return average.value_or(0) == 0 ? "" : ToText(*average, "0.00");
}

void PlayerCard::Show(const Facts& player) {
  nameLabel->SetText(player.name);
  tierLabel->SetText(player.tier);
  levelLabel->SetText(ToText(player.level));
  avgLabel->SetText(player.average.empty() ? "–" : player.average);

  profileTexture->Clear();  // The card may have shown another player.
  flagTexture->gameObject->SetActive(false);
  ImageLoader::Load(this, MediaProvider::GetProfileImageUrl(player.userId), profileTexture);
  const bool hasCountry = !player.countryCode.empty();
  ImageLoader::Load(this, hasCountry ? MediaProvider::GetCountryFlagUrl(player.countryCode + ".png") : "", flagTexture,
                    ImageLoader::SetActive);
}
