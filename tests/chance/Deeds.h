#pragma once
#include <set>
#include <string>

#include "chance/Account.h"

// Records what the player achieves. Statistics, achievements and goals must never fall, and must grow with games for
// rank or coins.
class Deeds {
 public:
  void Watch(const std::string& player);                                             // call in every frame
  std::string Compare(const Account::Sums& before, const Account::Sums& now) const;  // returns the violation, or ""

 private:
  std::set<std::string> holesUnderPar;
};
