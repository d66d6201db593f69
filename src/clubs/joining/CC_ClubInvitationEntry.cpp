/*
 * Fills a row for a club that invited the player or was asked by the player, and keeps the ids and
 * name needed to answer later.
 */
#include "clubs/joining/CC_ClubInvitationEntry.h"

#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"

void CC_ClubInvitationEntry::Init(const Guid& inviteId, const CountryClubData& club, Kind kind) {
  inviteCode = inviteId;
  // A club without an id is stored as 0.
  csClubId = club.csClubId.value_or(0);
  clubName = club.name;
  // An invitation shows only its own part; a request shows the other part and the pending status.
  clubInvitationsParent->SetActive(kind == Kind::Invitation);
  requestsParent->SetActive(kind == Kind::Request);
  pendingStatusParent->SetActive(kind == Kind::Request);

  clubTitle->SetText(club.name);
  playerNameLabel->SetText(club.ownerName);
  cancelRequestButtonLabel->SetText(StringTable::GetString("CC_AutoJoin.CancelRequest"));
  clubLevelLabel->SetText(Format(StringTable::GetExpandedString("ViewAchievements.LVL"), {club.experienceLevel}));
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage),
                    profilePicture, ImageLoader::SetActive);
}
