#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

// The options that the server stores for a player, as numbers. Changes are noted on the device until the server has
// confirmed them, so that no sign-out or restart loses them.
namespace ServerOptions {
enum Option : std::size_t { ShotPal, PutterPal, Language, Passes, Equipment, Count };
using Values = std::array<std::int32_t, Count>;

Values Known();  // the server's values; -1: a change isn't confirmed yet
Values Current();

void Note(const Values& before);  // notes what differs from `before`
bool IsUnsent(Option option);
void Forget(Option option);  // once the server has confirmed it

// After a profile has set the server's values
void DropOutdatedChanges();  // drops notes on options that were changed elsewhere; for the first profile after a
                             // sign-in
void ApplyUnsentChanges();   // sets the noted values
}  // namespace ServerOptions
