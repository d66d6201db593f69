/*
 * Fills and sorts the club finder's list and shows or hides the buttons around it. Each Init
 * overload drops the old rows, turns its own kind of club data into ClubToJoin and adds one row
 * for each usable club. askedClubs outlives a reload, so new rows show pending requests at once.
 * Sorting leaves allClubs alone and moves only the rows' objects in the grid, which is how the
 * original order can come back. Clicks on column headers are handled here; those on other buttons
 * and on rows go to whoever waits on the listener from CreateClickListener.
 */
#include "clubs/joining/CCAutoJoinHomePanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubAutoJoinData.h"
#include "clubs/CountryClubSearchData.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "net/api/clubs/GetCountryClubsLookingForPlayersRequest.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

PANEL(CreateCC_AutoJoinClubPanel, CCAutoJoinHomePanel, "CountryClubs/CCAutoJoinHomePanel", BaseWidth)

void CCAutoJoinHomePanel::Created() {
  // Column ids are the numbers of SortSetting values, so a header can pass its id on unchanged.
  // The id is copied into the handler, which runs long after the loop has ended.
  for (const auto& column : columns) {
    column->gameObject->Find<Button>()->onClick.Add(
        this, [this, id = int(column->sortId)](GameObject*) { UpdateSort(SortSetting(id)); });
  }
}

// ---- Lists
void CCAutoJoinHomePanel::Init(const std::vector<CountryClubAutoJoinData>& clubs) {
  Clear();
  UpdateWhyJoinClubParent();
  const std::string name = PlayerLogic::CurrentPlayer()->username;
  welcomeLabel->SetText(StringTable::GetFormattedString("CC_AutoJoin.WelcomeMember", name));
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    // Clubs without an id and full clubs are left out, but i still counts them. If the second of
    // three clubs is full, the rows get positions 1 and 3.
    if (!clubs[i].csClubId || clubs[i].currentMemberCount >= clubs[i].maxMemberCount) continue;
    ClubLookingData club = clubs[i].ConvertToClubLookingData();
    // ClubToJoin casts this number back to the enum. It must be set before the conversion, or the
    // row would not offer to join at once.
    club.lookingForMembers = int(CountryClubLookingForMembers::AutoJoinEnabled);
    Add(int(i), ClubToJoin(club));
  }
  ShowFromTop();
}

void CCAutoJoinHomePanel::Init(const std::vector<CountryClubSearchData>& clubs) {
  Clear();
  for (std::size_t i = 0; i < clubs.size(); ++i) {
    if (clubs[i].csClubId) Add(int(i), ClubToJoin(clubs[i]));
  }
  // allClubs holds just the rows added above, so the notice also appears if there were results but
  // none had an id.
  if (allClubs.empty()) noClubs = Instantiate(noClubsFoundPrefab, grid);
  ShowFromTop();
}

// Resets the sorting along with the rows, so a new list starts in the order in which it was
// received. askedClubs is kept, because Add needs it for the next rows.
void CCAutoJoinHomePanel::Clear() {
  for (const auto& entry : allClubs) entry->gameObject->DestroyNow();
  allClubs.clear();
  if (noClubs) noClubs->DestroyNow();
  sortSetting = SortSetting::None;
  ascendingSortOrder = false;
  UpdateArrows();
  UpdateButtonVisuals();
}

void CCAutoJoinHomePanel::Add(int number, const ClubToJoin& club) {
  const auto entry = Instantiate(clubEntryPrefab, grid);
  // The four digits make names sort like numbers: the first club is "0000_ResultEntry", while its
  // row shows position 1.
  entry->gameObject->name = Format("{0:D4}_ResultEntry", {number});
  entry->Init(number + 1, club);
  // Must follow Init, which stores the club that ShowRequested reads and first marks it as not
  // requested.
  entry->ShowRequested(askedClubs.contains(club.csClubId));
  allClubs.push_back(entry);
}

// Replaces the whole set, so a club missing from the new one gets its request button back if it
// takes requests.
void CCAutoJoinHomePanel::ShowRequested(std::set<std::int32_t> clubs) {
  askedClubs = std::move(clubs);
  for (const auto& entry : allClubs) entry->ShowRequested(askedClubs.contains(entry->club->csClubId));
}

void CCAutoJoinHomePanel::ShowFromTop() { StartRoutine(RepositionScrollView(scrollView, {0, 0})); }

// ---- Clicks
Ref<ClickListener> CCAutoJoinHomePanel::CreateClickListener() const {
  const auto clicks = ListenTo(createClubButton, chooseForMeButton1, chooseForMeButton2, searchButton,
                               manageRequestsButton, searchXButton);
  for (const auto& entry : allClubs) {
    for (Button* button : {&*entry->rowButton, &*entry->joinButton, &*entry->requestJoinButton, &*entry->infoButton}) {
      clicks->Attach(button);
    }
  }
  return clicks;
}

CC_AutoJoinClubEntry* CCAutoJoinHomePanel::FindEntry(const GameObject* clicked) const {
  return clicked ? clicked->FindInParents<CC_AutoJoinClubEntry>() : nullptr;
}

// ---- Sorting
void CCAutoJoinHomePanel::UpdateSort(SortSetting setting) {
  // Three steps for one column: Level pressed once sorts, pressed again reverses, pressed a third
  // time returns to None. Another column always starts unreversed.
  if (setting != sortSetting) {
    sortSetting = setting;
    ascendingSortOrder = false;
  } else if (!ascendingSortOrder) {
    ascendingSortOrder = true;
  } else {
    sortSetting = SortSetting::None;
    ascendingSortOrder = false;
  }
  UpdateArrows();

  // A sorted copy, since allClubs has to keep the original order.
  auto sorted = allClubs;
  for (const auto& entry : sorted) entry->gameObject->name = "Club" + SortKey(*entry);
  std::ranges::sort(sorted, [this](const auto& a, const auto& b) {
    const std::string &first = a->gameObject->name, &second = b->gameObject->name;
    // Rows with equal keys keep their original order, even when the sort is reversed.
    if (first == second) return a->index < b->index;
    return ascendingSortOrder ? IsBefore(second, first) : IsBefore(first, second);
  });
  // Moves each row in turn to the last place in the grid, so after the loop the rows stand in
  // sorted order.
  for (const auto& entry : sorted) entry->gameObject->SetSiblingIndex(int(grid->Children().size()) - 1);
}

// Rows are sorted by object name, so the names contain the sort key.
std::string CCAutoJoinHomePanel::SortKey(const CC_AutoJoinClubEntry& entry) const {
  const ClubToJoin& club = *entry.club;
  switch (sortSetting) {
    case SortSetting::None: break;
    case SortSetting::ClubName: return club.name;
    // Padding makes text order match number order: level 7 becomes "0007" and comes before "0012",
    // whereas "12" would come before "7".
    case SortSetting::Level: return Format("{0:D4}", {club.level});
    // Subtracting turns the order round: 45 members give "00009955", which sorts before "00009992"
    // for 8 members.
    case SortSetting::Members: return Format("{0:D8}", {10000 - club.memberCount});  // most members first
    case SortSetting::Owner: return club.ownerName;
  }
  // Used when no column is chosen. The key is the row's position, which restores the original
  // order.
  return Format("{0:D4}_ResultEntry", {entry.index});
}

void CCAutoJoinHomePanel::UpdateArrows() {
  using Direction = OrderedSearchPanel::SortDirection;
  for (const auto& column : columns) {
    column->sortDirection = ascendingSortOrder ? Direction::Descending : Direction::Ascending;
    column->ShowSelected(SortSetting(int(column->sortId)) == sortSetting);
  }
}

// ---- Other buttons
void CCAutoJoinHomePanel::UpdateButtonVisuals() {
  manageRequestsBlip->SetActive(CCLogic::CCInvitationsCount() > 0);
  // Players without a club manage their own requests and administrators those of the club; other
  // members don't get the button.
  manageRequestsButton->gameObject->SetActive(!CCLogic::IsInClub() || CCLogic::IsClubAdministrator());
}

void CCAutoJoinHomePanel::UpdateWhyJoinClubParent() {
  for (const auto& part : clubOptionsParent) part->SetActive(!PlayerLogic::InCountryClub());
  const Tier tier = MobileConfigRepository::Vars().settings.clubCreationTier;
  unlockLabel->SetText(
      StringTable::GetFormattedString("UnlocksAtTier", LocalizationLogic::TierItemToLocalizedString(tier)));
  ableToCreateClubParent->SetActive(PlayerLogic::CanCreateCC());
  unableToCreateClubParent->SetActive(!PlayerLogic::CanCreateCC());
}
