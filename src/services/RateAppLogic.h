#pragma once

// When the player may be asked to rate the game.
namespace RateAppLogic {
void SetRateAppTrigger();  // call after a success of the player
void ResetTriggeredRatingAction();
void RecordCoinGameResult(bool isWinner);  // sets the trigger from the third win in a row on
}  // namespace RateAppLogic
