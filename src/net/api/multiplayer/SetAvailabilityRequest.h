#pragma once
#include "net/transport/game/GameServerRequest.h"

// Sets whether others may invite the player, and to which games.
class SetAvailabilityRequest final : public GameServerRequest<> {
 public:
  enum ReadyForGame {
    NotReady,
    StrokePlay,
    MatchPlay,
    MatchPlayChallenge = 4,
    Blitz = 8,
    AlternateShot = 16,
    Skins = 32,
    SkinsChallenge = 64
  };
  enum class Availiabilty { Hidden, Availiable, Busy = 7 };

  std::int32_t suppressEvent = 1, readyForGame = NotReady;  // flags of ReadyForGame

  Availiabilty availiabilty = Availiabilty::Availiable;

  SetAvailabilityRequest() : GameServerRequest("SetAvailability") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
