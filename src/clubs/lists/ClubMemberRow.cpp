#include "clubs/lists/ClubMemberRow.h"

#include "clubs/ClubTitles.h"
#include "clubs/CountryClubMemberData.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

void ClubMemberRow::Init(const CountryClubMemberData& member) {
  playerNameLabel->SetText(member.username);
  lastPlayedDateLabel->SetText(member.LastPlayedText());
  expEarnedLabel->SetText(ToText(std::lround(member.xpContribution), "N0"));
  ClubTitles::ShowBadge(*titleSprite, member.countryClubTitle);
  titleLabel->SetText(ClubTitles::NameFor(member.countryClubTitle));
  ImageLoader::Load(this, MediaProvider::GetProfileImageUrl(member.username), playerTexture);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(member.country + ".png"), flagTexture);
}
