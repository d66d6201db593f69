#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/object/GameObject.h"

// What the client holds to, whatever the player does. Each question answers how it was broken, or nothing.
class Promises {
 public:
  static constexpr int framesBetween = 5;  // one look and the next
  std::string Look(bool isHome, bool isMeterReady);
  // Also while answers are late or lost: who has nothing to press sees that work is going on.
  std::string LookForButtons();

  // The back key leaves one screen, and takes nothing away that lies behind another one which stays.
  void BeforeBackKey();
  std::string AfterBackKey() const;

 private:
  std::string LookAtMenuButton(bool isMeterReady);
  std::string LookAtHome(bool isHome);
  std::string LookAtTexts();

  int framesWithoutButton = 0, framesWithoutMenu = 0, framesAtHome = 0;
  std::map<std::string, int> cutTexts;  // and for how many looks
  struct Screen {
    Weak<GameObject> object;
    std::string name;
  };
  std::vector<Screen> front, covered;    // with and without a button in reach
  std::vector<Weak<GameObject>> titled;  // the commands that the header has an entry of
  bool hadQuestion = false;
  bool hadMenu = false;
};
