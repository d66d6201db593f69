#pragma once
#include <map>
#include <string>

#include "engine/object/Object.h"
#include "engine/object/ProcessWide.h"

// A member of what is to be counted while a leak is looked for: it tells how many of its kind live.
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
