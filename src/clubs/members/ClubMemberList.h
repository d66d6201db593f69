#pragma once
#include "clubs/lists/SortedMemberList.h"
#include "clubs/members/CC_MemberEntry.h"
#include "engine/ui/controls/Toggle.h"

// The members of a club with all that is known about them, on two pages of columns.
class ClubMemberList : public SortedMemberList {
 public:
  Event<void(const CountryClubMemberData&)> onMember;  // their row was pressed

  void SetDefault() override;  // the first page, by name

 protected:
  void Created() override;

 private:
  void FillRow(GameObject* row, int index) override;
  void ShowPage(::Toggle* toggle);

  Part<::Toggle> pageToggle{this, "pageToggle"};  // on: the second one
  Part<::Toggle> firstPageToggle{this, "firstPageToggle"};
  Part<GameObject> page1Parent{this, "page1Parent"};
  Part<GameObject> page2Parent{this, "page2Parent"};
};
