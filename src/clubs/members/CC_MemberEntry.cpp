#include "clubs/members/CC_MemberEntry.h"

#include "clubs/ClubTitles.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "state/player/PlayerLogic.h"

void CC_MemberEntry::Init(int rowNumber, const CountryClubMemberData& member) {
  number->SetText(ToText(rowNumber));
  memberName->SetText(member.username);
  memberTitle->SetText(ClubTitles::NameFor(member.countryClubTitle));
  ClubTitles::ShowBadge(*memberTitleSprite, member.countryClubTitle);
  ImageLoader::Load(this, member.avatarImageUrl, memberIcon, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(member.country + ".png"), flag);
  SetColumns(member);
}

void CC_MemberEntry::SetColumns(const CountryClubMemberData& member) {
  lastPlayed->SetText(member.LastPlayedText());
  rounds->SetText(ToText(member.rankedRounds));
  xpEarned->SetText(ToText(std::lround(member.xpContribution), "N0"));
  level->SetText(ToText(member.level));
  tier->SetText(PlayerLogic::TierOrHallOfFame(member.tier, false));
  average->SetText(StringHelper::NumberOrDash(member.avgScore));
  lowest18->SetText(StringHelper::NumberOrDash(member.bestRoundScore18Hole));
  joined->SetText(DateTimeHelper::ShortDate(member.joined.ToLocal()));
}

void CC_MemberEntry::TogglePages(bool isFirstPage) {
  page1->SetActive(isFirstPage);
  page2->SetActive(!isFirstPage);
}
