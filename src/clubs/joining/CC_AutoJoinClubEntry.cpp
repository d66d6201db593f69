/*
 * Converts the finder's two kinds of club data to ClubToJoin and shows one in a row. The sources
 * differ in what they know, and Init adapts the row to the gaps: no flag without a country, no
 * maximum without a member limit. Which button appears depends on lookingForMembers, so Init
 * settles that value before it sets the buttons.
 */
#include "clubs/joining/CC_AutoJoinClubEntry.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubSearchData.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "net/api/clubs/GetCountryClubsLookingForPlayersRequest.h"

// This source has the flag as text and the level as text too; a level that isn't a number becomes
// -1.
ClubToJoin::ClubToJoin(const ClubLookingData& club)
    : csClubId(club.csClubId),
      name(club.name),
      ownerName(club.ownerName),
      recruitmentMessage(club.recruitmentMessage),
      logoImageUrl(club.logoImageUrl),
      isCustomLogoImage(EqualsIgnoringCase(club.isCustomLogoImage, "true")),
      country(club.ownerLocation),
      memberCount(club.memberCount),
      roundsPlayed(club.roundsPlayed),
      level(FromText<std::int32_t>(club.clubLevel).value_or(-1)),
      maxMemberCount(club.maxMemberCount),
      lookingForMembers(CountryClubLookingForMembers(club.lookingForMembers)) {}

// Leaves country and maxMemberCount unset, as they aren't taken from search results.
ClubToJoin::ClubToJoin(const CountryClubSearchData& club)
    : csClubId(club.csClubId.value_or(-1)),
      name(club.name),
      ownerName(club.ownerName),
      recruitmentMessage(club.message),
      logoImageUrl(club.logoImageUrl),
      isCustomLogoImage(club.isCustomLogoImage),
      memberCount(club.currentMemberCount),
      roundsPlayed(club.totalRoundsPlayed),
      level(club.level),
      lookingForMembers(club.lookingForMembers) {}

void CC_AutoJoinClubEntry::Init(int position, ClubToJoin shown) {
  index = position;
  club = std::move(shown);
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club->logoImageUrl, club->isCustomLogoImage),
                    clubTexture, ImageLoader::SetActive);
  if (!club->country.empty()) {
    ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(club->country + ".png"), clubFlag, ImageLoader::SetActive);
  }
  // Positions count from 1, so rows 2, 4, 6 and so on are tinted. Sorting doesn't change the
  // position, and the tint moves with its row.
  if (index % 2 == 0) rowTint->SetActive(true);
  clubName->SetText(club->name);
  // Shows "12/50" if the limit is known, otherwise just "12".
  members->SetText(ToText(club->memberCount) + (club->maxMemberCount ? "/" + ToText(*club->maxMemberCount) : ""));
  owner->SetText(club->ownerName);
  rounds->SetText(ToText(club->roundsPlayed, "N0"));
  level->SetText(ToText(club->level));

  // Nobody can join their own club again. Setting None here, before the buttons are set, hides
  // both the join and the request button.
  if (CCLogic::IsMemberOfClubWithClubId(club->csClubId)) club->lookingForMembers = CountryClubLookingForMembers::None;
  const bool isLooking = club->lookingForMembers != CountryClubLookingForMembers::None;
  infoButton->gameObject->SetActive(!club->recruitmentMessage.empty());
  joinButton->gameObject->SetActive(isLooking && club->IsAutoJoinEnabled());
  ShowRequested(false);
}

// Needs the club from Init. Only clubs that require approval show anything: the request button
// before asking, the waiting mark afterwards, never both.
void CC_AutoJoinClubEntry::ShowRequested(bool isAsked) {
  const bool takesRequests = club->lookingForMembers == CountryClubLookingForMembers::AutoJoinDisabled;
  requestJoinButton->gameObject->SetActive(takesRequests && !isAsked);
  waiting->SetActive(takesRequests && isAsked);
}
