#pragma once
#include "clubs/CountryClubMemberData.h"
#include "clubs/lists/OrderedSearchPanel.h"

class ScrollGridView;

// Members of a club, sorted by the columns that a list has. The numbers of `<sortColumn>` are those of
// `CountryClubMemberSortType`.
class SortedMemberList : public OrderedSearchPanel {
 public:
  SortedMemberList();
  ~SortedMemberList() override;

  void UpdateMembers(std::vector<CountryClubMemberData> members);  // in the order that is chosen
  void UpdateMember(const CountryClubMemberData& changed);         // where it stands
  void SetDefault() override { SelectColumn(0); }

 protected:
  void Created() override;
  virtual void FillRow(GameObject* row, int index) = 0;

  std::vector<CountryClubMemberData> members;
  Part<ScrollGridView> membersGrid{this, "membersGrid"};

 private:
  void SortBy(int sortId, bool ascending) override;
};
