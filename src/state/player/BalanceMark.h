#pragma once
#include <cstdint>

struct Player;

// The server pushes every new balance, before or after the client learns what a request cost or earned. Take a mark
// before the request and apply the change through it, so that it isn't counted twice:
//
//   const auto balance = BalanceMark::Now();
//   ... send the request, play the reveal ...
//   balance.SpendCredits(price);
//
// The change is ignored if the server has pushed a new balance of that currency since the mark. A pushed balance equal
// to the shown one was sent before the request and doesn't count. A default-constructed mark changes nothing.
class BalanceMark {
 public:
  static BalanceMark Now();

  void AddCredits(std::int32_t amount) const;
  void AddCoins(std::int64_t amount) const;
  void SpendCredits(std::int32_t price) const { AddCredits(-price); }
  void SpendCoins(std::int64_t price) const { AddCoins(-price); }

  // Return the balance to store when the server has sent `figure`. Local changes that it doesn't include yet are added,
  // so that an outdated balance doesn't undo them.
  static std::int32_t CreditsBy(std::int32_t figure, const Player& player);
  static std::int64_t CoinsBy(std::int64_t figure, const Player& player);
  static void NoteProfile();  // a loaded profile includes all local changes

 private:
  std::int64_t creditNews = -1, coinNews = -1;  // new server balances before the mark; -1: no mark
};
