#include "clubs/members/CCHomeMembersPanel.h"

#include "state/player/PlayerRules.h"

PANEL(CreateCCHomeMembersPanel, CCHomeMembersPanel, "CountryClubs/CCHomeMembersPanel", BaseWidth)

void CCHomeMembersPanel::Init(std::vector<CountryClubMemberData> members, bool isOwnClub) {
  giftPassesButton->gameObject->SetActive(isOwnClub && PlayerLogic::CanGiftPasses());
  UpdateMembers(std::move(members));
}
