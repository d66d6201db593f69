#include <cstdio>

#include "bench/PlainPicture.h"

// Prints how many seconds the plain picture takes, for benchmarks that can't be linked with the engine.
int main() {
  Graphics screen({"", 1334, 750, true});
  PlainPicture plainPicture(screen);
  std::vector<double> times;
  for (int frame = 0; frame < 50; ++frame) times.push_back(plainPicture.DrawFrame());
  std::printf("%g\n", MedianOf(times));
}
