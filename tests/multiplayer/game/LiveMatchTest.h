#pragma once
#include "localserver/RawClient.h"
#include "net/events/BaseEvent.h"
#include "play/RoundTest.h"

class GameSetupRequest;
struct RavorerGame;

// Robin's client in games with others: with Casey, whose calls are made by hand, or with company of the server's own.
struct LiveMatchTest : RoundTest {
  // The first turn is being prepared.
  void StartMatch(GameType type = GameType::StrokePlay, const std::string& holes = "hole_1",
                  const std::vector<std::string>& company = {});
  void StartAlternateShot(const std::string& holes);  // with Pia, against Marlow and Okoro
  void StartAgainst(const std::vector<std::string>& company, const Ref<GameSetupRequest>& setup);

  void PlayTurn(const std::string& order);                  // Robin's
  void PlayToEnd(const std::string& order);                 // until the winner is shown
  void GoOnUntil(const std::function<bool()>& hasArrived);  // by whatever leads on
  void GoOnToHome();

  void CaseyLoads();  // and the server lets the shot begin, once Robin has loaded, too
  void CaseyAims(const std::string& clubId, const std::string& swingType = "Full");
  void CaseyHits(const std::string& order);                                         // "end=cup", "feet=3"
  RawReply CaseyCalls(const std::string& operation, const std::string& more = {});  // of the game's

  // As if the server had told it.
  void Push(const std::string& event);

  RawClient casey{server};
  std::string caseyId;
  int caseyActor = 0;
  int shotTimeout = 600;  // seconds, in the next match

 protected:
  std::string OpenRoom(const GameSetupRequest& setup);  // answers its name
  static std::shared_ptr<RavorerGame> EnterRoom(RawClient& client, const std::string& name);
  void Begin(const Ref<GameSetupRequest>& setup);  // with all who are in the room

 private:
  void Invite(const std::vector<std::string>& company);
  void OnRoomEvent(const BaseEvent& event);
};
