#pragma once
#include "clubs/CountryClubMemberData.h"
#include "clubs/lists/OrderedSearchPanel.h"

class ScrollGridView;

// A sortable list of club members. The ids of `<sortColumn>` are values of `CountryClubMemberSortType`.
class SortedMemberList : public OrderedSearchPanel {
 public:
  SortedMemberList();
  ~SortedMemberList() override;

  void UpdateMembers(std::vector<CountryClubMemberData> members);  // keeps the selected order
  void UpdateMember(const CountryClubMemberData& changed);         // keeps the row's position
  void SetDefault() override { SelectColumn(0); }

 protected:
  void Created() override;
  virtual void FillRow(GameObject* row, int index) = 0;

  std::vector<CountryClubMemberData> members;
  Part<ScrollGridView> membersGrid{this, "membersGrid"};

 private:
  void SortBy(int sortId, bool ascending) override;
};
