/*
 * Ranks the rows of a result and lays them out as a table of winners and a table of losers. Init
 * stores a score text and a position for each row, and AddRow then picks the player or team
 * template. AddRow finds a row's index from its address relative to firstRow, so these fields must
 * be set first, and each row must lie in the result given to Init.
 */
#include "multiplayer/end/GameModeWinnerPanel.h"

#include <algorithm>
#include <limits>

#include "core/strings/ZuzuStrings.h"
#include "multiplayer/end/WinnerTexts.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateGameModeWinnerPanel, GameModeWinnerPanel, "GameModes/GameModeWinnerPanel", FixedSize)

namespace {
// Positions by score. Equal scores share a position; rows without a score come last.
std::vector<int> Positions(const MPEndGameResult& result) {
  const bool mostWins = GameLogic::IsMatchPlay() || GameLogic::IsAlternateShot() || GameLogic::IsSkins();
  const auto rank = [&](const MPEndGameResult::Row& row) {
    const auto score = result.IsSkinsGame() ? row.skinsWon : FromText<int>(row.score);
    // A lower rank is better, so scores are negated where the highest wins. A missing score gets
    // the largest int and sorts last.
    return !score ? std::numeric_limits<int>::max() : mostWins ? -*score : *score;
  };
  std::vector<int> ranks;
  for (const auto& row : result.gameEndResult.results) ranks.push_back(rank(row));
  std::vector<int> sorted = ranks;
  std::ranges::sort(sorted);
  // Without duplicates, the place in the sorted list is the position, and no number is skipped
  // after a tie. Scores of 70, 68, 70 and none in stroke play give positions 2, 1, 2 and 3.
  sorted.erase(std::ranges::unique(sorted).begin(), sorted.end());
  for (int& one : ranks) one = int(std::ranges::lower_bound(sorted, one) - sorted.begin()) + 1;
  return ranks;
}
}  // namespace

Ref<ClickListener> GameModeWinnerPanel::CreateClickListener() const { return ListenTo(continueButton); }

void GameModeWinnerPanel::Init(const MPEndGameResult& result) {
  if (!GameLogic::HasGameSession()) {
    ErrorTrackingManager::LeaveBreadcrumb("Active Game Session is null");
    return ErrorTrackingManager::LogHandledException(std::logic_error("Silent Null Ref Exception"));
  }
  firstRow = result.gameEndResult.results.data();
  scores = WinnerTexts::Scores(result);
  positions = Positions(result);

  bool hasSpoils = false;
  for (const auto* row : result.GetWinnersResult()) {
    const auto entry = row ? AddRow(*row, winnersTable) : nullptr;
    // Only the first winner with a player entry shows the prizes. The entry is tested first, so an
    // absent winner or a team doesn't use up that turn.
    if (entry && !std::exchange(hasSpoils, true)) entry->InitSpoils(result, *row);
  }
  MPEndGameResult::Rows losers = result.GetLosersResult();
  // The row's address breaks ties, which keeps equal positions in the order of the result although
  // this sort isn't stable.
  std::ranges::sort(losers, {},
                    [this](const auto* row) { return std::pair(positions[std::size_t(row - firstRow)], row); });
  for (const auto* row : losers) AddRow(*row, losersTable);

  winnerLabel->SetText(result.GetIsTieGame() ? StringTable::GetString("Generic.Tied") : ZuzuStrings::Winner());
  PlayTweenHelper::PlayTweenGroup(playTween, 10, true);
}

Ref<GameModeEndGamePlayerEntry> GameModeWinnerPanel::AddRow(const MPEndGameResult::Row& row, GameObject* table) {
  const auto place = std::size_t(&row - firstRow);
  const GameSession& game = GameLogic::Game();
  // A row that matches no player session is tried as a team; if that fails too, nothing is added.
  if (const auto player = game.FindPlayerGameSessionByPlayerId(row.userId)) {
    const auto entry = Instantiate(playerEntry, table);
    entry->gameObject->name = "WinnerEntry_" + ToText(positions[place], "D2");
    entry->Init(positions[place], *player, scores[place]);
    return entry;
  }
  if (const auto team = game.FindTeamSessionByTeamId(row.teamId)) {
    Instantiate(teamEntry, table)->Init(*team, scores[place]);
  }
  return nullptr;
}
