#pragma once
#include "localserver/RawClient.h"
#include "play/RoundTest.h"

// Robin's client in a game with Casey, whose calls are made by hand.
struct MatchTest : RoundTest {
  // The first turn is being prepared. `rules` are pairs of the game's name, such as "Type=3".
  void StartMatch(const std::string& rules = "Type=1", const std::string& holes = "hole_1", int hole = 1);

  void PlayTurn(const std::string& order);  // Robin's
  void CaseyLoads();  // and the server lets the shot begin, once Robin has loaded, too
  void CaseyAims(const std::string& clubId, const std::string& swingType = "Full");
  void CaseyHits(const std::string& order);                                         // "end=cup", "feet=3"
  RawReply CaseyCalls(const std::string& operation, const std::string& more = {});  // of the game's

  // As if the server had told it.
  void Push(const std::string& event);

  RawClient casey{server};
  std::string caseyId;
  int caseyActor = 0;
};
