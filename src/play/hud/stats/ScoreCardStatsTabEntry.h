/*
 * Declares the statistics section, whose toggles, pages and StatsPage values correspond by
 * position. An Init method has to run before the pages can be refreshed or shown, since it creates
 * them. The scorecard then attaches the toggles to its listener and passes clicks back in.
 */
#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/hud/stats/StatisticsPages.h"

class ClickListener;

// The statistics section of a scorecard: four pages, for the player alone or beside the opponent.
class ScoreCardStatsTabEntry final : public TemplateParts {
 public:
  void InitStrokePlayStats();
  void InitMultiplayerStats();
  // Keeps the chosen page and the scroll position.
  void RefreshStats();

  // Must be given the listener whose clicks are later passed to FindChosenPage.
  void AttachTo(ClickListener& clicks) const;
  std::optional<StatsPage> FindChosenPage(const GameObject* clicked) const;  // null unless a page was selected
  void ShowPage(StatsPage page);

 private:
  void BuildPages(StatsLayout chosen);
  void FillPage(StatsPage page);
  GameObject* RowAt(StatsPage page, std::size_t index);  // created on first use

  PartList<Toggle> pageToggles{this, "pageToggles"};  // in the order of the pages
  Part<ScrollView> statsScroll{this, "statsScroll"};
  Part<GameObject> statsLocator{this, "statsLocator"};
  // It should have no children of its own, as RowAt would take them for rows.
  Part<GameObject> pageTemplate{this, "pageTemplate"};
  // Both row templates need a child named "Stripe", which RowAt switches on for even rows.
  Part<GameObject> singlePlayerRowTemplate{this, "singlePlayerRowTemplate"};
  Part<GameObject> multiplayerRowTemplate{this, "multiplayerRowTemplate"};

  Part<GameObject> singlePlayerSection{this, "singlePlayerSection"};
  Part<TextureWidget> singlePlayerFlag{this, "singlePlayerFlag"};
  Part<Label> singlePlayerName{this, "singlePlayerName"};
  Part<Label> singlePlayerGameType{this, "singlePlayerGameType"};

  Part<GameObject> multiplayerSection{this, "multiplayerSection"};
  Part<TextureWidget> multiplayerPlayer1Flag{this, "multiplayerPlayer1Flag"};
  Part<TextureWidget> multiplayerPlayer2Flag{this, "multiplayerPlayer2Flag"};
  Part<Label> multiplayerPlayer1Name{this, "multiplayerPlayer1Name"};
  Part<Label> multiplayerPlayer2Name{this, "multiplayerPlayer2Name"};

  StatsLayout layout = StatsLayout::OnePlayer;
  // One per toggle, with the StatsPage value as index; empty until BuildPages has run.
  std::vector<Ref<GameObject>> pages;
};
