#pragma once
#include <set>

#include "clubs/joining/CC_AutoJoinClubEntry.h"
#include "clubs/lists/OrderedSearchPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/ClickListener.h"

struct CountryClubAutoJoinData;

// The club finder: a list of clubs that can be sorted and searched, with buttons for other ways to join or found a
// club.
class CCAutoJoinHomePanel final : public BasePanel {
 public:
  enum class SortSetting { None, ClubName, Level, Members, Owner };

  void Init(const std::vector<CountryClubAutoJoinData>& clubs);  // clubs that can be joined without approval
  void Init(const std::vector<CountryClubSearchData>& clubs);    // search results
  Ref<ClickListener> CreateClickListener() const;
  void ShowRequested(std::set<std::int32_t> clubs);                  // clubs with a pending request from the player
  CC_AutoJoinClubEntry* FindEntry(const GameObject* clicked) const;  // the row that contains `clicked`, or null

  void UpdateSort(SortSetting setting);  // repeated calls: sorted, reversed, original order
  void UpdateButtonVisuals();            // called when invitations change
  void UpdateWhyJoinClubParent();

  Part<Button> createClubButton{this, "createClubButton"};
  Part<Button> chooseForMeButton1{this, "chooseForMeButton1"};
  Part<Button> chooseForMeButton2{this, "chooseForMeButton2"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> manageRequestsButton{this, "manageRequestsButton"};
  Part<Button> searchXButton{this, "searchXButton"};
  Part<TextInput> searchInput{this, "searchInput"};
  Part<Toggle> membersOnlyToggle{this, "membersOnlyToggle"};

 private:
  void Created() override;
  void Clear();
  void Add(int number, const ClubToJoin& club);
  void ShowFromTop();
  std::string SortKey(const CC_AutoJoinClubEntry& entry) const;
  void UpdateArrows();

  Part<Label> welcomeLabel{this, "welcomeLabel"};
  Part<Label> unlockLabel{this, "unlockLabel"};
  Part<GameObject> unableToCreateClubParent{this, "unableToCreateClubParent"};
  Part<GameObject> ableToCreateClubParent{this, "ableToCreateClubParent"};
  PartList<GameObject> clubOptionsParent{this, "clubOptionsParent"};  // only for players without a club
  Part<GameObject> manageRequestsBlip{this, "manageRequestsBlip"};
  PartList<OrderedSearchPanel::Column> columns{this, "columns"};  // their ids are sort settings
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"};
  Part<CC_AutoJoinClubEntry> clubEntryPrefab{this, "clubEntryPrefab"};
  Part<GameObject> noClubsFoundPrefab{this, "noClubsFoundPrefab"};

  std::vector<Ref<CC_AutoJoinClubEntry>> allClubs;  // in the original order
  std::set<std::int32_t> askedClubs;
  Ref<GameObject> noClubs;
  SortSetting sortSetting = SortSetting::None;
  bool ascendingSortOrder = false;  // the order is reversed
};

Ref<CCAutoJoinHomePanel> CreateCC_AutoJoinClubPanel();
