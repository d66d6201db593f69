/*
 * Fills the winner screen for two players. Init picks a row for each side, finds the matching
 * player and fills that side, then sets the headline, prizes, coin room and shootout part. Side 0
 * belongs to the winner, or to the first row in a tie, and the headline marks rely on that. Many
 * widgets get their text regardless and are then shown or hidden by SetActive.
 */
#include "multiplayer/end/MPWinnerPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/draw/Texture.h"
#include "multiplayer/end/WinnerTexts.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateMPWinnerPanel2P, MPWinnerPanel, "MPWinnerPanel2P", FixedSize)

Ref<ClickListener> MPWinnerPanel::CreateClickListener() const { return ListenTo(continueButton); }

bool MPWinnerPanel::Init(const MPEndGameResult& result, const std::vector<std::shared_ptr<Player>>& players) {
  const auto& rows = result.gameEndResult.results;
  const bool isTie = result.GetIsTieGame();
  const auto winners = result.GetWinnersResult(), losers = result.GetLosersResult();
  // A tie takes its sides from the first two rows and may have no losers, while any other result
  // needs a winner and a loser.
  if (rows.size() < 2 || winners.empty() || (!isTie && losers.empty())) return false;
  const MPEndGameResult::Row* sides[] = {isTie ? &rows[0] : winners.front(), isTie ? &rows[1] : losers.front()};
  const auto scores = WinnerTexts::Scores(result);
  for (std::size_t side = 0; side < std::size(sides); ++side) {
    const auto* row = sides[side];
    const auto player =
        std::ranges::find_if(players, [&](const auto& one) { return row && one->userId == row->userId; });
    if (player == players.end()) return false;
    // Scores are in the order of the rows, not of the sides, so the index comes from the row's
    // address. If the winner is the second row, side 0 shows scores[1].
    FillSide(side, **player, scores.at(std::size_t(row - rows.data())));
  }
  ShowWhoHasWon(result);
  ShowPrizes(result);
  ShowCoinRoom();
  // The session is checked first, so the game is read only when there is one.
  const bool isShootout = GameLogic::HasGameSession() && GameLogic::Game().IsShootouts();
  winnerShootoutsEntry->gameObject->SetActive(isShootout);
  if (isShootout) winnerShootoutsEntry->Init(GameLogic::Game());
  return true;
}

// The stroke on the tiebreaker hole doesn't count.
static std::string WithoutTieBreak(const std::string& score, const PlayerGameSession* player) {
  // With the tiebreaker played, a score of 5 is shown as 4. A score that isn't a number, or a
  // player without a session, leaves the text unchanged.
  const auto strokes = player && WinnerTexts::HasPlayedTieBreak(*player) ? FromText<int>(score) : std::nullopt;
  return strokes ? ToText(*strokes - 1) : score;
}

void MPWinnerPanel::FillSide(std::size_t side, const Player& player, const std::string& score) {
  names.at(side)->SetText(player.username);
  tiers.at(side)->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  avg.at(side)->SetText(StringTable::GetFormattedString("gear.levelFull", ToText(player.level)));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), flags.at(side),
                    ImageLoader::SetActive);
  Instantiate(profileImageTemplate, profileImageLocators.at(side))
      ->Init(player.DisplayImageUrl(), player.badgesDescriptors, side == 0);

  // Null without a game session; the score is then shown as it came and the tiebreaker label is
  // hidden.
  const auto game =
      GameLogic::HasGameSession() ? GameLogic::Game().FindPlayerGameSessionByPlayerId(player.userId) : nullptr;
  const std::string tieBreak = game ? WinnerTexts::TieBreak(*game) : "";
  gameScores.at(side)->SetText(WithoutTieBreak(score, game.get()));
  tieBreakerLabel.at(side)->SetText(tieBreak);
  tieBreakerLabel.at(side)->gameObject->SetActive(!tieBreak.empty());
}

void MPWinnerPanel::ShowWhoHasWon(const MPEndGameResult& result) {
  const bool isTie = result.GetIsTieGame();
  for (const auto& headline : winnerLabel) headline->SetText(isTie ? ZuzuStrings::Tie() : ZuzuStrings::Winner());
  winnerMarks.at(0)->SetActive(!isTie);
  // The second mark stays off even without a tie, because the winner is placed on side 0. In a tie
  // both are off and tieParent is shown instead.
  winnerMarks.at(1)->SetActive(false);
  tieParent->SetActive(isTie);
  // A tie has no decision to explain, so the same label tells about the returned stake. It is
  // hidden when there is no text.
  const std::string decision = isTie ? WinnerTexts::ReturnedStake(result) : WinnerTexts::Decision(result);
  decisionLabel->SetText(decision);
  decisionLabel->gameObject->SetActive(!decision.empty());
}

void MPWinnerPanel::ShowPrizes(const MPEndGameResult& result) {
  const std::int64_t coins = WinnerTexts::Coins(result);
  const std::int32_t credits = WinnerTexts::Credits(result);
  // The labels in this method are filled even if their parents are hidden, so these conditions
  // alone decide what the player sees.
  coinPrizeGameObject->SetActive(WinnerTexts::ShowsCoins(result));
  coinPrizeLabel->SetText(Format("+ {0} {1}", {ToText(coins, "N0"), StringTable::GetString("coins")}));
  // Turf war coins are shown in addition to the coin prize, not in place of it.
  turfWarGameObject->SetActive(WinnerTexts::ShowsCoins(result) && WinnerTexts::CountsForTurfWar(result));
  turfWarLabel->SetText("+ " + ToText(coins, "N0"));
  creditsPrizeGameObject->SetActive(result.gameEndResult.purse > 0);
  creditsPrizeLabel->SetText(Format("+ {0} {1}", {credits, StringTable::GetExpandedString("Generic.Credits")}));
}

void MPWinnerPanel::ShowCoinRoom() {
  coinGameRoomLabel->gameObject->SetActive(GameLogic::IsCoinGame());
  // The room is recognised by its entry fee; if several have the same fee, the first one is used.
  const auto* room = GameLogic::IsCoinGame()
                         ? FindFirst(MobileConfigRepository::Vars().softCurrency.poolDetails,
                                     &MobileConfig::PoolDetail::entryFee, GameLogic::Game().coinsEntryFee)
                         : nullptr;
  if (!room) return;
  coinGameRoomLabel->SetText(room->prettyName);
  if (!room->IsSponsorActive()) return;
  // The room's name set above stays visible until the logo has loaded.
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(room->sponsorLogoDarkUrl),
                    [this](const std::string&, Texture* logo) {
                      // Without a logo the name remains as the fallback; otherwise the logo takes
                      // its place.
                      if (!logo) return;
                      coinGameSponsorTexture->SetTexture(logo);
                      coinGameSponsorTexture->gameObject->SetActive(true);
                      coinGameRoomLabel->gameObject->SetActive(false);
                    });
}
