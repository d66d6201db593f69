/*
 * Fills the summary panel from the player's stats and the current game, and pages through a short
 * list of scores. Init builds that list and decides which buttons the round allows, then shows the
 * first entry through UpdateDisplay. The leaderboard button starts out visible in any tournament
 * and is settled by LeaderboardStateCheck once the rows arrive. Clicks are only handed out through
 * a listener; the panel's owner acts on them.
 */
#include "play/hud/end/EndOfGameSummaryPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseDef.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/rounds/ClosedRound.h"
#include "ui/ClickListener.h"

// Constructor and destructor are defined here because the header only forward-declares
// TextureWidget.
EndOfGameSummaryPanel::EndOfGameSummaryPanel() = default;
EndOfGameSummaryPanel::~EndOfGameSummaryPanel() = default;

PANEL(CreateEndOfGameSummaryPanel, EndOfGameSummaryPanel, "EndOfGameSummaryPanel", BaseWidth)

void EndOfGameSummaryPanel::Init(const std::vector<PlayerStats>& stats) {
  endOfGameMusic->Play();
  // Only the first entry is used. With an empty list the score labels stay blank and the standing
  // is hidden.
  if (!stats.empty()) playerStats = stats.front();

  const GameSession& game = GameLogic::Game();
  // A limited round lists its potential best first, so that is what the panel opens with. It can't
  // be continued, and neither can an unlimited round that has closed.
  if (game.IsTournament() && game.tournamentRoundType != TournamentRoundType::Unlimited) {
    categories.push_back({"EndOfGameSummaryPanel.PotentialBest", &PlayerStats::potBestScore});
    RepositionAndColorMainMenuButton();
  } else if (game.IsTournament() && ClosedRound::HasClosed()) {
    RepositionAndColorMainMenuButton();
  }
  // These two are added for every game, so the list is never empty when UpdateDisplay divides by
  // its size.
  categories.push_back({"EndOfGameSummaryPanel.BestScore", &PlayerStats::bestScore});
  categories.push_back({"SP_ScoreAvg", &PlayerStats::avgScore});
  leaderboardButton->gameObject->SetActive(game.IsTournament());

  const Player& player = *PlayerLogic::CurrentPlayer();
  playerNameLabel->SetText(player.username);
  challengeNameLabel->SetText(game.courseDef ? game.courseDef->userFriendlyName : "");
  yourScoreLabel->SetText(playerStats ? ToText(playerStats->totalScore) : "");
  yourTierLabel->SetText(playerStats ? LocalizationLogic::TierItemToLocalizedString(playerStats->tierName) : "");
  const bool hasRank = playerStats && playerStats->standing > 0;  // a round that ended too late has no rank
  standingParent->SetActive(hasRank);
  if (hasRank) yourStandingLabel->SetText(ToText(playerStats->standing));
  StatsLogic::LoadFlag(this, player, playerFlagTexture);
  ImageLoader::Load(this, PanelLogic::GetDialogSponsorImageUrls(), courseStreamedTexture);
  UpdateDisplay(0);
}

// If the round can't be played again, the main menu button replaces the continue button.
void EndOfGameSummaryPanel::RepositionAndColorMainMenuButton() {
  continueButton->gameObject->SetActive(false);
  mainMenuButton->gameObject->SetActive(false);
  onlyMainMenuButton->gameObject->SetActive(true);
}

void EndOfGameSummaryPanel::ShowBracketButton() {
  // Only the label changes. The button stays the same, and the command decides what it opens.
  leaderboardLabel->SetText(StringTable::GetExpandedString("viewbracket"));
}

void EndOfGameSummaryPanel::UpdateDisplay(int step) {
  const int count = int(categories.size());
  // Adding the count keeps the sum from going negative, as % would then give a negative index.
  // With 3 categories at index 0, a step of -1 gives (0 - 1 + 3) % 3 = 2, the last one.
  index = (index + step + count) % count;
  const Category& category = categories[std::size_t(index)];
  potentialLabel->SetText(StringTable::GetExpandedString(category.key));
  // Reads as (*playerStats).*(category.score): the category names the member, the stats supply its
  // value.
  potentialScoreLabel->SetText(playerStats ? ToText(*playerStats.*category.score) : "");
}

void EndOfGameSummaryPanel::LeaderboardStateCheck(const std::vector<TournamentLeaderboardData>& rows) {
  const std::string& id = GameLogic::Game().tournamentId;
  // A ready-go tournament has no standings until it is full.
  const auto readyGo = TournamentLogic::FindReadyGoDetails(id);
  // With 3 of 8 players it is still waiting, so the button is hidden even if rows have arrived.
  // Other tournaments have no such details and never wait.
  const bool isWaiting = readyGo && readyGo->currentPlayers != readyGo->maxPlayers;
  leaderboardButton->gameObject->SetActive(!rows.empty() && !id.empty() && !isWaiting);
}

Ref<ClickListener> EndOfGameSummaryPanel::CreateClickListener() const {
  return ListenTo(leaderboardButton, mainMenuButton, onlyMainMenuButton, scoreCardButton, continueButton, upButton,
                  downButton);
}
