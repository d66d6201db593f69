#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "chance/Account.h"
#include "engine/data/Guid.h"
#include "engine/object/GameObject.h"

// What the client holds to, whatever the player does. Each question answers how it was broken, or nothing.
class Promises {
 public:
  static constexpr int framesBetween = 5;  // one look and the next
  std::string Look(bool isHome, bool isMeterReady);
  // Also while answers are late or lost: who has nothing to press sees that work is going on.
  std::string LookForButtons();
  static bool IsRequestRunning();  // for which the player waits
  bool IsAtStandstill() const { return framesOfStandstill > 0; }

  // What the server keeps for the player, when the client is at rest.
  static std::string LookAtBag(Account& account);
  static std::string LookAtCalls(Account& account, const Account::Phases& before);

  // The back key leaves one screen, and takes nothing away that lies behind another one which stays.
  void BeforeBackKey();
  std::string AfterBackKey() const;

 private:
  std::string LookAtMenuButton(bool isMeterReady);
  std::string LookAtHome(bool isHome);
  std::string LookAtTexts();
  std::string LookAtMemberships();
  std::string LookForWayOn(bool isMeterReady);

  int framesWithoutButton = 0, framesWithoutMenu = 0, framesAtHome = 0, framesOfLoading = 0;
  int framesOfProgress = 0, framesOfStandstill = 0;
  std::optional<Guid> turn;             // of a game with others, as the server names it
  std::map<std::string, int> cutTexts;  // and for how many looks
  // What the player has been seen to have paid for, in seconds that are left. The higher membership runs first.
  struct Memberships {
    std::string userId;
    double premier = 0, plus = 0, time = 0;
    int looksWithout = 0;
  } owed;
  struct Screen {
    Weak<GameObject> object;
    std::string name;
  };
  std::vector<Screen> front, covered;    // with and without a button in reach
  std::vector<Weak<GameObject>> titled;  // the commands that the header has an entry of
  bool hadQuestion = false;
  bool hadMenu = false;
};
