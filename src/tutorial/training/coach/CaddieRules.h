#pragma once
#include <functional>

#include "play/shot/ShotParameters.h"

// How the caddie judges a shot that was meant for the pin.
namespace CaddieRules {
// The numbers of the packaged tips. Of the pairs one is taken by chance.
enum Tip {
  TooLong = 3,
  TooShort = 4,
  AimedLeft = 5,
  TappedEarly = 6,  // or 7
  AimedRight = 8,
  TappedLate = 9,  // or 10
  NotAtThePin = 11,
  ClubTooShort = 12,
  CloseEnough = 13
};

// Places are the server's. `flipCoin` chooses within a pair.
Tip ChooseTip(const ShotInputs& shot, const Vector3& end, const Vector3& pin, const std::function<bool()>& flipCoin);
}  // namespace CaddieRules
