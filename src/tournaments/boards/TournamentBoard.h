#pragma once
#include "tournaments/boards/BoardContent.h"

class RankingList;

// The layout of all tournament boards: the leaders above a list of the other players.
class TournamentBoard final : public TemplateParts {
 public:
  TournamentBoard();

  void Show(const BoardContent& content);
  void ScrollToOwn();

  // The user id of the row that was pressed last. Pressing a row counts as a click on the board.
  const std::string& SelectedPlayer() const { return selectedPlayer; }

 private:
  void Created() override;
  void AddLeader(const Standing& standing);
  void Select(const Standing& standing);

  PartList<Label> headerRoundsLabels{this, "headerRoundsLabels"};
  Part<Label> totalHeaderLabel{this, "totalHeaderLabel"};
  Part<GameObject> leaderLocator{this, "leaderLocator"};
  Part<RankingRow> leaderPrefab{this, "leaderPrefab"};
  Part<RankingList> ranking{this, "ranking"};
  Part<GameObject> noPlayers{this, "noPlayers"};

  std::string selectedPlayer;
};

// Shows the flag of the player's country, if the row has room for it.
void ShowFlag(RankingRow& row, const Standing& standing);
