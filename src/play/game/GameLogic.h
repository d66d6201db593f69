#pragma once
struct SavedMultiplayerGame;

// Rules of the game being played.
namespace GameLogic {
// Whether this client can take up a game that was saved with others.
bool IsSavedMpGameVisibleOnMobile(const SavedMultiplayerGame& game);

bool HasGameSession();
bool IsLocalPlayerActive();             // it is the signed-in player's turn
bool ShouldDisplaySaveAccountPrompt();  // a guest who hasn't declined for good, between two games
bool IsActiveVelMoraGame();             // in a venue's bay, and not over
bool IsTraining();                      // the tutorial's driving range

bool IsOnGreen(bool countsFringe);  // the ball, before the shot that is being prepared
inline bool DistanceIsInFeet() { return IsOnGreen(true); }
}  // namespace GameLogic
