#pragma once
#include <functional>

#include "play/shot/ShotParameters.h"

// How the caddie judges a shot that was meant for the pin.
namespace CaddieRules {
// Ids of the packaged tips. Some have two variants, one of which is chosen at random.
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

// Positions are in the server's axes. `flipCoin` chooses between variants.
Tip ChooseTip(const ShotInputs& shot, const Vector3& end, const Vector3& pin, const std::function<bool()>& flipCoin);
}  // namespace CaddieRules
