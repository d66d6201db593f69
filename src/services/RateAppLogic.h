#pragma once

// When the player may be asked to rate the game.
namespace RateAppLogic {
void SetRateAppTrigger();  // something has just gone well for them
}  // namespace RateAppLogic
