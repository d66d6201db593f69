/*
 * Decides what the bots of a match do at each poll. PlayBots first waits until the clients are up
 * to date or their patience is over, then lets a bot answer an open drop request or, failing that,
 * plays for the bot whose turn it is. A stroke takes two calls that share match.aim: the first
 * finds it empty, fills it and shows it to the clients, and a later one finds it set and plays it.
 * The mood of a bot can replace the turn by waiting, leaving or asking to drop the game, or steer
 * where the ball ends.
 */
#include "match/BotTurns.h"

#include <algorithm>

#include "common/Codes.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/BotSwing.h"
#include "match/Bots.h"
#include "match/Drops.h"
#include "match/Gimmes.h"
#include "match/Matches.h"
#include "play/Shots.h"
#include "rooms/Seats.h"
#include "rooms/Tidings.h"

namespace localserver {

namespace {

// Whether all clients have fetched their events. Silent clients are ignored after a while.
bool HaveAllHeard(const Match& match) {
  // In milliseconds, counted from the start of the phase and not from the last event. A match
  // without listeners never waits, because all_of is true for an empty list.
  constexpr std::int64_t kPatience = 10'000;
  const auto listeners = match.Listeners();
  return std::ranges::all_of(listeners, [](const Player* player) { return player->events.empty(); }) ||
         AwakeMilliseconds() - match.phaseBegan > kPatience;
}

std::string PercentEncoded(const std::string& text) {
  std::string encoded;
  for (const char c : text) {
    // The cast is needed because std::isalnum is undefined for negative values, which bytes above
    // 127 can have as plain char. Such characters are encoded byte by byte; a space becomes %20.
    const bool isPlain = std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '.' || c == '-';
    encoded += isPlain ? std::string(1, c) : "%" + ToHex(std::string(1, c));
  }
  return encoded;
}

// The swing travels as XML text inside a single value of the event, so the text is percent-encoded
// to keep its own quotes and brackets out of the surrounding XML.
void ShowAim(const Match& match, const Seat& seat, const Swing& swing) {
  pugi::xml_document document;
  auto params = document.append_child("params");
  Set(params, "playerName", seat.player->username);
  Set(params, "clubId", swing.clubId);
  Set(params, "swingType", swing.kind);
  Set(params, "flagstick", swing.hasFlagstick);
  Set(params, "startXPos", swing.from.x), Set(params, "startYPos", swing.from.y),
      Set(params, "startZPos", swing.from.z);
  Set(params, "aimXPos", swing.aim.x), Set(params, "aimYPos", swing.aim.y), Set(params, "aimZPos", swing.aim.z);
  auto event = MakeEvent(kShotSetup, seat.round->actor);
  Set(event.first_child(), "SPARAMS", PercentEncoded(ElementText(params)));
  for (Player* player : match.Listeners()) Tell(*player, event);
}

// The strokes that this mood needs on the hole; null until the real players have finished it.
std::optional<int> StrokesWanted(const Match& match, const Seat& seat, Mood mood) {
  // If the real players took 4 and 6 strokes, Ties wants 4 and Loses wants 7. Without another real
  // side the start values remain: 99 for Ties, 1 for Loses.
  int best = 99, worst = 0;
  for (const int side : match.Sides()) {
    if (side == seat.side || match.SeatOf(side).player->IsBot()) continue;
    if (!match.CardOf(side).isComplete) return std::nullopt;
    best = std::min(best, match.CardOf(side).strokes);
    worst = std::max(worst, match.CardOf(side).strokes);
  }
  return mood == Mood::Ties ? best : worst + 1;
}

// Keeps the ball beside the cup until the strokes are reached.
void ForceShotForMood(World& world, const Match& match, const Seat& seat) {
  const Mood mood = seat.player->mood;
  if (mood != Mood::Ties && mood != Mood::Loses) return;
  const HoleCard& card = match.CardOf(seat.side);
  const auto wanted = StrokesWanted(match, seat, mood);
  // The stroke about to be played is counted too: with 4 wanted and 3 on the card, 3 + 1 >= 4
  // sends this one into the cup. The same holds if the bot is already beyond the wanted number.
  const bool isTime = wanted && card.strokes + 1 >= *wanted;
  // Goes to the front, so that it comes before shots already ordered in this world. On a tie-break
  // hole the order is 60 feet, whatever the others have scored.
  world.orderedShots.push_front(card.isTieBreak ? Fields{{"feet", "60"}}
                                : isTime        ? Fields{{"end", "cup"}}
                                                : Fields{{"feet", "0.5"}});
}

bool HasGimme(GameCall& call, const Match& match, const Seat& seat) {
  const Round& round = *seat.round;
  const Vec2 pin = PinOf(HoleOf(call, round), round.cards[round.current].pinId);
  // Bots that must reach a certain number of strokes take no gimme, which would end the hole
  // before ForceShotForMood has brought them there.
  const bool playsFreely = seat.player->mood != Mood::Ties && seat.player->mood != Mood::Loses;
  return playsFreely && round.lie.surface == Surface::Green &&
         Length(OnMap(round.lie.ball) - pin) <= GimmeFeet(call.world, match, *seat.player);
}

void LeaveRoom(GameCall& call, const Match& match, Player& bot) {
  // Walks a copy of the list, so that the loop stays valid if leaving changes world.rooms. A bot
  // that sits in no room of this game leaves the match directly instead.
  for (const auto& room : std::vector(call.world.rooms)) {
    if (room->gameId != match.gameId) continue;
    const auto actor = std::ranges::find(room->actors, &bot, &Actor::player);
    if (actor == room->actors.end()) continue;
    Leave(call, *room, actor->number);
    return;
  }
  LeaveMatch(call, bot);
}

// The bot that answers a request to drop the game; null if a real player can.
Seat* FindResponder(Match& match) {
  const auto asker = std::ranges::find(match.seats, match.dropAsker, [](const Seat& s) { return s.player->userId; });
  if (match.dropId.empty() || asker == match.seats.end()) return nullptr;
  Seat* responder = nullptr;
  for (Seat& seat : match.seats) {
    // Partners of the asker and players who are out have no say. One real opponent is enough to
    // return null; among several bots the last seat answers.
    if (seat.side == asker->side || seat.isOut) continue;
    if (!seat.player->IsBot()) return nullptr;
    responder = &seat;
  }
  return responder;
}

void TakeTurn(GameCall& call, Match& match, Seat& seat) {
  Player& bot = *seat.player;
  // Counts the strokes of the whole round, so a bot that is to leave plays at least one stroke
  // before it goes.
  const bool hasBegun = seat.round->TotalStrokes() > 0;
  if (bot.mood == Mood::Stalls) return;
  if (bot.mood == Mood::Leaves && hasBegun) return LeaveRoom(call, match, bot);
  pugi::xml_document document;
  auto response = document.append_child("response");
  if (bot.mood == Mood::AsksToDrop && match.IsMatchPlay()) {
    // Reset before asking, so that the bot asks once and plays normally from its next turn. In
    // games that aren't won by holes, this mood changes nothing.
    bot.mood = Mood::Usual;
    return AskToDrop(call, response);
  }
  if (HasGimme(call, match, seat)) return TakeGimme(call, response);
  if (!match.aim) {
    match.aim = ChooseSwing(call, *seat.round, SkillOf(bot));
    return ShowAim(match, seat, *match.aim);
  }
  ForceShotForMood(call.world, match, seat);
  // A copy, so that the swing stays intact even if match.aim is changed while the stroke is
  // played.
  const Swing swing = *match.aim;
  PlayStroke(call, *seat.round, swing, response);
}

}  // namespace

void PlayBots(World& world, Courses& courses, Match& match) {
  static const Fields kNothing;
  if (!HaveAllHeard(match)) return;
  for (const Seat& seat : match.seats) {
    if (seat.player->IsBot()) seat.player->events.clear();  // no client would fetch them
  }
  Seat* responder = FindResponder(match);
  // While the next shot is still loading, or after the end, nobody is on turn. A drop request is
  // answered regardless of the phase, and before any stroke.
  Seat* next = match.phase == MatchPhase::Shot ? match.FindSeat(match.next) : nullptr;
  Seat* seat = responder ? responder : next;
  if (!seat || !seat->player->IsBot()) return;
  GameCall call{.world = world, .courses = courses, .player = seat->player, .parameters = kNothing};
  if (!responder) return TakeTurn(call, match, *seat);
  RespondToDrop(call, match, *seat->player, seat->player->mood != Mood::RefusesToDrop);
}

}  // namespace localserver
