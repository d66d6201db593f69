#include "match/Match.h"

#include <algorithm>

#include "match/Matches.h"

Seat* Match::FindSeat(const Player& player) {
  const auto found = std::ranges::find(seats, &player, &Seat::player);
  return found == seats.end() ? nullptr : &*found;
}

Seat* Match::FindSeat(int actor) {
  const auto found = std::ranges::find_if(seats, [&](const Seat& seat) { return seat.round->actor == actor; });
  return found == seats.end() ? nullptr : &*found;
}

std::shared_ptr<Match> FindMatch(const World& world, const std::string& gameId) {
  const auto found = std::ranges::find(world.matches, gameId, [](const auto& match) { return match->gameId; });
  return found == world.matches.end() ? nullptr : *found;
}

std::shared_ptr<Match> FindMatchOf(const World& world, const Player& player) {
  const auto found = std::ranges::find_if(world.matches, [&](const auto& match) {
    const Seat* seat = match->FindSeat(player);
    return match->phase != MatchPhase::Over && seat && !seat->isOut;
  });
  return found == world.matches.end() ? nullptr : *found;
}

void AdvanceMatches(World&, Courses&) {}  // nothing takes time yet
void LeaveMatch(GameCall&, Player&) {}    // Party.cpp still sees to it
void HaltMatch(Match& match) { match.phase = MatchPhase::Halted; }
void TakeUpMatch(Match& match) { match.phase = MatchPhase::Loading; }
void DescribeMatch(GameCall&, const Match&, pugi::xml_node) { throw GameError{kNotFound, "not built yet"}; }
