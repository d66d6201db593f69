#pragma once
#include <array>
#include <pugixml.hpp>

#include "play/Round.h"

namespace localserver {

struct Average {
  double sum = 0, most = 0;
  int count = 0;

  void Add(double value);
  void Add(const Average& others);
  double Value() const { return count ? sum / count : 0; }
};

// Statistics of completed holes in stroke play. Lengths are in feet; yes/no values count as 1 and 0.
struct Tally {
  void Add(const Round& round);
  void Add(const HoleCard& card);
  void Add(const Tally& others);
  int Scores(int overPar) const { return holesByScore[static_cast<std::size_t>(overPar + 2)]; }

  int par = 0;  // of all these holes together
  Average strokes, putts, madePutts;
  std::array<Average, 3> strokesByPar;  // 3, 4 and 5
  Average drives, fairways;             // of the holes that are too long for the tee shot to reach the green
  Average greens, approaches;           // in regulation; distance to the pin of the first ball on the green
  Average sandSaves, scrambles;         // par or better after a bunker; after missing the green
  std::array<int, 5> holesByScore{};    // from two under par or better to two over or worse
  std::array<int, 4> holesByPutts{};    // none, one, two, more
};

void WriteTally(const Tally& tally, pugi::xml_node node);
Tally ReadTally(pugi::xml_node node);

}  // namespace localserver
