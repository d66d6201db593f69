/*
 * Answers questions about the seats of a match by searching them in order. The pointers and
 * references returned lead into the vector of seats, so they hold only as long as it isn't
 * resized.
 */
#include "match/Match.h"

#include <algorithm>

namespace localserver {

const Seat* Match::FindSeat(const Player& player) const {
  const auto found = std::ranges::find(seats, &player, &Seat::player);
  return found == seats.end() ? nullptr : &*found;
}

const Seat* Match::FindSeat(int actor) const {
  const auto found = std::ranges::find_if(seats, [&](const Seat& seat) { return seat.round->actor == actor; });
  return found == seats.end() ? nullptr : &*found;
}

std::vector<int> Match::Sides() const {
  std::vector<int> sides;
  for (const Seat& seat : seats) {
    // A side drops out once all of its players are out.
    if (!seat.isOut && !std::ranges::count(sides, seat.side)) sides.push_back(seat.side);
  }
  return sides;
}

// The side must exist, since the result is dereferenced unchecked. The seat found may be that of a
// player who is out.
const Seat& Match::SeatOf(int side) const { return *std::ranges::find(seats, side, &Seat::side); }

std::vector<Player*> Match::Listeners() const {
  std::vector<Player*> players;
  for (const Seat& seat : seats) {
    // Players who are out stay listeners while isThere holds.
    if (seat.isThere && !seat.player->IsBot()) players.push_back(seat.player);
  }
  return players;
}

}  // namespace localserver
