#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeMembersPanel;
struct CountryClubMemberData;

class CCHomeMembersCommand final : public ClubTabCommand<CCHomeMembersCommand> {
 private:
  Routine RunInternal() override;
  void ShowProfile(const CountryClubMemberData& member);

  Ref<CCHomeMembersPanel> membersPanel;
};
