/*
 * Fills the end-of-tournament window from one result and plays its two stages. Init writes the
 * texts and images and starts the introduction; when that tween finishes, or a caller asks
 * earlier, ShowResults swaps the pages and plays the entries. ShowResults relies on hasWon, which
 * Init sets, so Init has to come first.
 */
#include "tournaments/TournamentResultsPanel.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"

PANEL(CreateTournamentResultsPanel, TournamentResultsPanel, "TournamentResultsPanel", BaseWidth)

void TournamentResultsPanel::Init(const PlayerTournamentResult& result) {
  tournamentHasEndedLabel->SetText(result.tournamentName);
  tournamentNameLabel->SetText(result.tournamentName);
  for (const auto& texture : tournamentTextures) {
    if (!result.tournamentImage.empty()) ImageLoader::Load(this, result.tournamentImage, texture);
  }
  hasWon = result.winnerId == result.playerId;
  // If the player is the winner, this line takes playerImage in place of winnerImage.
  winnerEntry->Show({result.winnerName, hasWon ? result.playerImage : result.winnerImage, result.winnerScore,
                     result.winnerPayout, result.winnerPosition});
  playerEntry->Show(
      {result.playerName, result.playerImage, result.playerScore, result.playerPayout, result.playerPosition});

  // Active only for a payout that is neither empty nor "0".
  inboxParent->SetActive(!result.playerPayout.empty() && result.playerPayout != "0");

  mainPageParent->SetActive(true);
  showResultsParent->SetActive(false);
  introTween->group = 71;
  // Registered before Play, so that the end of the tween can't be missed.
  introTween->OnceFinished(this, [this] { ShowResults(); });
  introTween->Play();
}

// The winner's line comes in first, the player's follows.
void TournamentResultsPanel::ShowResults() {
  mainPageParent->SetActive(false);
  showResultsParent->SetActive(true);
  // A player who has won is already on the winner's line, and a second line would repeat the same
  // result.
  playerEntry->gameObject->SetActive(!hasWon);
  entriesTween->group = 72;
  entriesTween->resetOnPlay = true;
  entriesTween->Play();
}

void TournamentResultsPanel::Entry::Show(const Line& line) {
  nameLabel->SetText(line.name);
  standingLabel->SetText(ToText(line.position));
  scoreLabel->SetText(line.score);
  // A payout that parses as a whole number, such as "2500", gets the N0 format; other text is
  // shown unchanged.
  const auto amount = FromText<std::int64_t>(line.payout);
  prizeLabel->SetText(amount ? ToText(*amount, "N0") : line.payout);
  coinParent->SetActive(line.payout != "0");
  if (!line.image.empty()) ImageLoader::Load(this, line.image, texture);
}
