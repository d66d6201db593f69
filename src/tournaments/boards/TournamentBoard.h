#pragma once
#include "tournaments/boards/BoardContent.h"

class RankingList;

// What the boards of tournaments look like: who leads, above a list of the others.
class TournamentBoard final : public TemplateParts {
 public:
  TournamentBoard();

  void Show(const BoardContent& content);
  void ScrollToOwn();

  // A press on a row is a click on the board, which then tells whose row it was: an id, for the profile.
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

// Where a row has room for the flag of the player's country.
void ShowFlag(RankingRow& row, const Standing& standing);
