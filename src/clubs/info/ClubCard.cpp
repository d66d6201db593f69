/*
 * Copies a club's figures into the labels and pictures of two reusable template parts. Init only
 * reads the club during the call and can be repeated to show newer data.
 */
#include "clubs/info/ClubCard.h"

#include "clubs/CountryClubData.h"
#include "core/text/StringHelper.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

// 12 members with a limit of 50 read "12 / 50".
static std::string CountAndLimit(int count, int limit) { return ToText(count) + " / " + ToText(limit); }

void ClubCard::Init(const CountryClubData& club) {
  using namespace MediaProvider;
  using StringHelper::GetCommaDelimitedNumber;
  clubNameLabel->SetText(club.name);
  clubOwnerLabel->SetText(club.ownerName);
  ImageLoader::Load(this, GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage), clubIconTexture,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, GetCountryClubHeaderUrl(club.headerImageUrl), clubBannerTexture, ImageLoader::SetActive);
  // The location is the flag's file name without its extension: FR asks for FR.png.
  ImageLoader::Load(this, GetCountryFlagUrl(club.location + ".png"), clubOwnerFlagTexture);

  memberCountLabel->SetText(CountAndLimit(club.currentMemberCount, club.maxMemberCount));
  directorCountLabel->SetText(CountAndLimit(club.officerCount, club.officerMax));
  // Credits are rounded to a whole number before the commas go in, so 1234567.0 reads 1,234,567.
  earningsLabel->SetText(GetCommaDelimitedNumber(std::int64_t(MathHelper::RoundToTheRightInt(club.creditsEarned))));
  roundsLabel->SetText(GetCommaDelimitedNumber(std::int64_t(club.totalRoundsPlayed)));
}

void ClubLevelGauge::Init(const CountryClubData& club) {
  levelLabel->SetText(ToText(club.experienceLevel));
  levelProgressBar->SetValue(club.LevelProgress());
  levelPercentLabel->SetText(club.LevelProgressText());
  // The label is optional, so it has to be tested before use; the other parts are taken for
  // granted.
  if (xpLabel) xpLabel->SetText(ToText(club.experience, "N0") + "/" + ToText(club.nextLevelMinXP, "N0"));
}
