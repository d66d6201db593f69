#pragma once

struct Player;

// What the player has chosen for their figure, and put on, is noted on the device until the servers have it. So neither
// a profile that is loaded meanwhile nor a new start of the client loses it.
namespace UnsavedLook {
enum Half { Figure, Clothes };

void Note(Half half, Player& player);  // as they look now
bool Has(Half half);                   // the signed-in player
void Forget(Half half);
void PutOnAgain(Player& player);
}  // namespace UnsavedLook
