#include "tournaments/TournamentResultsPanel.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"

PANEL(CreateTournamentResultsPanel, TournamentResultsPanel, "TournamentResultsPanel", BaseWidth)

void TournamentResultsPanel::Init(const PlayerTournamentResult& result) {
  tournamentNameLabel->SetText(result.tournamentName);
  ImageLoader::Load(this, result.tournamentImage, tournamentTexture);
  const bool hasWon = result.winnerId == result.playerId;
  winnerEntry->Show({result.winnerName, hasWon ? result.playerImage : result.winnerImage, result.winnerScore,
                     result.winnerPayout, result.winnerPosition});
  playerEntry->Show(
      {result.playerName, result.playerImage, result.playerScore, result.playerPayout, result.playerPosition});
  playerEntry->gameObject->SetActive(!hasWon);
}

void TournamentResultsPanel::Entry::Show(const Line& line) {
  nameLabel->SetText(line.name);
  standingLabel->SetText(ToText(line.position));
  scoreLabel->SetText(line.score);
  const auto amount = FromText<std::int64_t>(line.payout);
  prizeLabel->SetText(amount ? ToText(*amount, "N0") : line.payout);
  coinParent->SetActive(line.payout != "0");
  ImageLoader::Load(this, line.image, texture);
}
