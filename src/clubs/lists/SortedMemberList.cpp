#include "clubs/lists/SortedMemberList.h"

#include "clubs/CountryClubMemberSort.h"
#include "ui/PanelSortHelper.h"
#include "ui/widgets/ScrollGridView.h"

SortedMemberList::SortedMemberList() = default;
SortedMemberList::~SortedMemberList() = default;

void SortedMemberList::Created() {
  OrderedSearchPanel::Created();
  membersGrid->Init([this](GameObject* row, int index) { FillRow(row, index); }, nullptr);
  SetDefault();
}

void SortedMemberList::UpdateMembers(std::vector<CountryClubMemberData> shown) {
  members = std::move(shown);
  SortColumn();
}

void SortedMemberList::UpdateMember(const CountryClubMemberData& changed) {
  const auto member = std::ranges::find(members, changed.csUserId, &CountryClubMemberData::csUserId);
  if (member == members.end()) return;
  *member = changed;
  const int index = int(member - members.begin());
  if (GameObject* row = membersGrid->GetGridGameObject(index)) FillRow(row, index);
}

void SortedMemberList::SortBy(int sortId, bool ascending) {
  SortMembers(members, PanelSortHelper::GetSortType<CountryClubMemberSortType>(sortId), ascending);
  membersGrid->DestroyAllGrids();
  membersGrid->Show(int(members.size()));
}
