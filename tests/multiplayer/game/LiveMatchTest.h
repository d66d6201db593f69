#pragma once
#include "localserver/RawClient.h"
#include "net/events/BaseEvent.h"
#include "play/RoundTest.h"

class GameSetupRequest;
struct RavorerGame;

// Robin's client in games with Casey, whose requests the test sends by hand, or with bots.
struct LiveMatchTest : RoundTest {
  // Returns while the first turn is prepared.
  void StartMatch(GameType type = GameType::StrokePlay, const std::string& holes = "hole_1",
                  const std::vector<std::string>& bots = {});
  void StartAlternateShot(const std::string& holes);  // with Pia, against Marlow and Okoro
  void StartAgainst(const std::vector<std::string>& bots, const Ref<GameSetupRequest>& setup);

  void PlayTurn(const std::string& order);                  // Robin's
  void PlayToEnd(const std::string& order);                 // until the winner is shown
  void GoOnUntil(const std::function<bool()>& hasArrived);  // clicks any button that leads on
  void GoOnToHome();

  void CaseyLoads();  // the shot begins when both players have loaded
  void CaseyAims(const std::string& clubId, const std::string& swingType = "Full");
  void CaseyHits(const std::string& order);                                         // "end=cup", "feet=3"
  RawReply CaseyCalls(const std::string& operation, const std::string& more = {});  // for the current game

  // Makes the server send this event.
  void Push(const std::string& event);

  RawClient casey{server};
  std::string caseyId;
  int caseyActor = 0;
  int shotTimeout = 600;  // seconds, in the next match

 protected:
  std::string OpenRoom(const GameSetupRequest& setup);  // returns its name
  static std::shared_ptr<RavorerGame> EnterRoom(RawClient& client, const std::string& name);
  void Begin(const Ref<GameSetupRequest>& setup);  // with all players in the room

 private:
  void Invite(const std::vector<std::string>& bots);
  void OnRoomEvent(const BaseEvent& event);
};
