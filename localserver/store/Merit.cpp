#include "store/Merit.h"

#include <algorithm>
#include <cstdlib>
#include <numeric>

namespace localserver {

namespace {

// The figures that the store shows. An iron set has the distance of its longest iron.
std::vector<double> FiguresOf(const Ware& ware) {
  const auto display = ware.definition.child("inventoryDisplay");
  std::vector<double> figures;
  const auto add = [&](std::initializer_list<const char*> names) {
    for (const char* name : names) figures.push_back(display.attribute(name).as_double());
  };
  if (ware.type == "Ball") {
    add({"distance", "feel", "spin", "durability"});
    return figures;
  }
  if (ware.clubType == "P") {
    add({"precision", "meterSpeed", "forgiveness", "balance"});
    return figures;
  }
  constexpr double kYardsForAPoint = 40;  // so that the reach weighs about as much as the others
  const std::string range = ware.definition.attribute("clubSetDistance").value();
  const double reach = range.empty() ? ware.definition.child("clubDistances").attribute("maxFull").as_double()
                                     : std::atof(range.c_str() + range.find('-') + 1);
  add({"meterSpeed", "precision", "spin", "forgiveness"});
  figures.push_back(reach / kYardsForAPoint);
  return figures;
}

double MeritOf(const Ware* ware) {
  const auto figures = FiguresOf(*ware);
  return std::accumulate(figures.begin(), figures.end(), 0.0);
}

}  // namespace

bool IsAsGood(const Ware& one, const Ware& other) {
  auto figures = FiguresOf(one), others = FiguresOf(other);
  if (one.type == "Ball" && !(one.IsForSale() && other.IsForSale())) {
    figures.pop_back();  // The starter ball never runs out, so its durability can't be compared.
    others.pop_back();
  }
  return std::ranges::equal(figures, others, std::greater_equal());
}

const Ware* BestOf(const std::vector<const Ware*>& wares) {
  return wares.empty() ? nullptr : *std::ranges::max_element(wares, {}, MeritOf);
}

}  // namespace localserver
