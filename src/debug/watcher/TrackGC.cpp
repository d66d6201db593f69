/*
 * Keeps a process-wide number of live instances for each id, raised by the constructor and lowered
 * by the destructor.
 */
#include "debug/watcher/TrackGC.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"

// The member is meant here, since the parameter of the same name has already been moved from.
TrackGC::TrackGC(std::string id) : id(std::move(id)) { ++(*instanceCounts)[this->id]; }
TrackGC::~TrackGC() { --(*instanceCounts)[id]; }

void TrackGC::DumpInstanceCounts() {
  std::string text = "TrackGC.instanceCounts = {\n";
  for (const auto& [id, count] : *instanceCounts) text += Format("{0}: {1},\n", {id, count});
  DebugUtils::Log(text + "}\n");
}
