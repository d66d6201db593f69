#pragma once

struct Player;

// Stores the player's new figure and clothes on the device until the servers have them, so that loading a profile or
// restarting the client doesn't lose them.
namespace UnsavedLook {
enum Half { Figure, Clothes };

void Note(Half half, Player& player);  // stores the current look
bool Has(Half half);                   // for the signed-in player
void Forget(Half half);
void RestoreTo(Player& player);
}  // namespace UnsavedLook
