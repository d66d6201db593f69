#pragma once
#include <map>
#include <string>

#include "engine/object/Object.h"
#include "engine/object/ProcessWide.h"

// Counts the live instances of a class. Add it as a member while looking for a leak.
class TrackGC final {
 public:
  explicit TrackGC(std::string id);
  explicit TrackGC(const Object& of) : TrackGC(ClassName(of)) {}
  ~TrackGC();
  TrackGC(const TrackGC&) = delete;
  TrackGC& operator=(const TrackGC&) = delete;

  static void DumpInstanceCounts();
  static inline ProcessWide<std::map<std::string, int>> instanceCounts;

 private:
  const std::string id;
};
