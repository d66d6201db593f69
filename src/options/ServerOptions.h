#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

// The options that the server keeps for a player, as numbers. What is changed here is noted on the device until the
// server has it, so that neither a sign-out nor a new start loses it, whatever has become of the requests.
namespace ServerOptions {
enum Option : std::size_t { ShotPal, PutterPal, Language, Passes, Equipment, Count };
using Values = std::array<std::int32_t, Count>;

Values Known();  // to the server: what it hasn't confirmed differs from all that can be set
Values Current();

void Note(const Values& before);  // what is set otherwise now
bool IsUnsent(Option option);
void Forget(Option option);  // the server has it

// A profile brings the server's values.
void ForgetOutdated();  // what was set elsewhere since it was noted here; for the first profile after a sign-in
void PutBack();         // what is noted
}  // namespace ServerOptions
