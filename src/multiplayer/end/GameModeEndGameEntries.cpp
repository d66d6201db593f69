/*
 * Fills the widgets of the final standings: a player with the score, the prizes beneath a winner,
 * and a team with its players. Init sets the labels of an entry, while InitSpoils is a separate
 * step that adds one more instance of the spoils template for each prize that applies. Amounts and
 * texts come from WinnerTexts, the result and the active game session.
 */
#include "multiplayer/end/GameModeEndGameEntries.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "multiplayer/end/MPWinnerShootoutsEntry.h"
#include "multiplayer/end/WinnerTexts.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

void GameModeEndGamePlayerEntry::Init(int position, const PlayerGameSession& session, const std::string& score) {
  const Player& player = *session.player;
  playerPosition->SetText(ToText(position));
  playerName->SetText(player.username);
  playerLevel->SetText(StringTable::GetFormattedString("gear.levelFull", ToText(player.level)));
  playerTier->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  playerScore->SetText(score);
  const std::string tieBreak = WinnerTexts::TieBreak(session);
  tiebreaker->SetText(tieBreak);
  tiebreaker->gameObject->SetActive(!tieBreak.empty());
  Instantiate(playerProfileTemplate, playerProfileLocator)
      ->Init(player.DisplayImageUrl(), player.badgesDescriptors, false);
}

void GameModeEndGamePlayerEntry::InitSpoils(const MPEndGameResult& result, const MPEndGameResult::Row& row) {
  const GameSession& game = GameLogic::Game();
  if (game.IsShootouts()) {
    Instantiate<MPWinnerShootoutsEntry>("Shootouts/WinnerShootout", spoilsTable)->Init(game);
  }
  if (WinnerTexts::ShowsCoins(result)) {
    const std::int64_t coins = WinnerTexts::Coins(result);
    if (WinnerTexts::CountsForTurfWar(result)) {
      AddSpoils()->InitWithInAppTextureResource(coins, StringTable::GetString("coins"), "Textures/turfwar_logo");
    } else {
      AddSpoils()->InitCoins(coins);
    }
  }
  if (result.gameEndResult.purse > 0) AddSpoils()->InitCredits(WinnerTexts::Credits(result));
  const std::string returned = WinnerTexts::ReturnedStake(result);
  if (!returned.empty()) AddSpoils()->InitCredits(returned);
  if (!result.IsSkinsGame() || game.skinValuePerHole < 1) return;
  const auto& rows = result.gameEndResult.results;
  // A skin is worth the value per hole times the number of rows: 100 per hole with 4 rows makes
  // 400. The cast comes first so that the product is computed in 64 bits.
  const std::int64_t skinValue = std::int64_t(game.skinValuePerHole) * std::ssize(rows);  // paid by every player
  if (row.skinsWon.value_or(0) > 0) AddSpoils()->InitCredits(*row.skinsWon * skinValue);
  // Unclaimed skins are shared by the players who have stayed.
  std::int64_t left = std::ssize(game.holeSessions), staying = 0;
  for (const auto& one : rows) {
    // A row with an invalid score gets no share, and its skins are not subtracted, so they go back
    // to those who stayed.
    if (one.score == MPEndGameResult::Row::INVALID_SCORE) continue;
    left -= one.skinsWon.value_or(0);
    ++staying;
  }
  // Stops when nothing is left to share, and keeps the division below from dividing by zero.
  if (left < 1 || staying < 1) return;
  // With 18 holes, a skin value of 400 and three staying players who won 5, 4 and 3 skins, 6 are
  // left and each player gets 6 * 400 / 3 = 800. Multiplying before dividing means that only the
  // final amount is rounded down.
  AddSpoils()->InitCredits(
      StringTable::GetFormattedString("Skins.Unclaimed", ToText(left * skinValue / staying, "N0")));
}

void GameModeEndGameTeamPlayerEntry::Init(const Player& player) {
  nameLabel->SetText(player.username);
  levelLabel->SetText(StringTable::GetFormattedString("gear.levelFull", ToText(player.level)));
  tierLabel->SetText(StringTable::GetString("Tier." + NameOf(player.tier)));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), flagTexture,
                    ImageLoader::SetActive);
}

void GameModeEndGameTeamEntry::Init(const TeamGameSession& team, const std::string& score) {
  nameLabel->SetText(GameModeTeamLogic::TeamIdString(team.teamId));
  scoreLabel->SetText(score);
  // Only the gold team plays the tween; another team keeps the colour the label starts with.
  if (team.teamId == TeamGameSession::GOLD_ID) colorTween->PlayForward();
  const Ref<GameModeEndGameTeamPlayerEntry> entries[] = {player1Entry, player2Entry};
  for (std::size_t place = 0; place < std::size(entries); ++place) {
    // A place beyond the end of the team's list, or a user id that isn't found, gives null. That
    // entry is then hidden, so a team with one known player shows one line.
    const auto player = place < team.teammateUserIds.size()
                            ? GameLogic::TryGetMultiplayerByUserId(team.teammateUserIds[place])
                            : nullptr;
    entries[place]->gameObject->SetActive(bool(player));
    if (player) entries[place]->Init(*player);
  }
}
