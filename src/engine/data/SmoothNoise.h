#pragma once

// Wanders between 0 and 1 without jumps, and turns about once for each whole step. The same place gives the same value.
float PerlinNoise(float x, float y);
