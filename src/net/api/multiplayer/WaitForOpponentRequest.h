#pragma once
#include "net/records/SavedGame.h"
#include "net/transport/game/GameServerRequest.h"

struct WaitForOpponentResponse : BaseResponse {
  std::vector<TimeoutSeconds> timeoutSeconds;
  void Fields(XmlFields& f);
};

// Waits for the others to resume a game, and returns how long they may stay away.
class WaitForOpponentRequest final : public GameServerRequest<WaitForOpponentResponse> {
 public:
  WaitForOpponentRequest(std::string name, bool isResumeScreen)
      : GameServerRequest("WaitForOpponent"), name(std::move(name)), isResumeScreen(isResumeScreen) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string name;
  const bool isResumeScreen;
};
