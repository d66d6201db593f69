#include <benchmark/benchmark.h>
#include <cstdio>
#include <ctime>
#include <stdexcept>

#include "Paths.h"
#include "bench/Figures.h"
#include "bench/Timing.h"
#include "course/paint/Encode.h"
#include "course/paint/Scenery.h"

namespace localserver {

namespace {

template <class Action>
void TimeProcess(double& fastest, const Action& action) {
  TimeWith([] { return static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }, fastest, action);
}

// Seconds for one frame. A separate program draws it, since the server can't be linked with the engine.
double PlainPictureTime() {
  double seconds = 0;
  const std::string program = '"' + (buildFolder / "bin/plainpicture").string() + '"';
  FILE* output = popen(program.c_str(), "r");
  const bool isTold = output && std::fscanf(output, "%lf", &seconds) == 1;
  if (output) pclose(output);
  if (!isTold) throw std::runtime_error("the plain picture was not drawn");
  return seconds;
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

  double once = 0, painting = 0, encoding = 0, plain = 0;
  std::optional<Scenery> scenery;
  TimeProcess(once, [&] { scenery.emplace(hole, Format().width); });
  for (auto _ : state) {
    Painting picture;
    TimeProcess(painting, [&] { picture = Paint(*scenery, *view, {}); });
    TimeProcess(encoding, [&] { benchmark::DoNotOptimize(ToJpeg(picture).size() + ToDepthFile(picture).size()); });
    const double now = PlainPictureTime();
    plain = plain > 0 ? std::min(plain, now) : now;
  }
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
