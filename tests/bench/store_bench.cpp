#include <benchmark/benchmark.h>
#include <numeric>
#include <thread>

#include "bench/Figures.h"
#include "bench/TimedPlayer.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/store/browse/TopShopCommand.h"
#include "shop/store/browse/TopShopMainPanel.h"

namespace {
// Scrolls through a page of the store. The window is tiny: filling pixels is the graphics card's work.
struct Shopper final : TimedPlayer {
  static constexpr double frameTime = 1 / 60.0;
  static constexpr int framesOneWay = 240;   // 30 units each: nearly a whole page of 30 items
  std::vector<std::shared_ptr<Item>> wares;  // of several pages, so that there are many pictures

  bool IsWaiting() { return Find<TopShopCommand>() && !Find<TopShopCommand>()->IsInputLocked(); }
  void Enter() {
    GoHome();
    Click("ButtonZazUraz");
    for (const char* page :
         {"TabBallsDepartment", "TabClubs", "TabWoodHybrids", "TabIrons", "TabWedges", "TabPutters"}) {
      RunUntil([&] { return IsWaiting(); });
      Click(page);
      RunUntil([&] { return IsWaiting(); });
      if (HasFailure()) return;
      for (const auto& item : (*ZazUrazLogic::itemsList)->items) wares.push_back(item);
    }
    OpenScreen(64, 36);
  }

  void Fill(std::size_t count) {
    const auto list = std::make_shared<ItemList>();
    for (std::size_t i = 0; i < count; ++i) {
      list->AddElement(wares[i % wares.size()]->ShallowCopy());
      list->items.back()->id = Guid::New();
    }
    ZazUrazLogic::SetItemList(list);
    auto* panel = Find<TopShopMainPanel>();
    panel->StartRoutine(panel->ChangeMainCategory({.hideOwned = false, .hideLocked = false}));
    for (int frame = 0; frame < 5; ++frame) DrawFrame(frameTime);
  }

  struct Frames {
    std::vector<double> all, withNewPicture;
    double Mean() const { return std::accumulate(all.begin(), all.end(), 0.0) / double(all.size()); }
  };
  // At a player's pace, pictures have as much time to load as in play.
  Frames ScrollThereAndBack(bool atPlayersPace) {
    auto* view = Find<TopShopMainPanel>()->gameObject->FindInChildren<ScrollView>();
    Frames frames;
    for (int frame = 0; frame < 2 * framesOneWay; ++frame) {
      const int bytesBefore = ImageLoader::TotalBytes();
      view->MoveRelative({frame < framesOneWay ? -30 : 30, 0, 0});
      frames.all.push_back(DrawFrame(frameTime));
      if (ImageLoader::TotalBytes() > bytesBefore) frames.withNewPicture.push_back(frames.all.back());
      if (atPlayersPace) std::this_thread::sleep_for(std::chrono::duration<double>(frameTime));
    }
    return frames;
  }
};
}  // namespace

static void ScrollStore(benchmark::State& state) {
  Shopper shopper;
  shopper.Enter();
  if (testing::Test::HasFailure()) return state.SkipWithError("the store didn't open");
  for (auto _ : state) {
    shopper.Fill(30);
    ImageLoader::PurgeAll();
    const Shopper::Frames cold = shopper.ScrollThereAndBack(true);
    if (cold.withNewPicture.empty()) return state.SkipWithError("no picture arrived");
    state.counters["frames with a new picture"] = double(cold.withNewPicture.size());
    state.counters[AtMost("slowest frame, ms", 33)] = std::ranges::max(cold.all) * 1000;  // longer ones would show

    std::map<std::size_t, std::vector<double>> means;
    for (int round = 0; round < 5; ++round) {
      for (const std::size_t count : {30U, 1000U}) {
        shopper.Fill(count);
        means[count].push_back(shopper.ScrollThereAndBack(false).Mean());
      }
    }
    state.counters["frame of 30, ms"] = MedianOf(means[30]) * 1000;
    state.counters[AtMost("scroll 1000/30", 1.3)] = MedianOf(means[1000]) / MedianOf(means[30]);
  }
}
BENCHMARK(ScrollStore)->Iterations(1)->Unit(benchmark::kMillisecond);
