#include "engine/data/SmoothNoise.h"

#include <algorithm>
#include <glm/gtc/noise.hpp>

float PerlinNoise(float x, float y) { return std::clamp(0.5F + 0.5F * glm::perlin(glm::vec2(x, y)), 0.0F, 1.0F); }
