#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "chance/Account.h"
#include "engine/data/Guid.h"
#include "engine/object/GameObject.h"

class GameModePlayersLobbyCommand;

// Checks that must hold whatever the player does. Each returns the violation, or "" if there is none.
class Promises {
 public:
  static constexpr int framesBetween = 5;  // between two looks
  std::string Look(bool isHome, bool isMeterReady);
  // Call also while replies are late or lost: a player without a button must see that work is going on.
  std::string LookForButtons();
  static bool IsRequestRunning();                 // for which the player waits
  void NoteReturn() { framesWithoutButton = 0; }  // of the player; the client checks its session anew
  bool IsAtStandstill() const { return framesOfStandstill > 0; }

  // Checks of the server's data, after the client's last request.
  static std::string LookAtBag(Account& account);
  static std::string LookAtCalls(Account& account, const Account::Phases& before);

  // The back key must close only one screen, and none behind a screen that stays open.
  void BeforeBackKey();
  std::string AfterBackKey();

 private:
  std::string LookAtMenuButton(bool isMeterReady);
  std::string LookAtHome(bool isHome);
  std::string LookAtTexts();
  std::string LookAtMemberships();
  std::string LookForWayOn(bool isMeterReady);

  int framesWithoutButton = 0, framesWithoutMenu = 0, framesAtHome = 0, framesOfLoading = 0;
  int framesOfProgress = 0, framesOfStandstill = 0;
  std::optional<Guid> turn;             // the server's id of the turn in a game with others
  std::map<std::string, int> cutTexts;  // with the number of looks since the first
  // Seconds left of the memberships that the player has paid for. Premier is used up before Plus.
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
  std::vector<Weak<GameObject>> titled;  // commands with an entry in the header
  bool hadQuestion = false;
  bool hadMenu = false, hadNotice = false, wasTurnEnding = false;
  Ref<GameModePlayersLobbyCommand> lobby;  // keeps its result readable until the check
  std::optional<Guid> turnAtKey;
};
