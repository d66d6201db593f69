/*
 * Fills the card of two players: names and coins, a row for each hole, the totals, the tees and
 * the room. Both sessions and one score tracker travel together as TwoPlayers, passed by reference
 * from row to row. Each regular row adds its par, distances and scores to the tracker and may read
 * what earlier rows left there, so rows must be built once each and in the order of the holes. The
 * totals row reads the tracker afterwards. A completed tie-break hole gets a row of its own kind,
 * which leaves the tracker alone.
 */
#include "multiplayer/scorecard/MPScorecardEntry.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"
#include "engine/object/Waits.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "ui/look/ColorLogic.h"

void MPScorecardEntry::Init() {
  // Without a game there are no sessions to refer to, and the card stays as it is.
  if (!GameLogic::HasGameSession()) return;
  TwoPlayers players{*GameLogic::LocalMultiplayerSession(), GameLogic::RemoteMultiplayerSessionFor2GameMatch(), {}};
  ShowPlayer(players.local, *localPlayer);
  ShowPlayer(players.remote, *remotePlayer);
  for (GameObject* section : coinSections) section->SetActive(GameLogic::IsCoinGame());

  AddRows(players);
  const auto totals = Instantiate(totalsTemplate, totalScoreLocator);
  totals->gameObject->name = "Totals";
  // Has to follow AddRows, because the par and the yardages shown here are the sums the rows have
  // gathered.
  totals->Init(players);

  ShowTee(players.local, *localPlayer);
  ShowTee(players.remote, *remotePlayer);
  ShowRoom();
  StartRoutine(AdjustScroll());
}

void MPScorecardEntry::AddRows(TwoPlayers& players) {
  // In match play, totals are holes won. Strokes are added up row by row.
  if (GameLogic::IsMatchPlay()) players.tracker.ScoreHoleSession(players.local.totalScore, players.remote.totalScore);
  const auto& holes = GameLogic::Game().holeSessions;
  for (std::size_t index = 0; index < holes.size(); ++index) {
    const HoleSession& hole = *holes[index];
    const int number = int(index) + 1;
    if (!hole.isTieBreakHole) {
      // The last regular hole is the final one or the one before a tie-break. With nine regular
      // holes and a tie-break at index 9, it is index 8, so the result appears in row 9 and not in
      // the tie-break row.
      const bool isLast = index + 1 == holes.size() || holes[index + 1]->isTieBreakHole;
      const auto row = Instantiate(scoreEntryTemplate, scoreEntryTable);
      row->gameObject->name = ToText(number);
      // The result is asked for only once the last regular hole is complete; before that the match
      // is still open.
      row->Init(number, hole, players, hole.isComplete && isLast);
    } else if (hole.isComplete) {
      const auto row = Instantiate(tieBreakerTemplate, scoreEntryTable);
      row->gameObject->name = "TiebreakHole";
      row->Init(players.local.holeSessions.at(index), players.remote.holeSessions.at(index));
      // Remembered for AdjustScroll, which then opens the list at its end, where this row is.
      isTiebreakActive = true;
    }
  }
}

Routine MPScorecardEntry::AdjustScroll() {
  // The rows were only just created, so the panel gets a frame before it is measured.
  co_await NextFrame();
  scrollView->Panel()->Refresh();  // so that the end of the list is known
  const float place = isTiebreakActive ? 1 : 0;
  scrollView->SetDragAmount(place, place);
}

// ---- Players and stakes

// From a million on in words: "1.5 million".
static std::string CoinsText(std::int64_t coins) {
  // The limit itself already goes to words: 999,999 is written in digits and 1,000,000 is not.
  // Only the worded form goes through float, whose rounding is far too small to matter there.
  return coins < 1'000'000 ? ToText(coins, "N0") : StringHelper::GetLiteratedNumber(float(coins), "F1");
}

void MPScorecardEntry::ShowPlayer(const PlayerGameSession& session, PlayerMPScores& block) {
  StatsLogic::LoadFlag(this, *session.player, block.flagTexture);
  block.playerName->SetText(session.player->username);
  const auto& client = ClientSession::Instance();
  // Both are needed: the flag says that the result has come, and the pointer is read right after.
  // Until then the player is shown with 0 coins.
  const bool isDecided = client.gameEndResultObtained && client.multiplayerGameResults;
  block.coinsEarned->SetText(
      CoinsText(isDecided ? client.multiplayerGameResults->GetCoinsWon(session.player->userId) : 0));
}

// Tie-break holes have no tees of their own, so the tee of the last regular hole is shown.
void MPScorecardEntry::ShowTee(const PlayerGameSession& session, PlayerMPScores& block) {
  const GameSession& game = GameLogic::Game();
  // Regular holes come first in the list, so their count is also the number of the last one. With
  // nine of them and one tie-break hole this is 9, and index 8 is read below.
  const int number = int(std::ranges::count(game.holeSessions, false, &HoleSession::isTieBreakHole));
  const auto hole =
      GameLogic::IsTieBreakerShot() ? game.holeSessions.at(std::size_t(number) - 1) : game.ActiveHoleSession();
  const std::string code = CourseLogic::FindTeeCodeIfAny(session.player->userId, number);
  const TeeDef* tee = hole && hole->holeDef ? hole->holeDef->FindTeeDef(code) : nullptr;
  // Without a hole, its definition or a matching tee the name is emptied and the colour is left as
  // it was.
  if (!tee) return block.SetTeeName("");

  block.SetTeeColor(HexColorHelper::HexToRGB(PanelLogic::GetTeeColor(*tee)));
  const std::string name = CourseLogic::HasCustomTees(session.player->userId)
                               ? StringTable::GetString("scoreCardCustomTee")
                               : CourseLogic::TeeColorToName(tee->id);
  const char* unit = OptionsLogic::UsesStandardMeasurement() ? "unit.YDS.longName" : "unit.METER.longName";
  block.SetTeeName(name + " (" + StringTable::GetString(unit) + ")");
}

void MPScorecardEntry::ShowRoom() {
  moneyGameSection->SetActive(GameLogic::IsCoinGame());
  freeGameSection->SetActive(!GameLogic::IsCoinGame());
  if (!GameLogic::IsCoinGame()) return;

  const auto& rooms = MobileConfigRepository::Vars().softCurrency.poolDetails;
  // The room is recognised by its entry fee alone. If no room has this fee the result is the end
  // of the list, so it is compared with that before each use.
  const auto room = std::ranges::find(rooms, GameLogic::Game().coinsEntryFee, &MobileConfig::PoolDetail::entryFee);
  coinGameName->SetText(room == rooms.end() ? "" : room->prettyName);
  if (room != rooms.end() && room->IsSponsorActive()) {
    ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(room->sponsorLogoLightUrl),
                      [this](const std::string&, Texture* logo) {
                        // The name stays visible until the logo has arrived, and only then do the
                        // two change places.
                        coinGameSponsorTexture->SetTexture(logo);
                        coinGameSponsorTexture->gameObject->SetActive(true);
                        coinGameName->gameObject->SetActive(false);
                      });
  }
  const RiskPool* pool = GameLogic::GetCurrentRiskPool();
  // The entry fee is a text here, and "-1" marks the all-in pool, which is shown by name instead
  // of by its winnings. Without a pool the amount stays empty.
  coinGameAmount->SetText(!pool                    ? ""
                          : pool->entryFee == "-1" ? StringTable::GetString("allin")
                                                   : StringHelper::GetCommaDelimitedNumber(pool->winnings));
}

// ---- Hole rows

void MPScoreEntry::Init(int holeNumber, const HoleSession& hole, TwoPlayers& players, bool showResult) {
  stripe->SetActive(holeNumber % 2 == 1);
  holeNumberLabel->SetText(ToText(HUDFigures::HoleNumberOnCard(holeNumber)));
  // Everything is cleared first, because the steps below fill only what applies: match play leaves
  // the score boxes hidden, and an unplayed hole leaves its scores and standing empty.
  for (const auto* box : {&player1Score, &player2Score}) (*box)->gameObject->SetActive(false);
  for (const auto* label : {&par, &player1YardDistance, &player2YardDistance, &player1Standing, &player2Standing,
                            &player1Result, &player2Result}) {
    (*label)->SetText("");
  }
  // A hole without a definition stays blank and adds nothing to the tracker, so the totals leave
  // it out too.
  if (!hole.holeDef) return;

  par->SetText(ToText(hole.holeDef->holeData.par));
  ShowDistances(holeNumber, hole, players);
  ShowScores(holeNumber, hole, players);
  const std::size_t index = std::size_t(holeNumber) - 1;
  // A score of 0 means that the hole has no strokes yet. The result also needs the tracker as
  // ShowScores has just left it, so this step comes last.
  const bool havePlayed =
      players.local.holeSessions.at(index).score != 0 && players.remote.holeSessions.at(index).score != 0;
  if (showResult && havePlayed && !StatsLogic::HasAnyPlayerForfeitted()) ShowResult(players.tracker);
}

void MPScoreEntry::ShowDistances(int holeNumber, const HoleSession& hole, TwoPlayers& players) {
  const auto show = [&](const PlayerGameSession& session, Label& label) {
    const std::string tee = CourseLogic::FindTeeCodeIfAny(session.player->userId, holeNumber);
    // Without a tee the label is empty and the distance counts as 0, so the yardage total grows
    // only by the holes with a known tee.
    const int distance = tee.empty() ? 0 : CourseLogic::GetScorecardDistance(hole, tee, hole.pinId);
    label.SetText(tee.empty() ? "" : ToText(distance));
    return distance;
  };
  const int local = show(players.local, *player1YardDistance), remote = show(players.remote, *player2YardDistance);
  // Adds to the totals at each call, so showing the same row twice would count its par and
  // distances twice.
  players.tracker.UpdateDistanceHoleSession(hole.holeDef->holeData.par, local, remote);
}

// True on the last hole of a coin game that can end before the hole does. The hole's score is then the rest of the
// total.
static bool ShowsRestOfTotal(int holeNumber, const HoleSession& hole, const TwoPlayers& players) {
  const GameSession& game = GameLogic::Game();
  // After a forfeit the total does not stand for a finished last hole, so the rest of it would not
  // be a hole score.
  const bool hasEndedEarly = game.isComplete && (players.local.isForfeited || players.remote.isForfeited);
  const std::size_t index = std::size_t(holeNumber) - 1;
  // The hole must be the very last in the list. Once a tie-break hole follows it, this is false
  // and the row goes back to the players' own hole scores.
  return GameLogic::NextShotPotentialEnabled() && GameLogic::IsCoinGame() && !hasEndedEarly && !hole.isTieBreakHole &&
         index + 1 == game.holeSessions.size() &&
         (game.isComplete || players.local.holeSessions.at(index).isComplete ||
          players.remote.holeSessions.at(index).isComplete);
}

void MPScoreEntry::ShowScores(int holeNumber, const HoleSession& hole, TwoPlayers& players) {
  const std::size_t index = std::size_t(holeNumber) - 1;
  const PlayerHoleSession &local = players.local.holeSessions.at(index),
                          &remote = players.remote.holeSessions.at(index);
  MultiplayerScoreTracker& tracker = players.tracker;
  if (GameLogic::IsMatchPlay()) {
    // Only a completed hole moves the standing, and the score boxes stay hidden in match play.
    if (hole.isComplete) ShowStanding(local, remote, tracker);
    return;
  }

  const auto show = [&](StrokePlayScoreBox& box, int score) {
    box.gameObject->SetActive(true);
    box.Show(ToText(score), SymbolOf(score, hole.holeDef->holeData.par));
  };
  // The tracker still holds the sum of the earlier rows. With 34 strokes there and a total of 38,
  // the box shows 4. The totals are then handed over as they are, so the tracker agrees with the
  // sessions.
  if (ShowsRestOfTotal(holeNumber, hole, players)) {
    show(*player1Score, players.local.totalScore - tracker.localPlayerScore);
    show(*player2Score, players.remote.totalScore - tracker.remotePlayerScore);
    return tracker.ScoreHoleSession(players.local.totalScore, players.remote.totalScore);
  }
  tracker.UpdateLocalScoreHoleSession(local);
  tracker.UpdateRemoteScoreHoleSession(remote);
  // The running sums become the totals after each row, so after the last row they cover the whole
  // game.
  tracker.ScoreHoleSession(tracker.localPlayerScore, tracker.remotePlayerScore);
  // Each player's box depends on that player alone: one who has finished the hole shows a score
  // while the other's box is still hidden.
  if (local.isComplete) show(*player1Score, local.score);
  if (remote.isComplete) show(*player2Score, remote.score);
}

// How the match stands after the hole.
void MPScoreEntry::ShowStanding(const PlayerHoleSession& local, const PlayerHoleSession& remote,
                                MultiplayerScoreTracker& tracker) {
  using HoleScoreLogic::HoleWinner;
  // The local player is passed first, so First means a hole won by the local player. A halved hole
  // changes neither count, and the standing is shown again as it was.
  const HoleWinner winner = HoleScoreLogic::CalcMatchPlayHoleScore(local, remote);
  if (winner == HoleWinner::First) ++tracker.localMatchPlayScoreCume;
  if (winner == HoleWinner::Second) ++tracker.remoteMatchPlayScoreCume;
  const int lead = tracker.CumulativeScoreDifferential();
  // One number serves both sides: a lead of 2 gives player 1 the text for 2 and player 2 the text
  // for -2.
  player1Standing->SetText(HoleScoreLogic::GetMatchPlayScoreString(lead));
  player2Standing->SetText(HoleScoreLogic::GetMatchPlayScoreString(-lead));
}

void MPScoreEntry::ShowResult(const MultiplayerScoreTracker& tracker) {
  const auto tell = [this](const char* local, const char* remote) {
    player1Result->SetText(StringTable::GetExpandedString(local));
    player2Result->SetText(StringTable::GetExpandedString(remote));
  };
  // A tie has to be dealt with first. IsWin alone cannot tell it from a loss, and the reversal for
  // match play would turn it into a win.
  if (tracker.IsTie()) return tell("tie", "tie");
  // The totals of match play are holes won: more are better.
  const bool hasWon = tracker.IsWin() != GameLogic::IsMatchPlay();
  // IsWin takes the lower total as the better one, as strokes need. With 5 holes won against 3 in
  // match play it is false, and the comparison with IsMatchPlay turns that into the win it is.
  if (hasWon) {
    tell("Generic.Win", "Generic.Loss");
  } else {
    tell("Generic.Loss", "Generic.Win");
  }
}

// ---- Totals and tie-break

void MPTotalsEntry::Init(const TwoPlayers& players) {
  const auto& [local, remote, tracker] = players;
  par->SetText(ToText(tracker.totalPar));
  player1YardDistance->SetText(ToText(tracker.localTotalYardage, "N0"));
  player2YardDistance->SetText(ToText(tracker.remoteTotalYardage, "N0"));

  // A player who is disqualified or has forfeited has no score. The opponent wins only once the game is over: a
  // shootout can continue for the total.
  const bool isOver = GameLogic::Game().isComplete;
  const auto markWinner = [&](Label& mark, bool isOtherOut, const char* reason) {
    mark.SetText(isOtherOut && isOver ? StringTable::GetString(reason) : "");
  };
  const bool isMatchPlay = GameLogic::IsMatchPlay(), isByTime = local.isDQ || remote.isDQ;
  // A disqualification of either player takes precedence: forfeits are then ignored, and the
  // reason given is the disqualification. Only without one do the forfeits decide who is out.
  const bool isLocalOut = isByTime ? local.isDQ : local.isForfeited;
  const bool isRemoteOut = isByTime ? remote.isDQ : remote.isForfeited;
  // The mark stands beside the winner, so player 1's depends on the remote player being out, and
  // the other way round.
  markWinner(*player1FFDQ, isRemoteOut, isByTime ? "WinnerByDQ" : "WinnerByFF");
  markWinner(*player2FFDQ, isLocalOut, isByTime ? "WinnerByDQ" : "WinnerByFF");

  // Used for match play only, where totals are holes won: 5 against 3 gives 2 for the local player
  // and -2 for the opponent.
  const int lead = local.totalScore - remote.totalScore;
  const auto scoreOf = [&](int total, int ownLead, bool isOut, bool isOtherOut) {
    // If the opponent forfeits while the game goes on, the remaining player keeps a visible score.
    // Once the game is over the score gives way to the winner's mark.
    if (isOut || (isOtherOut && isOver)) return std::string();
    return isMatchPlay ? HoleScoreLogic::GetMatchPlayScoreString(ownLead) : ToText(total);
  };
  player1Score->SetText(scoreOf(tracker.localPlayerTotalScore, lead, isLocalOut, isRemoteOut));
  player2Score->SetText(scoreOf(tracker.remotePlayerTotalScore, -lead, isRemoteOut, isLocalOut));
}

// Distance and penalty share one unit, hundredths of a foot: 1250 with a penalty of 500 makes
// 1750, or 17.5 feet. The smaller total wins, and comparing whole numbers keeps rounding out of
// the decision.
static int TotalOf(const PlayerHoleSession& result) { return result.distanceToPin + result.penalty; }

void MPTiebreakEntry::Init(const PlayerHoleSession& local, const PlayerHoleSession& remote) {
  const auto inFeet = [](int hundredths) { return ToText(float(hundredths) / 100); };
  const auto show = [&](ClosestShotEntry& entry, const PlayerHoleSession& result) {
    entry.SetFigures(inFeet(result.distanceToPin), "+" + inFeet(result.penalty), inFeet(TotalOf(result)));
    entry.SetLie(result.finalSurfaceId);
  };
  show(*localPlayer, local);
  show(*remotePlayer, remote);

  const auto tell = [](Label& label, int own, int other) {
    label.SetText(StringTable::GetExpandedString(own == other ? "tie" : own < other ? "Generic.Win" : "Generic.Loss"));
    // A tie leaves the label in the colour it already has.
    if (own != other) label.SetColor(own < other ? ColorLogic::Green : ColorLogic::Red);
  };
  // The same two totals are passed in opposite order, so the two labels always agree: one win and
  // one loss, or two ties.
  tell(*localResult, TotalOf(local), TotalOf(remote));
  tell(*remoteResult, TotalOf(remote), TotalOf(local));
}
