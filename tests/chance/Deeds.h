#pragma once
#include <set>
#include <string>

#include "chance/Account.h"

// What the player has achieved while the client ran. No figure, achievement or goal of theirs ever falls, and what was
// played for rank or coins has moved them.
class Deeds {
 public:
  void Watch(const std::string& player);                                             // in every frame
  std::string Compare(const Account::Sums& before, const Account::Sums& now) const;  // how that was broken, or nothing

 private:
  std::set<std::string> holesUnderPar;
};
