#pragma once
#include "clubs/members/ClubMemberList.h"

// The members in the club's home, with passes to give them.
class CCHomeMembersPanel final : public ClubMemberList {
 public:
  void Init(std::vector<CountryClubMemberData> members, bool isOwnClub);

  Part<Button> giftPassesButton{this, "giftPassesButton"};
};

Ref<CCHomeMembersPanel> CreateCCHomeMembersPanel();
