#pragma once
#include <cstdint>

// The server reports every new balance by itself, and that report can come before or after the client learns what a
// request cost or brought. So take a mark before the request and change the balance through it afterwards:
//
//   const auto balance = BalanceMark::Now();
//   ... send the request, play the reveal ...
//   balance.SpendCredits(price);
//
// A change is made, and told to the screens, only while the server's figure for that currency hasn't come since the
// mark. A mark is a plain value that can be handed on; one that wasn't taken with Now changes nothing.
class BalanceMark {
 public:
  static BalanceMark Now();

  void AddCredits(std::int32_t amount) const;
  void AddCoins(std::int64_t amount) const;
  void SpendCredits(std::int32_t price) const { AddCredits(-price); }
  void SpendCoins(std::int64_t price) const { AddCoins(-price); }

  // For those who store the server's figure: PlayerLogic::SetCreditBalance, SetCoinBalance and the profile.
  static void NoteServerCredits();
  static void NoteServerCoins();

 private:
  std::int64_t creditReports = -1, coinReports = -1;  // how many figures the server had sent at the mark
};
