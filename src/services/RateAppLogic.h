#pragma once

// When the player may be asked to rate the game.
namespace RateAppLogic {
void SetRateAppTrigger();  // something has just gone well for them
void ResetTriggeredRatingAction();
void RecordCoinGameResult(bool isWinner);  // The third win in a row is such a moment, and so is each further one.
}  // namespace RateAppLogic
