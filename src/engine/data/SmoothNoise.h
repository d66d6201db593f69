#pragma once

// Continuous noise between 0 and 1 that changes direction about once per unit. The same arguments always give the same
// value.
float PerlinNoise(float x, float y);
