#include "play/Round.h"

#include <algorithm>
#include <sstream>

#include "game/GameServer.h"
#include "match/Matches.h"
#include "world/ClubCourses.h"

namespace localserver {

int HoleCard::Putts() const { return static_cast<int>(std::ranges::count_if(shots, &Shot::IsPutt)); }

int HoleCard::Penalties() const {
  int sum = 0;
  for (const Shot& shot : shots) sum += shot.penalty;
  return sum;
}

bool HoleCard::HitFairway() const { return !shots.empty() && shots[0].to == Surface::Fairway && !shots[0].isOut; }

const Shot* HoleCard::FindShotOntoGreen() const {
  const auto found = std::ranges::find(shots, Surface::Green, &Shot::to);
  return found == shots.end() ? nullptr : &*found;
}

bool HoleCard::HitGreenInRegulation() const {
  int taken = 0;
  for (const Shot& shot : shots) {
    if (shot.to == Surface::Green) return taken + 1 <= par - 2;
    taken += 1 + shot.penalty;
  }
  return false;
}

int Round::TotalStrokes() const {
  int sum = 0;
  for (const auto& card : cards) sum += card.strokes;
  return sum;
}

bool Round::IsUntouched() const { return cards.front().shots.empty() && !cards.front().strokes; }

const Hole& HoleOf(GameCall& call, const Round& round) {
  const HoleCard& card = round.cards[round.current];
  const auto hole = call.courses.FindHole(round.CourseOf(card), card.number);
  if (!hole) throw GameError{kNoSavedGame, "the course is gone"};
  return *hole;
}

std::string CourseNameOf(GameCall& call, const Round& round) {
  const auto plan = call.courses.FindPlan(round.courseId);
  return plan ? plan.attribute("courseName").value() : FindClubCourse(call.world, round.courseId).child_value("Name");
}

Round& RoundOf(GameCall& call) {
  const std::string id = call.Parameter("GameId");
  const auto& training = call.player->training;
  const auto& round = training && training->gameId == id ? training : call.player->round;
  if (!round || (!id.empty() && round->gameId != id)) {
    throw GameError{kNoSavedGame, "no such game"};
  }
  return *round;
}

void ReplaceRound(Player& player, std::shared_ptr<Round> next) {
  const auto& left = player.round;
  if (left && left->IsOpen() && !left->IsUntouched() && left->mode != kPracticeMode) player.laidAside.push_back(left);
  player.round = std::move(next);
}

void RestoreRound(const World& world, Player& player) {
  const bool isFree = !player.round || player.round->IsComplete() || player.round->actor;
  if (player.laidAside.empty() || !isFree || FindMatchOf(world, player)) return;
  player.round = player.laidAside.back();
  player.laidAside.pop_back();
}

bool HasOpenRound(const Player& player, const std::string& tournamentId) {
  const auto isIt = [&](const std::shared_ptr<Round>& round) {
    return round && round->tournamentId == tournamentId && round->IsOpen();
  };
  return isIt(player.round) || std::ranges::any_of(player.laidAside, isIt);
}

void PlaceOnTee(GameCall& call, Round& round) {
  const Hole& hole = HoleOf(call, round);
  const auto tee = std::ranges::find(hole.tees, round.teeId, &Tee::id);
  const Tee& from = tee == hole.tees.end() ? hole.tees.front() : *tee;
  round.lie = {hole.PlaceOf(from), from.isOnGreen ? Surface::Green : Surface::Tee};
  round.lieBefore.reset();
}

void PaintAhead(GameCall& call, const Round& round) {
  if (round.IsComplete()) return;
  const HoleCard& card = round.cards[round.current];
  if (card.shots.empty() && round.type != kPracticePutting && round.lie.surface == Surface::Tee) {
    call.courses.PrefetchHole(round.CourseOf(card), card.number, round.teeId, Gallery::Urgency::Next);
  } else if (!card.isComplete) {
    call.courses.PrefetchShot(round.CourseOf(card), card.number, card.pinId, round.lie.ball);
  }
  // Rendering of the next hole starts once the ball is on the green, or at once if holes take a single shot.
  if (round.current + 1 < round.cards.size() && (round.IsChallenge() || round.lie.surface == Surface::Green)) {
    const HoleCard& next = round.cards[round.current + 1];
    call.courses.PrefetchHole(round.CourseOf(next), next.number, round.teeId, Gallery::Urgency::Later);
  }
}

Vec2 PinOf(const Hole& hole, const std::string& id) {
  const auto pin = std::ranges::find(hole.pins, id, &Pin::id);
  return (pin == hole.pins.end() ? hole.pins.front() : *pin).position;
}

std::string ToText(Vec3 vector) {
  std::ostringstream text;
  text.precision(7);
  text << vector.x << ',' << vector.y << ',' << vector.z;
  return text.str();
}

}  // namespace localserver
