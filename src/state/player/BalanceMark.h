#pragma once
#include <cstdint>

struct Player;

// The server reports every new balance by itself, and that report can come before or after the client learns what a
// request cost or brought. So take a mark before the request and change the balance through it afterwards:
//
//   const auto balance = BalanceMark::Now();
//   ... send the request, play the reveal ...
//   balance.SpendCredits(price);
//
// A change is made, and told to the screens, only while no figure of the server has brought that currency news since
// the mark. One from before the request, which was on its way for a while, is none: it says what the player sees
// anyway. A mark is a plain value that can be handed on; one that wasn't taken with Now changes nothing.
class BalanceMark {
 public:
  static BalanceMark Now();

  void AddCredits(std::int32_t amount) const;
  void AddCoins(std::int64_t amount) const;
  void SpendCredits(std::int32_t price) const { AddCredits(-price); }
  void SpendCoins(std::int64_t price) const { AddCoins(-price); }

  // For those who store the server's figure: what the player has by it. Changes made here that it doesn't hold yet are
  // added, so that an old figure doesn't take them back.
  static std::int32_t CreditsBy(std::int32_t figure, const Player& player);
  static std::int64_t CoinsBy(std::int64_t figure, const Player& player);
  static void NoteProfile();  // its balances hold everything

 private:
  std::int64_t creditNews = -1, coinNews = -1;  // how often the server had told news at the mark
};
