#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

// Random numbers for the game, which are reproducible by their seed, and secure random bytes.
namespace Random {
void Seed(std::uint32_t seed);                                // for tests
std::int32_t Range(std::int32_t first, std::int32_t behind);  // excludes `behind`
float Range(float least, float most);
double Value();  // from 0 to 1

std::string SecureBytes(std::size_t count);
}  // namespace Random
