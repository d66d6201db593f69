#pragma once
#include <optional>
#include <random>
#include <string>

#include "engine/object/GameObject.h"

// What fingers can press on the screen right now.
namespace Fingers {
std::string PlaceOf(const GameObject* object);  // "closeButton of FriendsPanel"
std::string FaceAt(const Vector2& pixel);   // of the button there, with its texts; empty if nothing takes a click there
Vector2 PixelOf(const GameObject& object);  // the centre of the object's touch area

bool IsInReach(const GameObject* object);  // active and not covered
std::vector<GameObject*> Buttons();        // in reach
GameObject* AnyButton(std::mt19937& chance);
bool CanQuit();  // a dialog asks whether to leave the game
// Start and end of a drag that scrolls a list's hidden button into view; null if there is none.
std::optional<std::pair<Vector2, Vector2>> AnyWayToScroll(std::mt19937& chance);

std::string Screen();  // the running commands and open panels; unchanged while the player is stuck
}  // namespace Fingers
