#include <benchmark/benchmark.h>
#include <ctime>

#include "Paths.h"
#include "bench/Figures.h"
#include "bench/PlainPicture.h"
#include "course/paint/Encode.h"
#include "course/paint/Scenery.h"

namespace localserver {

namespace {

template <class Action>
void TimeProcess(double& fastest, const Action& action) {
  TimeWith([] { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }, fastest, action);
}

// Compares the CPU time of a view, on all cores, with a plain picture and with encoding the view. A hole's first view
// includes the scenery, which all its views share.
void PaintView(benchmark::State& state, const std::string& course, const std::string& id) {
  pugi::xml_document plans;
  plans.load_file((sourceFolder / "sample/server/courses" / (course + ".xml")).c_str());
  const Hole hole(plans.child("course").child("hole"));
  const auto views = ViewsOf(hole);
  const auto view = std::ranges::find(views, id, &View::id);
  if (view == views.end()) return state.SkipWithError("no such view");

  double once = 0, painting = 0, encoding = 0;
  Graphics screen({"", 1334, 750, true});
  PlainPicture plainPicture(screen);
  std::vector<double> plainTimes;
  std::optional<Scenery> scenery;
  TimeProcess(once, [&] { scenery.emplace(hole, Format().width); });
  for (auto _ : state) {
    Painting picture;
    TimeProcess(painting, [&] { picture = Paint(*scenery, *view, {}); });
    TimeProcess(encoding, [&] { benchmark::DoNotOptimize(ToJpeg(picture).size() + ToDepthFile(picture).size()); });
    for (int frame = 0; frame < 50; ++frame) plainTimes.push_back(plainPicture.DrawFrame());
  }
  const double plain = MedianOf(plainTimes);
  state.counters["plain picture, ms"] = plain * 1000;
  state.counters["painting, s"] = painting;
  state.counters["encoding, s"] = encoding;
  state.counters[AtMost("painting/plain picture", 180)] = painting / plain;
  state.counters[AtMost("scenery and first painting/plain picture", 350)] = (once + painting) / plain;
  state.counters["painting/encoding"] = painting / encoding;
}

BENCHMARK_CAPTURE(PaintView, tee, "LARK", "tee-Tee_1")->Iterations(3);
BENCHMARK_CAPTURE(PaintView, fairway, "LARK", "walk-780_0")->Iterations(3);
BENCHMARK_CAPTURE(PaintView, above, "LARK", "air-790")->Iterations(3);
BENCHMARK_CAPTURE(PaintView, green, "LARK", "pin-Easy-60-40")->Iterations(3);
BENCHMARK_CAPTURE(PaintView, links, "GULL", "tee-Tee_1")->Iterations(3);

}  // namespace

}  // namespace localserver
