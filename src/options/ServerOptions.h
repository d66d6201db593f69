#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

// The options that the server keeps for a player, as numbers. Those that it hasn't confirmed are noted on the device,
// so that neither a sign-out nor a new start loses them, whatever has become of the requests.
namespace ServerOptions {
enum Option : std::size_t { ShotPal, PutterPal, Language, Passes, Equipment, Count };
using Values = std::array<std::int32_t, Count>;

Values Current();
Values Known();  // to the server: what it hasn't confirmed differs from all that can be set

void Note(const Values& before);  // what is set otherwise now
bool IsUnsent(Option option);
void Forget(Option option);  // The server has it, or is told of a newer choice.

// Sets the options as they are noted, for the server's record has others. Answers whether any are.
bool TakeUnsent();
}  // namespace ServerOptions
