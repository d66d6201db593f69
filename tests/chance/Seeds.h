#pragma once
#include <cstdlib>
#include <sstream>
#include <vector>

// The seeds to play: those of `SEEDS=100-139` in the environment, or the usual ones.
inline std::vector<unsigned> Seeds(std::vector<unsigned> usual) {
  const char* wanted = std::getenv("SEEDS");
  if (!wanted) return usual;
  unsigned first = 0, last = 0;
  char dash = 0;
  std::istringstream text(wanted);
  text >> first >> dash >> last;
  std::vector<unsigned> seeds{first};
  while (seeds.back() < last) seeds.push_back(seeds.back() + 1);
  return seeds;
}
