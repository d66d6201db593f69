#pragma once
#include "clubs/lists/SortedMemberList.h"
#include "clubs/members/CC_MemberEntry.h"
#include "engine/ui/controls/Toggle.h"

// A club's member list with two pages of columns.
class ClubMemberList : public SortedMemberList {
 public:
  Event<void(const CountryClubMemberData&)> onMember;  // a row was pressed

  void SetDefault() override;  // the first page, by name

 protected:
  void Created() override;

 private:
  void FillRow(GameObject* row, int index) override;
  void ShowPage(::Toggle* toggle);

  Part<::Toggle> pageToggle{this, "pageToggle"};  // on: second page
  Part<::Toggle> firstPageToggle{this, "firstPageToggle"};
  Part<GameObject> page1Parent{this, "page1Parent"};
  Part<GameObject> page2Parent{this, "page2Parent"};
};
