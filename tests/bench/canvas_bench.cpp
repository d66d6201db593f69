#include <benchmark/benchmark.h>

#include "bench/Figures.h"
#include "bench/PlainPicture.h"
#include "engine/draw/Font.h"
#include "engine/draw/TextLayout.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UiCanvas.h"

// A screen full of rows, each a box with a shadow, an icon and two texts.
static void Build(UiCanvas& canvas, int rows) {
  canvas.Begin(1);
  const TextStyle title{.font = &Font::Named("Sora SemiBold"), .size = 22}, caption{.size = 18};
  const TextStyle icon{.font = &Font::Named("Icons"), .size = 32};
  for (int i = 0; i < rows; ++i) {
    const Vector2 corner(-600 + 300 * (i % 4), 300 - 12 * (i / 4));
    canvas.AddBox({corner, corner + Vector2(280, 72)}, {.fill = Color::FromRgb(0x0e2f3d),
                                                        .corners = 14,
                                                        .shadowDrop = 8,
                                                        .shadowBlur = 20,
                                                        .shadowColor = colors::Black});
    canvas.AddText(TextLayout(Font::Icon("flag"), icon), corner + Vector2(16, 52));
    canvas.AddText(TextLayout("Round " + std::to_string(i), title), corner + Vector2(64, 64));
    canvas.AddText(TextLayout("18 holes of stroke play", caption, {.width = 200}), corner + Vector2(64, 34));
  }
}

// Compares redrawing a finished panel with rebuilding it. The window is tiny, since filling pixels is the graphics
// card's work. Without a card, the work on the vertices still counts.
static void MovedCanvas(benchmark::State& state) {
  Graphics graphics({"", 32, 18, true});
  UiCanvas canvas;
  double built = 0, moved = 0;
  for (auto _ : state) {
    const auto draw = [&] {
      graphics.BeginFrame();
      canvas.Draw(Matrix4(1));
      graphics.EndFrame();
    };
    TimeThread(built, [&] {
      Build(canvas, 200);
      draw();
    });
    TimeThread(moved, draw);
  }
  state.counters["moved/built"] = moved / built;
  state.counters["draw calls"] = canvas.DrawCalls();
}
BENCHMARK(MovedCanvas)->Unit(benchmark::kMillisecond);

// Compares a full-screen picture on a panel with the plainest way to draw it.
static void BarePicture(benchmark::State& state) {
  Graphics screen({"", 1334, 750, true});
  const Vector2 size(screen.Width(), screen.Height());
  UiCanvas canvas;
  canvas.Begin(1);
  canvas.AddPicture(Rect::Around({0, 0}, size), New<Texture>(Picture(screen.Width(), screen.Height(), colors::White)));
  PlainPicture plainPicture(screen);
  std::vector<double> ours, plain;
  for (auto _ : state) {
    ours.push_back(TimeFrame(screen, [&] { canvas.Draw(Matrix4(1)); }));
    plain.push_back(plainPicture.DrawFrame());
  }
  state.counters["plain picture, ms"] = MedianOf(plain) * 1000;
  state.counters[AtMost("ours/plain picture", 1.5)] = MedianOf(ours) / MedianOf(plain);
}
BENCHMARK(BarePicture)->Iterations(50)->Unit(benchmark::kMillisecond);
