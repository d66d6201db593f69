#pragma once
#include "net/transport/game/GameServerRequest.h"

// Whether others may invite the player, and to what.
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

  std::int32_t suppressEvent = 1, readyForGame = NotReady;  // joined with |

  Availiabilty availiabilty = Availiabilty::Availiable;

  SetAvailabilityRequest() : GameServerRequest("SetAvailability") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
