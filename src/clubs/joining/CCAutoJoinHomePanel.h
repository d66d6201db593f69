#pragma once
#include <set>

#include "clubs/joining/CC_AutoJoinClubEntry.h"
#include "clubs/lists/OrderedSearchPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/ClickListener.h"

struct CountryClubAutoJoinData;

// The club finder: clubs to join in a list that can be sorted and searched, and beside it the other ways to a club.
class CCAutoJoinHomePanel final : public BasePanel {
 public:
  enum class SortSetting { None, ClubName, Level, Members, Owner };

  void Init(const std::vector<CountryClubAutoJoinData>& clubs);  // that take the player at once
  void Init(const std::vector<CountryClubSearchData>& clubs);    // that a search found
  Ref<ClickListener> CreateClickListener() const;
  void ShowAsked(std::set<std::int32_t> clubs);                      // that have yet to answer the player
  CC_AutoJoinClubEntry* FindEntry(const GameObject* clicked) const;  // the row that it is or belongs to, if any

  void UpdateSort(SortSetting setting);  // first this way, then the other way round, then as the list came
  void UpdateButtonVisuals();            // after invitations came or went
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

  std::vector<Ref<CC_AutoJoinClubEntry>> allClubs;  // as the list came
  std::set<std::int32_t> askedClubs;
  Ref<GameObject> noClubs;
  SortSetting sortSetting = SortSetting::None;
  bool ascendingSortOrder = false;  // the other way round
};

Ref<CCAutoJoinHomePanel> CreateCC_AutoJoinClubPanel();
