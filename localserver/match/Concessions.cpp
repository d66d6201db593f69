/*
 * Lets players give up a hole, grant an opponent's putt, or agree to drop the game. The requests
 * pass through MatchPlayOf, which throws unless a running game won by holes is found. A conceded
 * hole or putt first completes the cards, then ends the turn and is announced. Dropping takes two
 * steps linked by match.dropId: AskToDrop sets it, and RespondToDrop clears it and ends the match
 * if the answer is yes. AnswerDrop checks a client's answer before it gets there.
 */
#include <algorithm>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Drops.h"
#include "match/Matches.h"
#include "match/Turns.h"
#include "play/Feats.h"
#include "rooms/Tidings.h"

namespace localserver {

// Concessions between the players of a match: a hole, a putt, or the whole game.

namespace {

// For each seat over the whole match, not for each hole.
constexpr int kMostConcessions = 3;

// Concessions and drops exist only in games that are won by holes.
Match& MatchPlayOf(GameCall& call) {
  const Round& round = RoundOf(call);
  const auto match = FindMatchOf(call.world, *call.player);
  // The player's match must also be the one their current round belongs to. Halted and finished
  // matches count as not running.
  if (!match || match->gameId != round.gameId || !match->IsRunning()) {
    throw GameError{round.actor ? kTooLate : kNotFound, "no game with others is played"};
  }
  if (!match->IsMatchPlay()) throw GameError{kNotFound, "this type of game doesn't know that"};
  return *match;
}

void AnnounceConcession(GameCall& call, Match& match, const Seat& active, const Player& receiver, int code) {
  pugi::xml_document document;
  auto update = document.append_child("e");
  Set(update, "ConcederUserId", call.player->userId);
  Set(update, "ConcedeReceiverUserId", receiver.userId);
  // The turn ends before the announcement, so that whatever EndTurn adds to the update is sent
  // along with it.
  EndTurn(call, match, active, update);
  Announce(call, match, code, match.FindSeat(*call.player)->round->actor, update);
}

}  // namespace

void ConcedeHole(GameCall& call, pugi::xml_node) {
  Match& match = MatchPlayOf(call);
  Seat& seat = *SeatOnTurn(call);
  const Player& receiver = call.OtherPlayer("ConcedeReceiverUserId");
  // The fourth attempt throws before any card is touched.
  if (++seat.concessions > kMostConcessions) throw GameError{kTooManyConcessions, "enough holes were conceded"};
  for (Seat& one : match.seats) {
    HoleCard& card = one.round->Card();
    // Must be read before isComplete is set. Cards that were already complete keep their full
    // value; the others are marked, and NoteRound later leaves them out of the career.
    card.isCutShort = !card.isComplete;
    card.isComplete = true;
    if (one.side == seat.side) card.isGivenUp = true;
  }
  AnnounceConcession(call, match, seat, receiver, kHoleConceded);
}

// The putt counts as made.
void ConcedePutt(GameCall& call, pugi::xml_node) {
  Match& match = MatchPlayOf(call);
  // Refuses a concession that arrives late and was meant for an earlier hole.
  RequireCurrentHole(call.Parameter("HoleNumber"), RoundOf(call));
  const Player& receiver = call.OtherPlayer("ConcedeReceiverUserId");
  Seat* active = match.FindSeat(match.next);
  const bool isOpponents = active && active->side != match.FindSeat(*call.player)->side;
  // Until all clients have loaded the next putt, a concession is for the previous one.
  if (match.phase != MatchPhase::Shot || !isOpponents || active->player != &receiver ||
      active->round->lie.surface != Surface::Green) {
    throw GameError{kTooLate, "that putt can't be conceded"};
  }
  HoleCard& card = active->round->Card();
  // The count and the list of shots grow together: a card with 3 strokes ends with 4, the last one
  // holed from the green.
  ++card.strokes;
  card.shots.push_back({.from = Surface::Green, .to = Surface::Green, .isHoled = true});
  card.isComplete = true;
  for (const Seat& seat : match.seats) {
    if (seat.side != active->side) continue;
    // Copied before the feats are counted, so that a partner's feats are judged by the completed
    // card.
    seat.round->cards = active->round->cards;  // partners play one ball
    if (!seat.player->IsBot()) CountFeats(call.world, *seat.player, *seat.round);
  }
  AnnounceConcession(call, match, *active, receiver, kPuttConceded);
}

void AskToDrop(GameCall& call, pugi::xml_node) {
  Match& match = MatchPlayOf(call);
  const Seat& asker = *match.FindSeat(*call.player);
  const auto isResponder = [&](const Seat& seat) { return seat.side != asker.side && !seat.isOut; };
  auto responder =
      std::ranges::find_if(match.seats, [&](const Seat& seat) { return isResponder(seat) && !seat.player->IsBot(); });
  // A bot is named only if no real opponent is left, which matches FindResponder: bots stay silent
  // as long as a real player can answer.
  if (responder == match.seats.end()) responder = std::ranges::find_if(match.seats, isResponder);
  // A new request replaces an open one, and answers that carry the old id are then refused.
  match.dropId = RandomId();
  match.dropAsker = call.player->userId;
  auto event = MakeEvent(kDropRequest, asker.round->actor);
  Set(event.first_child(), "UserId", call.player->userId);
  Set(event.first_child(), "DropId", match.dropId);
  Set(event.first_child(), "ResponderUserId", responder->player->userId);
  for (Player* player : match.Listeners()) {
    if (player != call.player) Tell(*player, event);
  }
}

void RespondToDrop(GameCall& call, Match& match, const Player& responder, bool isAccepted) {
  // Cleared first, so that a second answer finds no open request. Listeners hear the answer before
  // EndMatch sends them the end of the game.
  match.dropId.clear();
  auto event = MakeEvent(kDropResponse, match.FindSeat(responder)->round->actor);
  Set(event.first_child(), "GameId", match.gameId);
  Set(event.first_child(), "IsAccepted", isAccepted);
  for (Player* player : match.Listeners()) {
    if (player != &responder) Tell(*player, event);
  }
  if (isAccepted) EndMatch(call, match, EndReason::Drop);
}

void AnswerDrop(GameCall& call, pugi::xml_node) {
  Match& match = MatchPlayOf(call);
  // The empty id is tested separately, because an empty parameter would otherwise equal a closed
  // request. Askers can't answer themselves.
  if (match.dropId.empty() || match.dropId != call.Parameter("DropId") || match.dropAsker == call.player->userId) {
    throw GameError{kTooLate, "nobody asks to drop the game"};
  }
  RespondToDrop(call, match, *call.player, call.Parameter("isAccepted") == "1");
}

}  // namespace localserver
