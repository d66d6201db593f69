/*
 * Builds the statistics pages of a scorecard and fills them with the lines that LinesOf returns.
 * Either Init method picks a layout, and BuildPages then creates the pages, fills them and opens
 * the scoring page. RefreshStats can run again later and writes new amounts into the existing
 * rows. A click on a toggle is turned into a page by FindChosenPage, which the caller passes to
 * ShowPage.
 */
#include "play/hud/stats/ScoreCardStatsTabEntry.h"

#include "engine/ui/templates/Template.h"
#include "multiplayer/scorecard/MPStatCategoryEntry.h"
#include "play/hud/stats/StatsLogic.h"
#include "player/profile/ProfileStatsHistoryPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/RoundStats.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"

void ScoreCardStatsTabEntry::InitStrokePlayStats() {
  BuildPages(StatsLayout::OnePlayer);
  const Player& player = *StatsLogic::LocalPlayerStats().player;
  singlePlayerName->SetText(player.username);
  StatsLogic::LoadFlag(this, player, singlePlayerFlag);
  singlePlayerGameType->SetText(NameOf(GameLogic::Game().gameType));
}

void ScoreCardStatsTabEntry::InitMultiplayerStats() {
  BuildPages(StatsLayout::TwoPlayers);
  const Player &player = *StatsLogic::LocalPlayerStats().player, &opponent = *StatsLogic::RemotePlayerStats().player;
  multiplayerPlayer1Name->SetText(player.username);
  multiplayerPlayer2Name->SetText(opponent.username);
  StatsLogic::LoadFlag(this, player, multiplayerPlayer1Flag);
  StatsLogic::LoadFlag(this, opponent, multiplayerPlayer2Flag);
}

void ScoreCardStatsTabEntry::BuildPages(StatsLayout chosen) {
  // The layout must be set before RefreshStats, because FillPage and RowAt use it to choose the
  // figures and the row template.
  layout = chosen;
  singlePlayerSection->SetActive(layout == StatsLayout::OnePlayer);
  multiplayerSection->SetActive(layout == StatsLayout::TwoPlayers);
  while (pages.size() < pageToggles.size()) pages.push_back(Instantiate(pageTemplate, statsLocator));
  RefreshStats();
  ShowPage(StatsPage::Scoring);
}

void ScoreCardStatsTabEntry::RefreshStats() {
  // Without a game session there are no statistics to read, so the pages stay as they are.
  if (!GameLogic::HasGameSession()) return;
  for (std::size_t page = 0; page < pages.size(); ++page) FillPage(StatsPage(page));
}

void ScoreCardStatsTabEntry::FillPage(StatsPage page) {
  const StrokePlayStats& own = StatsLogic::LocalPlayerStats().strokePlayStats;
  if (layout == StatsLayout::OnePlayer) {
    // Alone, the score comes from the active session; with two players, each side shows the
    // current score from its own statistics.
    const auto lines = LinesOf(page, layout, own, StatsLogic::TotalScore());
    for (std::size_t i = 0; i < lines.size(); ++i) {
      PartOf<StatCatagloryEntry>(RowAt(page, i))->Init(lines[i].name, lines[i].amount);
    }
    return;
  }
  const StrokePlayStats& other = StatsLogic::RemotePlayerStats().strokePlayStats;
  const auto lines = LinesOf(page, layout, own, own.currentScore);
  const auto otherLines = LinesOf(page, layout, other, other.currentScore);
  // Both lists are made for the same page and layout and so have equal length, which lets one
  // index serve both.
  for (std::size_t i = 0; i < lines.size(); ++i) {
    PartOf<MPStatCategoryEntry>(RowAt(page, i))->Init(lines[i].name, lines[i].amount, otherLines[i].amount);
  }
}

// Rows are found by position, so they must be requested in ascending order: with three rows
// present, index 3 creates the fourth. An existing row keeps the template it was made from, even
// if the layout has changed since.
GameObject* ScoreCardStatsTabEntry::RowAt(StatsPage page, std::size_t index) {
  GameObject* const rows = pages[std::size_t(page)];
  if (index < rows->Children().size()) return rows->Children()[index];
  const auto row =
      Instantiate(layout == StatsLayout::OnePlayer ? singlePlayerRowTemplate : multiplayerRowTemplate, rows);
  row->FindChild("Stripe")->SetActive(index % 2 == 0);
  return row;
}

void ScoreCardStatsTabEntry::AttachTo(ClickListener& clicks) const {
  for (Toggle* toggle : pageToggles) clicks.Attach(toggle);
}

std::optional<StatsPage> ScoreCardStatsTabEntry::FindChosenPage(const GameObject* clicked) const {
  for (std::size_t page = 0; page < pageToggles.size(); ++page) {
    // A click that leaves its toggle switched off chooses no page.
    if (pageToggles[page]->gameObject == clicked && pageToggles[page]->Value()) return StatsPage(page);
  }
  return std::nullopt;
}

void ScoreCardStatsTabEntry::ShowPage(StatsPage page) {
  for (std::size_t i = 0; i < pages.size(); ++i) pages[i]->SetActive(StatsPage(i) == page);
  // The pages share one scroll view, so a new page starts at the top.
  statsScroll->SetDragAmount(0, 0);
}
