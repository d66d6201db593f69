/*
 * Shows the other members of a club with rank and remove buttons on one page, and the permission
 * toggles on another. Init fills both pages; row clicks are passed on as OnPlayerRank and
 * OnPlayerRemove, while a changed toggle just sets a flag. The panel sends no requests: its user
 * reads the chosen titles through GetPermissionsTitles and reports a removal back through
 * OnPlayerRemoved.
 */
#include "clubs/tools/ranks/CC_ToolsPanel.h"

#include "net/api/clubs/CCGetSettingsRequest.h"
#include "state/player/PlayerLogic.h"
#include "ui/widgets/ScrollGridView.h"

PANEL(CreateCC_ToolsPanel, CC_ToolsPanel, "CC_RanksAndPermissionsPanel", BaseWidth)

// ---- Permissions
void CCPermissionToggle::Created() {
  for (const auto& toggle : titleToggles) toggle->onChange.Add(this, [this](Toggle*) { onChange.Raise(); });
}
void CCPermissionToggle::Show(const ClubPermissions::Titles& titles) {
  for (std::size_t index = 0; index < titleToggles.size(); ++index) {
    const bool isOn = std::ranges::find(titles, ClubPermissions::givable[index]) != titles.end();
    // Set without a notification, so that filling in the stored titles doesn't count as a change
    // by the player.
    titleToggles[index]->Set(isOn, Toggle::Notify::No);
  }
}
ClubPermissions::Titles CCPermissionToggle::Chosen() const {
  // The owner has no toggle and is added here, so with just Veteran switched on the result is
  // Owner, Veteran.
  ClubPermissions::Titles titles{CountryClubTitle::Owner};
  for (std::size_t index = 0; index < titleToggles.size(); ++index) {
    if (titleToggles[index]->Value()) titles.push_back(ClubPermissions::givable[index]);
  }
  return titles;
}

// ---- The panel
void CC_ToolsPanel::Created() {
  SortedMemberList::Created();
  ranksTab->onChange.Add(this, [this](::Toggle* tab) {
    ranksParent->SetActive(tab->Value());
    permParent->SetActive(!tab->Value());
  });
}

void CC_ToolsPanel::Init(const std::vector<CountryClubMemberData>& all, const CountryClubSettings& permissions) {
  for (const auto& right : permissionsToggle) {
    if (const auto setting = ClubPermissions::SettingOf(right->requestId)) {
      right->Show(ClubPermissions::Parse(permissions.*setting));
    }
    right->onChange.Add(this, [this] { hasUpdatedPermissions = true; });
  }
  std::vector<CountryClubMemberData> others = all;
  // The player's own row is left out, so players can't change their own title or remove themselves
  // here.
  std::erase_if(others,
                [own = PlayerLogic::CurrentPlayer()->csUserId](const auto& one) { return one.csUserId == own; });
  SelectColumn(1);
  UpdateMembers(std::move(others));
}

void CC_ToolsPanel::FillRow(GameObject* object, int index) {
  auto* row = PartOf<CC_ToolsEntry>(object);
  row->Init(members[index]);
  // The handlers keep the id rather than the index, because the list can change after the row was
  // filled. They look the member up when clicked and do nothing if it is gone.
  const std::int32_t csUserId = members[index].csUserId;
  const auto tell = [this, csUserId](auto& event) {
    const auto member = std::ranges::find(members, csUserId, &CountryClubMemberData::csUserId);
    // Passes a copy, so the argument stays valid even if a handler changes `members`.
    if (member != members.end()) event.Raise(CountryClubMemberData(*member));
  };
  // A row object can be filled again for another member. Without this, the earlier handlers would
  // stay and one click would also raise the event for the previous member.
  row->changeRankButton->onClick.RemoveAll(this);
  row->removeButton->onClick.RemoveAll(this);
  row->changeRankButton->onClick.Add(this, [this, tell](GameObject*) { tell(OnPlayerRank); });
  row->removeButton->onClick.Add(this, [this, tell](GameObject*) { tell(OnPlayerRemove); });
}

void CC_ToolsPanel::OnPlayerRemoved(const CountryClubMemberData& removed) {
  auto left = members;
  std::erase_if(left, [&](const auto& one) { return one.csUserId == removed.csUserId; });
  // Read before the update and restored after it, so that the list doesn't jump when a row
  // disappears.
  const auto top = membersGrid->TopOfView();
  UpdateMembers(std::move(left));
  membersGrid->ScrollTo(top);
}

ClubPermissions::Titles CC_ToolsPanel::GetPermissionsTitles(const std::string& requestId) const {
  for (const auto& right : permissionsToggle) {
    if (*right->requestId == requestId) return right->Chosen();
  }
  return {};
}
