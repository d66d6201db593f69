#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeMembersPanel;
struct CountryClubMemberData;

// Who is in a club, sorted by whatever the player wants to know.
class CCHomeMembersCommand final : public ClubTabCommand<CCHomeMembersCommand> {
 private:
  Routine RunInternal() override;
  void ShowProfile(const CountryClubMemberData& member);

  Ref<CCHomeMembersPanel> membersPanel;
};
