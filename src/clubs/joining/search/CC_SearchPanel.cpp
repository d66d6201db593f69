/*
 * Fills the table of found clubs, sorts it and keeps the chosen country. New results and a new
 * order both go through Init, which destroys the old rows and creates new ones from searchData. A
 * click on a row leaves the panel as onClub, with that row's own copy of the data. The country has
 * no field of its own: the text of countryLabel is the choice, and CountryCode translates it back.
 */
#include "clubs/joining/search/CC_SearchPanel.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/language/CountryConfig.h"
#include "options/language/CountrySelectionPanel.h"

PANEL(CreateCC_SearchPanel, CC_SearchPanel, "CC_SearchPanel", BaseWidth)

// ---- A row
void CC_ClubEntry::Init(int gridNumber, const CountryClubSearchData& data) {
  club = data;
  // Rows 2, 4, 6 and so on. The tint is only switched on here, which is enough because rows aren't
  // reused for another club.
  if (gridNumber % 2 == 0) rowTint->SetActive(true);
  joinLabel->SetText(StringTable::GetString(club.JoinKey()));
  // Needs a player without a club, a club that wants members and a free place: 49 of 50 members
  // can show the sign, 50 of 50 can't.
  joinSign->SetActive(!CCLogic::IsInClub() && club.lookingForMembers != CountryClubLookingForMembers::None &&
                      club.currentMemberCount < club.maxMemberCount);
  clubName->SetText(club.name);
  earnings->SetText(ToText(MathHelper::RoundToTheRightInt(club.creditsEarned), "N0"));
  members->SetText(ToText(club.currentMemberCount));
  owner->SetText(club.ownerName);
  rounds->SetText(ToText(club.totalRoundsPlayed, "N0"));
  level->SetText(ToText(club.level));
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage), clubTexture,
                    ImageLoader::SetActive);
}

// ---- The table
void CC_SearchPanel::Created() {
  OrderedSearchPanel::Created();
  selectedColumn = columns.front();  // The list keeps the server's order until the player sorts it.
  countryLabel->SetText(ZuzuStrings::CountryClubCountrySearchAny());
  if (CCLogic::IsInClub()) title->SetText(StringTable::GetString("CCHomeInfo.Clubs"));
}

void CC_SearchPanel::Init(std::vector<CountryClubSearchData> countryClubData) {
  Reset();
  searchData = std::move(countryClubData);
  for (const CountryClubSearchData& club : searchData) {
    // Whoever handles onClub may dereference the id, so a club without one gets no row. It does
    // stay in searchData.
    if (!club.csClubId) continue;
    const auto entry = Instantiate(entryPrefab, grid);
    // The size before push_back serves as the index: the first row is named "0000_ResultEntry" but
    // gets the grid number 1.
    entry->gameObject->name = Format("{0:D4}_ResultEntry", {int(allClubs.size())});
    entry->Init(int(allClubs.size()) + 1, club);
    entry->gameObject->Find<Button>()->onClick.Add(this, [this, club](GameObject*) { onClub.Raise(club); });
    allClubs.push_back(entry);
  }
  noClubs->SetActive(allClubs.empty());
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}
void CC_SearchPanel::Reset() {
  for (const auto& entry : allClubs) entry->gameObject->DestroyNow();
  allClubs.clear();
}

void CC_SearchPanel::SortBy(int sortId, bool ascending) {
  // Sorts a copy and hands it to Init, after which searchData holds the new order.
  auto sorted = searchData;
  PanelSortHelper::Sort(sorted, GetComparison(sortId, ascending));
  Init(std::move(sorted));
}

CC_SearchPanel::Comparison CC_SearchPanel::GetComparison(int sortType, bool ascending) {
  using Club = CountryClubSearchData;
  using PanelSortHelper::By;
  const auto byText = [](std::string Club::* text) -> Comparison {
    // Three-way result from two tests: "Ace" against "Bee" gives 0 - 1 = -1, and equal texts give
    // 0.
    return [text](const Club& a, const Club& b) { return IsBefore(b.*text, a.*text) - IsBefore(a.*text, b.*text); };
  };
  const auto byColumn = [&]() -> Comparison {
    switch (PanelSortHelper::GetSortType<ColumnType>(sortType)) {
      // Leaves the switch for the comparison by name below.
      case ColumnType::Clubname: break;
      case ColumnType::Owner: return byText(&Club::ownerName);
      case ColumnType::Level: return By<Club>(&Club::level);
      case ColumnType::Members: return By<Club>(&Club::currentMemberCount);
      case ColumnType::RoundsPlayed: return By<Club>(&Club::totalRoundsPlayed);
      case ColumnType::Earnings: return By<Club>(&Club::creditsEarned);
    }
    return byText(&Club::name);
  }();
  // Only the column is inverted, not the name that breaks ties: with levels in descending order,
  // clubs of the same level still run from A to Z.
  return PanelSortHelper::CompareMultiple<Club>(
      {ascending ? byColumn : PanelSortHelper::InvertComparison(byColumn), byText(&Club::name)});
}

// ---- The country
void CC_SearchPanel::ShowCountries() {
  if (countryPanel->gameObject->IsActive()) return countryPanel->Close();
  std::vector<std::string> countries{ZuzuStrings::CountryClubCountrySearchAny()};
  for (const auto& country : CountryConfig::Instance().countries) countries.push_back(ToUpper(country.name));
  countryPanel->Init(std::move(countries), countryLabel->Text());
}

std::string CC_SearchPanel::CountryCode() const {
  for (const auto& country : CountryConfig::Instance().countries) {
    // Case is ignored because ShowCountries offers the names in capitals. A text that matches no
    // country ends in the empty code.
    if (EqualsIgnoringCase(country.name, countryLabel->Text())) return country.abbreviation;
  }
  return "";
}
