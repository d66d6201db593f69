#include "clubs/members/ClubMemberList.h"

#include "clubs/CountryClubMemberSort.h"
#include "ui/PanelSortHelper.h"

void ClubMemberList::Created() {
  OrderedSearchPanel::Created();
  membersGrid->Init([this](GameObject* row, int index) { FillRow(row, index); }, nullptr);
  pageToggle->onChange.Add(this, &ClubMemberList::ShowPage);
  SetDefault();
}

void ClubMemberList::SetDefault() {
  firstPageToggle->Set(true);
  SelectColumn(0);
}

void ClubMemberList::UpdateMembers(std::vector<CountryClubMemberData> shown) {
  members = std::move(shown);
  SortColumn();
}

void ClubMemberList::SortBy(int sortId, bool ascending) {
  SortMembers(members, PanelSortHelper::GetSortType<CountryClubMemberSortType>(sortId), ascending);
  ShowRows();
}

void ClubMemberList::ShowRows() {
  membersGrid->DestroyAllGrids();
  membersGrid->Show(int(members.size()));
}

void ClubMemberList::FillRow(GameObject* object, int index) {
  auto* row = PartOf<CC_MemberEntry>(object);
  row->Init(index + 1, members[index]);
  row->TogglePages(!pageToggle->Value());
  row->button->onClick.Add(this, [this, index](GameObject*) { onMember.Raise(members[index]); });
}

void ClubMemberList::ShowPage(::Toggle* toggle) {
  page1Parent->SetActive(!toggle->Value());
  page2Parent->SetActive(toggle->Value());
  for (auto* row : membersGrid->gameObject->FindAllInChildren<CC_MemberEntry>()) row->TogglePages(!toggle->Value());
}
