/*
 * Runs the tools for one club's members and titles through a panel. Create takes the member list
 * by value, so the command works on a list of its own, while the club data is shared with the
 * caller. The per-member routines take copies that outlast their suspensions.
 */
#pragma once
#include "clubs/CountryClubMemberData.h"
#include "core/commands/TypedBaseCommand.h"

class CC_ToolsPanel;
struct CountryClubData;
struct CountryClubSettings;

// Changes members' titles, removes members, and edits the permissions of each title.
class CountryClubToolsCommand final : public TypedBaseCommand<CountryClubToolsCommand> {
 public:
  static Ref<CountryClubToolsCommand> Create(BaseCommand* parent, std::shared_ptr<CountryClubData> club,
                                             std::vector<CountryClubMemberData> members);

 private:
  Routine RunInternal() override;
  Routine SaveCCPermissions(CountryClubSettings before);
  Routine UpdatePlayerRank(CountryClubMemberData member);
  Routine RemovePlayer(CountryClubMemberData member);
  void ForgetPlayer(const CountryClubMemberData& member);
  void CountDirectors(CountryClubTitle before, CountryClubTitle after);

  std::shared_ptr<CountryClubData> club;
  std::vector<CountryClubMemberData> members;
  Ref<CC_ToolsPanel> panel;
};
