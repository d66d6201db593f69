#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

// Chance in play, the same again after the same seed, and bytes that nobody can guess.
namespace Random {
void Seed(std::uint32_t seed);                                // for tests
std::int32_t Range(std::int32_t first, std::int32_t behind);  // without `behind`
float Range(float least, float most);
double Value();  // from 0 to 1

std::string SecureBytes(std::size_t count);
}  // namespace Random
