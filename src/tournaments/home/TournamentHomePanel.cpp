/*
 * Draws the pages of the tournament home screen and tells callers which part of it was clicked.
 * Each page method goes through ShowPage, which selects the tab, destroys the old cards and hides
 * the optional parts; the method then switches on what its page needs and creates new cards. The
 * two entry lists are the shared state: the empty notices, the count label and the click lookups
 * depend on them. Fixed controls are attached to the click listener in Init, and cards are
 * attached one by one as they are created.
 */
#include "tournaments/home/TournamentHomePanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "shop/promotions/PromoAsset.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"

PANEL(CreateTournamentHomePanel, TournamentHomePanel, "Tournaments2021/Tournaments2021UIHomePanel", BaseWidth)

void TournamentHomePanel::Init(const std::string& featuredGroupName) {
  // An empty name keeps the text that the label already has.
  if (!featuredGroupName.empty()) featuredTournamentGroupLabel->SetText(featuredGroupName);
  // These controls outlive a page change, so they are attached here and ClearPanelEntries leaves
  // them attached. A new fixed control has to be added to one of the two lists, or its clicks
  // won't reach the shared listener.
  for (Toggle* toggle : {&*featuredTournamentsButton, &*limitedTimeButton, &*readyGoButton, &*bracketsButton,
                         &*countryClubButton, &*myTournamentsButton, &*strokePlayButton, &*ctthButton,
                         &*activeTournButton, &*pastResultsButton, &*showAllTournamentsToggle}) {
    clicks->Attach(toggle);
  }
  for (Button* button : {&*featuredTournament->learnMoreButton, &*featuredTournament->playNowSignUpButton,
                         &*enterCodeButton, &*pastTournamentsButton, &*countryClubCreationEntry->createTournamentButton,
                         &*countryClubCreationEntry->createClubButton, &*countryClubCreationEntry->joinClubButton,
                         &*createClubTournament->selectionButton, &*createClubTournament->createCourseButton}) {
    clicks->Attach(button);
  }
}

// Compares object identity, so only a click on the tab's own object counts. Anything else, such as
// a card or a page button, gives no tab.
std::optional<TournamentHomePanel::Tab> TournamentHomePanel::TabOf(const GameObject* clicked) const {
  if (clicked == featuredTournamentsButton->gameObject) return Tab::Featured;
  if (clicked == limitedTimeButton->gameObject) return Tab::LimitedTime;
  if (clicked == readyGoButton->gameObject) return Tab::ReadyGo;
  if (clicked == bracketsButton->gameObject) return Tab::Brackets;
  if (clicked == countryClubButton->gameObject) return Tab::CountryClub;
  if (clicked == myTournamentsButton->gameObject) return Tab::MyTournaments;
  return std::nullopt;
}

// Searches the cards of the current page. The result points to an entry of the list, which the
// next page change empties, so take what you need from it before showing another page.
const Tournaments2021SmallEntry* TournamentHomePanel::EntryOf(const GameObject* clicked) const {
  const auto found =
      std::ranges::find_if(tournamentEntryList, [&](const auto& entry) { return entry->gameObject == clicked; });
  return found == tournamentEntryList.end() ? nullptr : &**found;
}

// Works like EntryOf for the cards of past results. The two kinds are kept in separate lists, so a
// click on one kind is never found by the lookup of the other.
const TournamentResultEntry* TournamentHomePanel::ResultOf(const GameObject* clicked) const {
  const auto found =
      std::ranges::find_if(pastResultEntryList, [&](const auto& entry) { return entry->gameObject == clicked; });
  return found == pastResultEntryList.end() ? nullptr : &**found;
}

// Only toggles the two parents. The cards and the selected tab stay as they are, so the page
// needn't be built again afterwards.
void TournamentHomePanel::SetMenuVisible(bool isVisible) {
  gameSelectParent->SetActive(isVisible);
  leftMenuParent->SetActive(isVisible);
}

// ---- Pages
void TournamentHomePanel::ShowPage(Tab tab, bool isFeaturedPage) {
  // The order must match the enum Tab, because its value is the index: Tab::ReadyGo is 2 and picks
  // readyGoButton.
  const Toggle* tabs[] = {featuredTournamentsButton, limitedTimeButton,  readyGoButton, bracketsButton,
                          countryClubButton,         myTournamentsButton};
  // The selection is set without notification, as the page is already being shown and this is not
  // a choice by the player.
  const_cast<Toggle*>(tabs[int(tab)])->Set(true, Toggle::Notify::No);
  // Must come before the page methods switch on their own parts, since it hides all the optional
  // ones.
  ClearPanelEntries();
  // On the club's page the button needs a club membership. My tournaments has no such button; its
  // past results are reached through the result toggles.
  const bool hasPast = tab == Tab::CountryClub ? PlayerLogic::InCountryClub() : tab != Tab::MyTournaments;
  pastTournamentsButton->gameObject->SetActive(hasPast);
  featuredPageParent->SetActive(isFeaturedPage);
  tournamentsTableParent->SetActive(!isFeaturedPage);
}

// The featured promotion may be null; then its area is hidden, and the notice for an empty page
// appears only if no recommended card was created either.
void TournamentHomePanel::ShowFeaturedPage(const std::shared_ptr<PromoAsset>& featured,
                                           const std::vector<std::shared_ptr<PromoAsset>>& recommended) {
  ShowPage(Tab::Featured, true);
  if (featured) featuredTournament->Init(*featured);
  for (const auto& promo : recommended) {
    const auto record = TournamentLogic::tournamentDetailsDataMap->find(promo->target);
    // A promotion whose target has no loaded record is skipped. With three promotions and one
    // unknown target, two cards appear.
    if (record == TournamentLogic::tournamentDetailsDataMap->end()) continue;
    CreateEntry(record->second, recommendedTournamentGrid, MediaProvider::GetPromoUrl(promo->assetUrl));
  }
  // Tests the cards actually created, not the promotions passed in, so the heading disappears when
  // all of them were skipped.
  recommendedParent->SetActive(!tournamentEntryList.empty());
  // Has to follow the loop, because the empty notice depends on the number of cards.
  ShowFeaturedTournament(featured != nullptr);
}

// Guests also see tournaments that they can only enter with an account.
void TournamentHomePanel::UpdateFeaturedTournamentStatus(PlayerTournamentStatus status) {
  // Hiding goes through ShowFeaturedTournament, so the empty notice is updated together with the
  // featured area.
  if (status == PlayerTournamentStatus::NotEligible && !PlayerLogic::UnBindedPlayer())
    return ShowFeaturedTournament(false);
  featuredTournament->SetTournamentStatus(status);
}
void TournamentHomePanel::ShowFeaturedTournament(bool isShown) {
  featuredLocator->SetActive(isShown);
  noTournaments->SetActive(!isShown && tournamentEntryList.empty());
}

// Shows one type of tournament at a time. Any type other than StrokePlay is presented as closest
// to the hole.
void TournamentHomePanel::ShowTournaments(Tab tab, TournamentType type, const Tournaments& tournaments,
                                          const Tournaments& recommended) {
  ShowPage(tab, false);
  typeButtons->SetActive(true);
  const bool isStrokePlay = type == TournamentType::StrokePlay;
  (isStrokePlay ? strokePlayButton : ctthButton)->Set(true, Toggle::Notify::No);
  gridHeader->SetText(StringTable::GetString(isStrokePlay ? "Game.StrokePlay" : "Game.ClosestToTheHole"));
  CreateEntries(tournaments, recommended);
  // Counts both grids: one recommended card is enough to keep the notice hidden.
  noTournaments->SetActive(tournamentEntryList.empty());
}

// An empty list shows the creation entry in place of the usual empty notice, which stays hidden
// here.
void TournamentHomePanel::ShowClubTournaments(const Tournaments& tournaments) {
  ShowPage(Tab::CountryClub, false);
  resultButtons->SetActive(PlayerLogic::InCountryClub());
  activeTournButton->Set(true, Toggle::Notify::No);
  CreateEntries(tournaments, {});
  countryClubCreationEntry->gameObject->SetActive(tournaments.empty());
  countryClubCreationEntry->Init();
}

void TournamentHomePanel::ShowMyTournaments(const Tournaments& tournaments) {
  ShowPage(Tab::MyTournaments, false);
  resultButtons->SetActive(true);
  activeTournButton->Set(true, Toggle::Notify::No);
  enterCodeButton->gameObject->SetActive(true);
  CreateEntries(tournaments, {});
  noTournaments->SetActive(tournaments.empty());
}

// Serves the past tournaments of any tab; the toggle for showing all of them belongs to my
// tournaments only.
void TournamentHomePanel::ShowPastResults(Tab tab, const Tournaments& tournaments) {
  ShowPage(tab, false);
  resultButtons->SetActive(true);
  pastResultsButton->Set(true, Toggle::Notify::No);
  showAllTournamentsToggle->gameObject->SetActive(tab == Tab::MyTournaments);
  // Creates no cards, but hides the recommended section, the grid header and the count that an
  // earlier page may have left visible, and resets the scroll position.
  CreateEntries({}, {});
  for (const auto& tournament : tournaments) CreatePastTournamentEntry(tournament);
  noTournaments->SetActive(tournaments.empty());
}

// ---- Cards
void TournamentHomePanel::ClearPanelEntries() {
  // Each button is detached before its object is destroyed, so the listener doesn't keep a button
  // that is gone. The list is cleared last, once nothing needs the entries.
  for (const auto& entry : tournamentEntryList) {
    clicks->Detach(&*entry->button);
    entry->gameObject->Destroy();
  }
  tournamentEntryList.clear();
  for (const auto& entry : pastResultEntryList) {
    clicks->Detach(&*entry->button);
    entry->gameObject->Destroy();
  }
  pastResultEntryList.clear();
  createClubTournament->ShowClubStatusHeader(false);
  for (GameObject* part : {&*typeButtons, &*resultButtons, &*noTournaments, countryClubCreationEntry->gameObject,
                           enterCodeButton->gameObject, showAllTournamentsToggle->gameObject}) {
    part->SetActive(false);
  }
}

void TournamentHomePanel::CreateEntry(const std::shared_ptr<BaseTournamentData>& tournament, GameObject* place,
                                      const std::string& imageUrl) {
  const auto entry = Instantiate(tournamentEntryPrefab, place);
  // The number is the list's size before the card is added, so the third card is named
  // TournamentEntry_0002. It isn't padded: index 12 gives TournamentEntry_00012.
  entry->gameObject->name = "TournamentEntry_000" + ToText(int(tournamentEntryList.size()));
  entry->Init(tournament, imageUrl);
  clicks->Attach(&*entry->button);
  tournamentEntryList.push_back(entry);
}

void TournamentHomePanel::CreatePastTournamentEntry(const std::shared_ptr<BaseTournamentData>& tournament) {
  const auto entry = Instantiate(pastResultPrefab, pastResultsGrid);
  entry->gameObject->name = "TournamentEntry_000" + ToText(int(pastResultEntryList.size()));
  entry->Init(tournament);
  clicks->Attach(&*entry->button);
  pastResultEntryList.push_back(entry);
}

void TournamentHomePanel::CreateEntries(const Tournaments& tournaments, const Tournaments& recommended) {
  // Recommended cards come first, so they also come first in the list and in the numbering of
  // names.
  for (const auto& tournament : recommended) CreateEntry(tournament, recForYouGrid);
  for (const auto& tournament : tournaments) CreateEntry(tournament, tournamentsGrid);
  tableRecommendedHeader->SetActive(!recommended.empty());
  recForYouGrid->SetActive(!recommended.empty());
  // The header separates the two grids, so it is needed only when both have cards.
  gridHeader->gameObject->SetActive(!recommended.empty() && !tournaments.empty());
  // The number covers both grids: 2 recommended and 5 other tournaments give 7.
  tournamentsFoundLabel->SetText(
      StringTable::GetFormattedString("Tournaments.TournamentsFound", ToText(int(tournamentEntryList.size()))));
  tournamentsFoundLabel->gameObject->SetActive(!tournamentEntryList.empty());
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}
