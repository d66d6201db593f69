#include <benchmark/benchmark.h>
#include <filesystem>
#include <fstream>
#include <unistd.h>

#include "bench/Figures.h"
#include "bench/Timing.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Resources.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/PanelCatalogue.h"

namespace {
// The window is tiny: filling pixels is the graphics card's work.
class Stage {
 public:
  explicit Stage(const std::string& xml) : graphics({"", 64, 36, true}) {
    std::filesystem::create_directories(folder / "Panels");
    std::ofstream(folder / "Panels/Bench.xml") << xml;
    Resources::AddFolder(folder);
    UiRoot::Create("Root", UiRoot::Scaling::FixedWidth, 1334, 1);
    panel = OpenPanel("Bench", PanelRoot::BaseWidth);
    Frame();
  }
  ~Stage() { std::filesystem::remove_all(folder); }
  void Frame() {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
  }

  Graphics graphics;
  World world;
  Ref<GameObject> panel;

 private:
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("ui-bench-" + std::to_string(getpid()));
};

std::string Times(int count, const std::string& xml) {
  std::string all;
  for (int i = 0; i < count; ++i) all += xml;
  return all;
}

// Header, cards, rows and footer: 200 widgets.
std::string HomeScreen() {
  return "<panel><header title='Home' caption='Tour pro'>" +
         Times(3, "<currency icon='coin' add='yes'>18,240</currency>") +
         "</header><row left='376' top='116' gap='18'>" +
         Times(3, "<card icon='trophy' title='Weekly tournament' fact='Ranked 41st'>18 holes of stroke play</card>") +
         "</row><column left='20' top='100' width='340' gap='10'>" +
         Times(16, "<listRow icon='flag' title='Round 1'>Finished<h3>−4</h3></listRow>") + "</column><footer>" +
         Times(6, "<footerButton icon='cart'>Store<dot over='yes' at='top'/></footerButton>") + "</footer></panel>";
}
}  // namespace

static void UnchangedScreen(benchmark::State& state) {
  Stage stage(HomeScreen());
  const auto widgets = stage.panel->FindAllInChildren<Widget>();
  const auto labels = stage.panel->FindAllInChildren<Label>();
  for (int i = 0; i < 60; ++i) stage.Frame();  // until its opening animation has ended
  double changed = 0, unchanged = 0;
  int turn = 0, drawCalls = 0, rebuilt = 0;
  for (auto _ : state) {
    TimeThread(changed, [&] {
      ++turn;
      for (Label* label : labels) label->SetText("Round " + std::to_string(turn));
      stage.Frame();
    });
    drawCalls = stage.graphics.counts.drawCalls;
    TimeThread(unchanged, [&] { stage.Frame(); });
    rebuilt += stage.graphics.counts.rebuilt;
  }
  state.counters["widgets"] = double(widgets.size());
  state.counters[AtMost("draw calls", 25)] = drawCalls;
  state.counters[AtMost("rebuilt when unchanged", 0)] = rebuilt;
  state.counters[AtMost("unchanged/changed", 0.1)] = unchanged / changed;
}
BENCHMARK(UnchangedScreen)->Unit(benchmark::kMillisecond);

struct ListTimes {
  double layout = 0, scroll = 0;
};
static ListTimes TimeList(int rows) {
  Stage stage("<panel><list width='600' height='500' rows.name='Rows'>" +
              Times(rows, "<listRow icon='flag' title='Round 1'>Finished<h3>−4</h3></listRow>") + "</list></panel>");
  auto* scroll = stage.panel->FindInChildren<ScrollView>();
  auto* list = stage.panel->FindByName("Rows")->Find<Widget>();
  ListTimes times;
  for (int i = 0; i < 30; ++i) {
    TimeThread(times.layout, [&] {
      list->SetWidth(560 + i % 2);  // every row changes
      stage.world.onLayout.Raise();
    });
    stage.Frame();
  }
  scroll->ResetPosition();
  for (int i = 0; i < 1000; ++i) {
    TimeThread(times.scroll, [&] {
      scroll->MoveRelative({0, i / 100 % 2 ? -7 : 7, 0});
      stage.Frame();
    });
  }
  return times;
}
static void ScrollList(benchmark::State& state) {
  for (auto _ : state) {
    const ListTimes few = TimeList(100), many = TimeList(1000);
    state.counters[AtMost("layout 1000/100", 15)] = many.layout / few.layout;
    state.counters[AtMost("scroll 1000/100", 1.2)] = many.scroll / few.scroll;
  }
}
BENCHMARK(ScrollList)->Iterations(1)->Unit(benchmark::kMillisecond);
