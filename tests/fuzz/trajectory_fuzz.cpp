/*
 * Builds a flight path from three lines of arbitrary text and aborts if its duration, positions or
 * lookups leave their limits. Times before the start and after the end are asked for as well,
 * since they must give finite positions too.
 */
#include <cmath>
#include <cstdlib>

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/object/Log.h"
#include "play/shot/path/Trajectory.h"

// Three lines: the path, its events and its frame rate. Whatever they contain, the flight ends and all positions are
// finite.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  const auto expect = [](bool holds) {
    if (!holds) std::abort();
  };
  // One sum covers three checks: an infinity or NaN in one coordinate survives the addition, and
  // opposite infinities add up to NaN.
  const auto isPlace = [](const Vector3& place) { return std::isfinite(place.x + place.y + place.z); };
  SetPrintedLogLevel(LogLevel::Error);
  std::vector<std::string> lines = Split({data, size}, "\n");
  // Missing lines become empty and surplus ones are dropped, so the indices 0 to 2 below exist for
  // empty input too.
  lines.resize(3);
  const Trajectory path = Trajectory::Read(lines[0], lines[1], FromText<std::int32_t>(lines[2]).value_or(0));

  const float duration = path.Duration();
  expect(duration >= 0 && duration <= Trajectory::LongestDuration);
  for (const float time :
       {-1.0F, 0.0F, duration / 3, duration, duration + 1, path.GetBounceTime(0), path.GetApexTime()}) {
    expect(isPlace(path.GetPositionAtTime(time)));
    expect(std::isfinite(path.FindTimeAtDistance(path.FindDistanceAtTime(time))));
  }
  for (const Trajectory::FrameEvent& event : path.frameEvents) expect(isPlace(path.GetVelocityAtFrame(event.frame)));
  expect(path.FindClosestFrameXY(3, 4) <= path.NumFrames());
  expect(path.FindPredicateTime([](const Vector3& place) { return place.x < 20; }, true, 0, duration, 0) <= duration);
  return 0;
}
