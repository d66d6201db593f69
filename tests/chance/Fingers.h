#pragma once
#include <optional>
#include <random>
#include <string>

#include "engine/object/GameObject.h"

// What fingers can press on the screen right now.
namespace Fingers {
std::string PlaceOf(const GameObject* object);  // "closeButton of FriendsPanel"
std::string FaceAt(const Vector2& pixel);   // of the button there, with what is read on it; empty if none takes a click
Vector2 PixelOf(const GameObject& object);  // the middle of what takes the touch

bool IsInReach(const GameObject* object);  // it is switched on, and nothing lies over it
std::vector<GameObject*> Buttons();        // in reach
GameObject* AnyButton(std::mt19937& chance);
bool CanQuit();  // a dialog asks whether to leave the game
// From where to where a finger draws a list to bring one of its buttons into view; nothing without such a list.
std::optional<std::pair<Vector2, Vector2>> AnyWayToScroll(std::mt19937& chance);

std::string Screen();  // what runs and what is open: as long as it stays the same, the player has got nowhere
}  // namespace Fingers
