#pragma once
#include "clubs/members/ClubMemberList.h"

// The member list in the club's home, with a button to give passes.
class CCHomeMembersPanel final : public ClubMemberList {
 public:
  void Init(std::vector<CountryClubMemberData> members, bool isOwnClub);

  Part<Button> giftPassesButton{this, "giftPassesButton"};
};

Ref<CCHomeMembersPanel> CreateCCHomeMembersPanel();
