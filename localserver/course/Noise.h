#pragma once
#include <cstdint>

#include "course/Vector.h"

// Smooth noise from 0 to 1, the same at every start.
double Noise(Vec2 point, std::uint32_t seed);
double Noise(Vec3 point, std::uint32_t seed);

// Several layers of it, each finer and weaker than the last.
double Layers(Vec2 point, std::uint32_t seed, int count);

// One number from 0 to 1 for a cell.
double Hash(std::int32_t x, std::int32_t y, std::uint32_t seed);
