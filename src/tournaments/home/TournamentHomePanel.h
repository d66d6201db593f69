/*
 * Declares the panel that holds the tabs, pages and cards of the tournament home screen. A caller
 * runs Init, shows a page with one of the Show methods, then waits for a click and passes the
 * clicked object to TabOf, EntryOf or ResultOf to learn what it was. Showing a page replaces the
 * cards of the one before, so results of the lookups are good only until then.
 */
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "clubs/tournaments/CreateCountryClubTournamentSelectorEntry.h"
#include "core/terms/TournamentEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "tournaments/lists/FeaturedTournament.h"
#include "tournaments/lists/TournamentResultEntry.h"
#include "tournaments/lists/Tournaments2021CCTournamentsEntry.h"
#include "tournaments/lists/Tournaments2021SmallEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct PromoAsset;

// The panel of the tournament home screen: tabs on the left, and the selected page beside them. Several commands share
// the panel; the active one shows its page and reads the clicks.
class TournamentHomePanel final : public BasePanel {
 public:
  // The values index the array of toggles in ShowPage; keep both in the same order.
  enum class Tab { Featured, LimitedTime, ReadyGo, Brackets, CountryClub, MyTournaments };
  using Tournaments = std::vector<std::shared_ptr<BaseTournamentData>>;

  // One listener for the fixed controls and the cards, so a single wait covers the whole panel.
  const Ref<ClickListener> clicks = New<ClickListener>();

  void Init(const std::string& featuredGroupName);  // may be empty
  // Empty if the click was not on a tab.
  std::optional<Tab> TabOf(const GameObject* clicked) const;
  const Tournaments2021SmallEntry* EntryOf(const GameObject* clicked) const;  // null: not a card
  const TournamentResultEntry* ResultOf(const GameObject* clicked) const;     // null: not a past tournament
  void SetMenuVisible(bool isVisible);  // false: only the background, while a dialog is open

  void ShowFeaturedPage(const std::shared_ptr<PromoAsset>& featured,
                        const std::vector<std::shared_ptr<PromoAsset>>& recommended);
  // Call it after ShowFeaturedPage, which sets the area's visibility again. It can hide the
  // featured tournament, but never brings a hidden one back.
  void UpdateFeaturedTournamentStatus(PlayerTournamentStatus status);

  // Recommended tournaments get a grid of their own above the count; either list may be empty.
  void ShowTournaments(Tab tab, TournamentType type, const Tournaments& tournaments, const Tournaments& recommended);
  void ShowClubTournaments(const Tournaments& tournaments);
  void ShowMyTournaments(const Tournaments& tournaments);
  // Keeps the given tab selected, so the past results appear as part of that tab's page.
  void ShowPastResults(Tab tab, const Tournaments& tournaments);

  // The lookups above don't recognise the public controls from here on; a caller compares the
  // clicked object with them itself.
  Part<FeaturedTournament> featuredTournament{this, "featuredTournament"};
  // Visible only on the club's page, and only while that page has no tournaments.
  Part<Tournaments2021CCTournamentsEntry> countryClubCreationEntry{this, "countryClubCreationEntry"};
  Part<CreateCountryClubTournamentSelectorEntry> createClubTournament{this, "createClubTournament"};
  Part<Toggle> strokePlayButton{this, "strokePlayButton"};
  Part<Toggle> ctthButton{this, "ctthButton"};
  Part<Toggle> activeTournButton{this, "activeTournButton"};
  Part<Toggle> pastResultsButton{this, "pastResultsButton"};
  Part<Toggle> showAllTournamentsToggle{this, "showAllTournamentsToggle"};
  Part<Button> enterCodeButton{this, "enterCodeButton"};
  Part<Button> pastTournamentsButton{this, "pastTournamentsButton"};  // past tournaments of the current page's kind

 private:
  void ShowPage(Tab tab, bool isFeaturedPage);
  void ShowFeaturedTournament(bool isShown);
  // Also hides the optional parts, so every page starts from the same state.
  void ClearPanelEntries();
  void CreatePastTournamentEntry(const std::shared_ptr<BaseTournamentData>& tournament);
  // The place is the grid that becomes the card's parent; the card joins tournamentEntryList
  // whichever grid it is in.
  void CreateEntry(const std::shared_ptr<BaseTournamentData>& tournament, GameObject* place,
                   const std::string& imageUrl = {});
  void CreateEntries(const Tournaments& tournaments, const Tournaments& recommended);

  Part<GameObject> gameSelectParent{this, "gameSelectParent"};
  Part<GameObject> leftMenuParent{this, "leftMenuParent"};
  Part<Toggle> featuredTournamentsButton{this, "featuredTournamentsButton"};
  Part<Toggle> limitedTimeButton{this, "limitedTimeButton"};
  Part<Toggle> readyGoButton{this, "readyGoButton"};
  Part<Toggle> bracketsButton{this, "bracketsButton"};
  Part<Toggle> countryClubButton{this, "countryClubButton"};
  Part<Toggle> myTournamentsButton{this, "myTournamentsButton"};
  Part<Label> featuredTournamentGroupLabel{this, "featuredTournamentGroupLabel"};

  // ShowPage keeps exactly one of this and tournamentsTableParent active.
  Part<GameObject> featuredPageParent{this, "featuredPageParent"};
  Part<GameObject> featuredLocator{this, "featuredLocator"};
  Part<GameObject> recommendedParent{this, "recommendedParent"};
  Part<GameObject> recommendedTournamentGrid{this, "recommendedTournamentGrid"};

  Part<GameObject> tournamentsTableParent{this, "tournamentsTableParent"};
  Part<GameObject> typeButtons{this, "typeButtons"};
  Part<GameObject> resultButtons{this, "resultButtons"};
  Part<Label> tournamentsFoundLabel{this, "tournamentsFoundLabel"};
  Part<GameObject> tableRecommendedHeader{this, "tableRecommendedHeader"};
  Part<GameObject> recForYouGrid{this, "recForYouGrid"};
  // Its text is the tournament type, but it is visible only when both grids have cards.
  Part<Label> gridHeader{this, "gridHeader"};
  Part<GameObject> tournamentsGrid{this, "tournamentsGrid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  // The notice for a page without tournaments. ShowPage hides it, and the page methods decide
  // whether it returns.
  Part<GameObject> noTournaments{this, "noTournaments"};

  Part<Tournaments2021SmallEntry> tournamentEntryPrefab{this, "tournamentEntryPrefab"};
  // The cards of the current page, from the featured page or from both grids of the table. Each
  // one has its button attached to clicks until ClearPanelEntries removes it.
  std::vector<Ref<Tournaments2021SmallEntry>> tournamentEntryList;

  Part<GameObject> pastResultsGrid{this, "pastResultsGrid"};
  Part<TournamentResultEntry> pastResultPrefab{this, "pastResultPrefab"};
  // Filled only by ShowPastResults; cards here are not part of the count of tournaments found.
  std::vector<Ref<TournamentResultEntry>> pastResultEntryList;
};

Ref<TournamentHomePanel> CreateTournamentHomePanel();
