#pragma once
#include "clubs/lists/OrderedSearchPanel.h"
#include "clubs/members/CC_MemberEntry.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/widgets/ScrollGridView.h"

// The members of a club, sorted by any column. The columns stand on two pages.
class ClubMemberList : public OrderedSearchPanel {
 public:
  Event<void(const CountryClubMemberData&)> onMember;  // their row was pressed

  void UpdateMembers(std::vector<CountryClubMemberData> members);  // in the order that is chosen
  void SetDefault() override;                                      // the first page, by name

 protected:
  void Created() override;

 private:
  void SortBy(int sortId, bool ascending) override;
  void ShowRows();
  void FillRow(GameObject* row, int index);
  void ShowPage(::Toggle* toggle);

  Part<::Toggle> pageToggle{this, "pageToggle"};  // on: the second one
  Part<GameObject> page1Parent{this, "page1Parent"};
  Part<GameObject> page2Parent{this, "page2Parent"};
  Part<::Toggle> firstPageToggle{this, "firstPageToggle"};
  Part<ScrollGridView> membersGrid{this, "membersGrid"};

  std::vector<CountryClubMemberData> members;
};
