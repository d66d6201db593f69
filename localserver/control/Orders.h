#pragma once
#include <string>

#include "http/Http.h"

namespace localserver {

// Checks orders when they arrive, since a mistyped one would only show when the player's next call fails.
namespace Orders {
bool IsNumber(const std::string& text);
bool IsShot(const Fields& order);          // `end`, `feet`, `surface` or `target`
bool AreHoles(const std::string& choice);  // "front_9", "hole_7", "random_3"
}  // namespace Orders

}  // namespace localserver
