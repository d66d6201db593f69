/*
 * Declares the club search panel and the row from which its table is built. The panel sends no
 * requests: its owner reads the search fields, passes the results to Init and learns through
 * onClub which row was clicked.
 */
#pragma once
#include "clubs/CountryClubSearchData.h"
#include "clubs/lists/OrderedSearchPanel.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/PanelSortHelper.h"

class CountrySelectionPanel;
class ScrollView;

// One row of the table. It is filled once and doesn't follow later changes; a new list gets new
// rows.
class CC_ClubEntry final : public TemplateParts {
 public:
  void Init(int gridNumber, const CountryClubSearchData& data);  // counted from 1

  CountryClubSearchData club;

 private:
  Part<Label> clubName{this, "clubName"};
  Part<Label> earnings{this, "earnings"};
  Part<Label> members{this, "members"};
  Part<Label> owner{this, "owner"};
  Part<Label> rounds{this, "rounds"};
  Part<Label> level{this, "level"};
  Part<TextureWidget> clubTexture{this, "clubTexture"};
  Part<GameObject> rowTint{this, "rowTint"};    // of every second row
  Part<GameObject> joinSign{this, "joinSign"};  // only a label: the button is on the club's page
  Part<Label> joinLabel{this, "joinLabel"};
};

// The search fields for clubs, and a table of the results.
class CC_SearchPanel final : public OrderedSearchPanel {
 public:
  // GetComparison turns a sort id into one of these to pick the member to compare.
  NESTED_ENUM(ColumnType, Clubname, Owner, Level, Members, RoundsPlayed, Earnings)
  using Comparison = PanelSortHelper::Comparison<CountryClubSearchData>;
  static Comparison GetComparison(int sortType, bool ascending);

  // Replaces the current rows and shows noClubs if no row results.
  void Init(std::vector<CountryClubSearchData> countryClubData);
  void ShowCountries();  // opens the list, or closes it
  // Takes the name as displayed, not the code; CountryCode looks the code up from this text.
  void SetCountry(const std::string& name) { countryLabel->SetText(name); }
  std::string CountryCode() const;  // empty: any country

  Event<void(const CountryClubSearchData& club)> onClub;  // a club was chosen

  // These parts are public because the owner of the panel attaches its listeners to them and reads
  // the search from them.
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> countryButton{this, "countryButton"};
  Part<TextInput> searchInput{this, "searchInput"};
  Part<::Toggle> membersOnlyToggle{this, "membersOnlyToggle"};
  Part<CountrySelectionPanel> countryPanel{this, "countryPanel"};

 private:
  void Created() override;
  void SortBy(int sortId, bool ascending) override;
  void Reset();

  Part<Label> title{this, "title"};
  Part<Label> countryLabel{this, "countryLabel"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"}, noClubs{this, "noClubs"};
  Part<CC_ClubEntry> entryPrefab{this, "entryPrefab"};

  std::vector<CountryClubSearchData> searchData;  // in the displayed order
  // One for each row. Can be shorter than searchData, since clubs without an id are left out.
  std::vector<Ref<CC_ClubEntry>> allClubs;
};

Ref<CC_SearchPanel> CreateCC_SearchPanel();
