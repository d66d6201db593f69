#pragma once
#include "clubs/lists/ClubMemberRow.h"
#include "clubs/lists/SortedMemberList.h"
#include "clubs/tools/ranks/ClubPermissions.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"

// A member's row, with buttons to change the title and to remove the member.
class CC_ToolsEntry final : public ClubMemberRow {
 public:
  Part<Button> changeRankButton{this, "changeRankButton"};
  Part<Button> removeButton{this, "removeButton"};
};

// A permission and the titles that have it. The owner always has all permissions.
class CCPermissionToggle final : public TemplateParts {
 public:
  void Show(const ClubPermissions::Titles& titles);
  ClubPermissions::Titles Chosen() const;
  Event<void()> onChange;

  Value<std::string> requestId{this, "requestId", ""};

 private:
  void Created() override;

  PartList<Toggle> titleToggles{this, "titleToggles"};  // in the order of `ClubPermissions::givable`
};

// Two pages: the members' ranks, and the permissions of each rank.
class CC_ToolsPanel final : public SortedMemberList {
 public:
  void Init(const std::vector<CountryClubMemberData>& members, const CountryClubSettings& permissions);
  ClubPermissions::Titles GetPermissionsTitles(const std::string& requestId) const;
  bool HasUpdatedPermissions() const { return hasUpdatedPermissions; }
  void OnPlayerRemoved(const CountryClubMemberData& member);

  Event<void(const CountryClubMemberData&)> OnPlayerRank, OnPlayerRemove;
  Part<Button> closePanelButton{this, "closePanelButton"};

 private:
  void Created() override;
  void FillRow(GameObject* row, int index) override;

  Part<::Toggle> ranksTab{this, "ranksTab"};
  Part<GameObject> ranksParent{this, "ranksParent"};
  Part<GameObject> permParent{this, "permParent"};
  PartList<CCPermissionToggle> permissionsToggle{this, "permissionsToggle"};
  bool hasUpdatedPermissions = false;
};

Ref<CC_ToolsPanel> CreateCC_ToolsPanel();
