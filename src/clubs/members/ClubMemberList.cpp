#include "clubs/members/ClubMemberList.h"

#include "ui/widgets/ScrollGridView.h"

void ClubMemberList::Created() {
  SortedMemberList::Created();
  pageToggle->onChange.Add(this, &ClubMemberList::ShowPage);
}

void ClubMemberList::SetDefault() {
  firstPageToggle->Set(true);
  SortedMemberList::SetDefault();
}

void ClubMemberList::FillRow(GameObject* object, int index) {
  auto* row = PartOf<CC_MemberEntry>(object);
  row->Init(index + 1, members[index]);
  row->TogglePages(!pageToggle->Value());
  row->button->gameObject->name = members[index].username;
  row->button->onClick.Add(this, [this, index](GameObject*) { onMember.Raise(members[index]); });
}

void ClubMemberList::ShowPage(::Toggle* toggle) {
  page1Parent->SetActive(!toggle->Value());
  page2Parent->SetActive(toggle->Value());
  for (auto* row : membersGrid->gameObject->FindAllInChildren<CC_MemberEntry>()) row->TogglePages(!toggle->Value());
}
