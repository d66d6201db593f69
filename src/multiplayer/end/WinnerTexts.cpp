/*
 * Turns the result of a multiplayer game into the texts and amounts of the winner screens. Scores
 * compares the two rows of a game played by holes, and otherwise makes a text for each row by
 * itself; both ways look up in the game session who has forfeited or was disqualified. The other
 * functions combine the result with the rules of the current game to tell what decided it and
 * which coins, credits or stake to show. Nothing is stored here, so the current game must still be
 * the one that the result belongs to.
 */
#include "multiplayer/end/WinnerTexts.h"

#include "core/strings/StringTable.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "multiplayer/game/TeamGameSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
using Row = MPEndGameResult::Row;

struct Exit {
  bool isForfeited = false, isDQ = false;
};

// How the player or team of a row has left the game, if at all.
Exit ExitOf(const Row& row) {
  // Without a game session nobody counts as having left.
  if (!GameLogic::HasGameSession()) return {};
  const GameSession& game = GameLogic::Game();
  // The team goes first: if one is found, its flags count and those of the single player aren't
  // read.
  if (const auto team = game.FindTeamSessionByTeamId(row.teamId)) return {team->isForfeited, team->isDQ};
  const auto player = game.FindPlayerGameSessionByPlayerId(row.userId);
  return player ? Exit{player->isForfeited, player->isDQ} : Exit();
}

bool IsPlayedByHoles() { return GameLogic::IsMatchPlay() || GameLogic::IsAlternateShot(); }

// If one side has left the game, the other side's text gives the reason.
std::vector<std::string> MatchScores(const Row& first, const Row& second) {
  const Exit exits[] = {ExitOf(first), ExitOf(second)};
  // The texts are crosswise: if only the second side has left, the first gets the text and the
  // second an empty one. If both have left for the same reason, both get it.
  const auto unless = [&](bool Exit::* why, const char* key) {
    return std::vector{exits[1].*why ? StringTable::GetString(key) : "",
                       exits[0].*why ? StringTable::GetString(key) : ""};
  };
  // Disqualification goes before forfeit: if one side is disqualified and the other has forfeited,
  // only the disqualification is told.
  if (exits[0].isDQ || exits[1].isDQ) return unless(&Exit::isDQ, "WinnerByDQ");
  if (exits[0].isForfeited || exits[1].isForfeited) return unless(&Exit::isForfeited, "WinnerByFF");
  // Each side's text is made from its own lead: scores of 5 and 3 give the texts for 2 and -2. If
  // either score isn't a number, both texts stay empty.
  const auto won = FromText<int>(first.score), lost = FromText<int>(second.score);
  if (!won || !lost) return {"", ""};
  return {HoleScoreLogic::GetMatchPlayScoreString(*won - *lost), HoleScoreLogic::GetMatchPlayScoreString(*lost - *won)};
}

std::string ScoreOf(const Row& row, bool isSkins) {
  if (isSkins) {
    const int skins = row.skinsWon.value_or(0);
    return skins == 1 ? StringTable::GetString("Skins.CountSingle")
                      : StringTable::GetFormattedString("Skins.CountPlural", std::to_string(skins));
  }
  // A row without a valid score shows the reason instead: disqualified if the session says so,
  // otherwise forfeited, even if no session is found for the row.
  if (row.score != Row::INVALID_SCORE) return row.score;
  return StringTable::GetString(ExitOf(row).isDQ ? "TournamentStatusMessageDisqualified"
                                                 : "TournamentStatusMessageForfeited");
}
}  // namespace

namespace WinnerTexts {
std::vector<std::string> Scores(const MPEndGameResult& result) {
  const auto& rows = result.gameEndResult.results;
  // The comparison needs exactly two rows; with any other number, each row gets a text by itself.
  if (IsPlayedByHoles() && rows.size() == 2) return MatchScores(rows[0], rows[1]);
  std::vector<std::string> scores;
  for (const Row& row : rows) scores.push_back(ScoreOf(row, result.IsSkinsGame()));
  return scores;
}

bool HasPlayedTieBreak(const PlayerGameSession& player) {
  return GameLogic::IsTiebreakerHole() && !player.holeSessions.empty() && !player.holeSessions.back().IsUnplayed();
}

std::string TieBreak(const PlayerGameSession& player) {
  if (!HasPlayedTieBreak(player) || player.isDQ || player.isForfeited) return "";
  const PlayerHoleSession& last = player.holeSessions.back();
  // The penalty is added before the division: a distance of 250 and a penalty of 100 give 3.5.
  return StringTable::GetFormattedString("MPWinner.TieBreak",
                                         ToText((last.distanceToPin + last.penalty) / 100.0, "F2"));
}

std::string Decision(const MPEndGameResult& result) {
  if (!GameLogic::IsCoinGame() || result.GetIsTieGame()) return "";
  const auto losers = result.GetLosersResult();
  const GameSession& game = GameLogic::Game();
  // Checked before the loser's state, so an unfinished shootout is explained as such even if the
  // loser has left.
  if (game.IsShootouts() && game.inGameShootoutsNavSession->model.IsLeftUnfinished(game)) {
    const bool goesOn = game.inGameShootoutsNavSession->model.GetHolesToPlay(game) > 0;
    return StringTable::GetString(goesOn ? "MPWinner.ShootoutUnfinished" : "MPWinner.ShootoutOver");
  }
  const auto loser = losers.empty() ? nullptr : game.FindPlayerGameSessionByPlayerId(losers.front()->userId);
  if (!loser || loser->isForfeited || loser->isDQ) return "";
  if (GameLogic::IsTiebreakerHole()) return StringTable::GetString("MPWinner.NearerBall");
  if (game.CurrentHoleOf(*loser).isComplete) return "";
  return StringTable::GetFormattedString("MPWinner.OpenHole", loser->player->username);
}

bool ShowsCoins(const MPEndGameResult& result) {
  // A tie in a turf war game shows coins even if coinsWon is 0.
  return result.headToHeadResult.coinsWon > 0 || (GameLogic::IsInTurfWarGame() && result.GetIsTieGame());
}
std::int64_t Coins(const MPEndGameResult& result) {
  // An odd stake loses its half coin: 25 per player gives 12.
  return result.GetIsTieGame() ? result.headToHeadResult.stakePerPlayer / 2 : result.headToHeadResult.coinsWon;
}
std::int32_t Credits(const MPEndGameResult& result) { return result.gameEndResult.purse / 2; }
std::string ReturnedStake(const MPEndGameResult& result) {
  const auto& end = result.gameEndResult;
  if (end.stake <= 0 || end.purse > 0 || !result.GetIsTieGame()) return "";
  return StringTable::GetFormattedString("MPWinner.ReturnedStake", ToText(end.stake, "N0"));
}

bool CountsForTurfWar(const MPEndGameResult& result) {
  const auto own = GameLogic::IsInTurfWarGame() ? GameLogic::LocalMultiplayerSession() : nullptr;
  // Outside a turf war game own is null, which ends the check before anything else is read.
  return own && own->usedCountryClubPass && GameLogic::Game().coinsEntryFee != "-1" && !result.GetIsTieGame() &&
         own->player->username == result.gameEndResult.winnerUsername;
}
}  // namespace WinnerTexts
