#pragma once
#include <array>
#include <cstdint>

namespace localserver {

enum class Surface : std::uint8_t {
  DeepRough,
  Rough,
  Fairway,
  Tee,
  Fringe,
  Green,
  Sand,  // a bunker
  Water,
  Path,
  Rock,
  Weeds,        // gorse and brush
  Fescue,       // long, thin grass
  Dune,         // sand that nobody rakes: beaches and wastes
  OutOfBounds,  // beyond the white stakes, but still on the map
};

// The surface's id in the definition files.
inline const char* SurfaceId(Surface surface) {
  static constexpr std::array names = {"Rough2", "Rough1", "Fairway",    "Tee Box",      "Fringe",
                                       "Green",  "Sand",   "Water",      "Path",         "Rock",
                                       "Weeds",  "Fescue", "Waste Sand", "Out of Bounds"};
  return names[static_cast<std::size_t>(surface)];
}

}  // namespace localserver
