#include <atomic>
#include <benchmark/benchmark.h>
#include <cstdlib>

#include "bench/Figures.h"
#include "bench/Timing.h"
#include "engine/object/World.h"
#include "entitystore/lobby/LobbyModel.h"
#include "entitystore/lobby/LobbyQuery.h"

using namespace LobbyComponents;

// Allocations since counting was switched on; -1 while it is off.
static std::atomic<long> allocations = -1;
void* operator new(std::size_t size) {
  if (allocations >= 0) ++allocations;
  if (void* memory = std::malloc(size ? size : 1)) return memory;
  throw std::bad_alloc();
}
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {
// The reference for the queries: a plain sparse set without cached results.
template <class T>
struct SparseSet {
  std::vector<int> positions;  // by entity
  std::vector<int> entities;
  std::vector<T> components;

  bool Has(int entity) const { return std::size_t(entity) < positions.size() && positions[std::size_t(entity)] >= 0; }
  void Set(int entity, T component) {
    if (Has(entity)) {
      components[std::size_t(positions[std::size_t(entity)])] = std::move(component);
      return;
    }
    if (std::size_t(entity) >= positions.size()) positions.resize(std::size_t(entity) + 1, -1);
    positions[std::size_t(entity)] = int(entities.size());
    entities.push_back(entity);
    components.push_back(std::move(component));
  }
};

// The same data in both forms. Every third player is ready, and every second one still has to answer.
struct Worlds {
  LobbyModel model;
  LobbyDataViewContext context{model};
  std::vector<LobbySlotArchetype> slots;

  SparseSet<Slot> plainSlots;
  SparseSet<SlotRavorerGameInfo> plainInfos;
  SparseSet<PromiseType> plainPromises;
  SparseSet<int> plainSlotsOfPromises;

  explicit Worlds(int count) {
    for (int i = 0; i < count; ++i) {
      const Slot slot{SlotIndex(i % 4)};
      const SlotRavorerGameInfo info{
          i, i % 3 ? SlotRavorerGameInfo::StateType::Invited : SlotRavorerGameInfo::StateType::Ready};
      slots.push_back(model.CreateEmptySlot(slot.slotIndex, slot.state));
      slots.back().SetComponent(info);
      plainSlots.Set(i, slot);
      plainInfos.Set(i, info);
      if (i % 2) continue;
      model.CreateSlotPromise(slots.back(), PromiseType::Activate, EventCode::Activate);
      plainPromises.Set(count + i, PromiseType::Activate);
      plainSlotsOfPromises.Set(count + i, i);
    }
  }
};

struct Kind {
  const char* name;
  std::function<std::size_t(Worlds&)> ask, askPlain;
};
std::vector<Kind> Kinds() {
  using Entities = std::vector<int>;
  const auto sorted = std::make_shared<std::vector<std::pair<int, SlotIndex>>>();
  const auto rows = std::make_shared<Entities>();
  const auto waiting = std::make_shared<std::vector<char>>();
  const auto table = std::make_shared<std::vector<std::pair<int, Slot>>>();
  static const auto all = FromComponentTable<Slot>();
  return {
      {"table", [](Worlds& w) { return all.Many(w.context).size(); },
       [table](Worlds& w) {
         table->clear();
         for (std::size_t i = 0; i < w.plainSlots.entities.size(); ++i) {
           table->emplace_back(w.plainSlots.entities[i], w.plainSlots.components[i]);
         }
         return table->size();
       }},
      {"filtered", [](Worlds& w) { return LobbyQuery::GetSlotByIndex.Many(w.context, SlotIndex::Slot1).size(); },
       [rows](Worlds& w) {
         rows->clear();
         for (std::size_t i = 0; i < w.plainSlots.entities.size(); ++i) {
           if (w.plainSlots.components[i].slotIndex == SlotIndex::Slot1) rows->push_back(w.plainSlots.entities[i]);
         }
         return rows->size();
       }},
      {"sorted", [](Worlds& w) { return LobbyQuery::GetOrderedSlots.Many(w.context).size(); },
       [sorted, rows](Worlds& w) {
         sorted->clear();
         rows->clear();
         for (std::size_t i = 0; i < w.plainSlots.entities.size(); ++i) {
           sorted->emplace_back(w.plainSlots.entities[i], w.plainSlots.components[i].slotIndex);
         }
         std::ranges::sort(*sorted, {}, &std::pair<int, SlotIndex>::second);
         for (const auto& [entity, index] : *sorted) rows->push_back(entity);
         return rows->size();
       }},
      {"joined", [](Worlds& w) { return LobbyQuery::GetReadyForGameSlot.Many(w.context).size(); },
       [rows, waiting](Worlds& w) {
         rows->clear();
         waiting->assign(w.plainSlots.entities.size(), false);
         for (std::size_t i = 0; i < w.plainPromises.entities.size(); ++i) {
           if (w.plainPromises.components[i] == PromiseType::Quit) continue;
           (*waiting)[std::size_t(w.plainSlotsOfPromises.components[i])] = true;
         }
         for (const int entity : w.plainSlots.entities) {
           const auto& info = w.plainInfos.components[std::size_t(w.plainInfos.positions[std::size_t(entity)])];
           if (info.state == SlotRavorerGameInfo::StateType::Ready && !(*waiting)[std::size_t(entity)]) {
             rows->push_back(entity);
           }
         }
         return rows->size();
       }},
  };
}
}  // namespace

static void Queries(benchmark::State& state) {
  for (auto _ : state) {
    World world;
    Worlds few(100), some(10'000), many(100'000);
    for (const Kind& kind : Kinds()) {
      const auto unchanged = [&](Worlds& worlds) {
        double fastest = 0;
        kind.ask(worlds);
        for (int i = 0; i < 200; ++i) {
          TimeThread(fastest, [&] {
            for (int turn = 0; turn < 1000; ++turn) benchmark::DoNotOptimize(kind.ask(worlds));
          });
        }
        return fastest / 1000;
      };
      double changed = 0, plain = 0;
      for (int i = 0; i < 300; ++i) {
        some.slots[17].SetComponent(some.slots[17].Slot());
        TimeThread(changed, [&] { benchmark::DoNotOptimize(kind.ask(some)); });
        TimeThread(plain, [&] { benchmark::DoNotOptimize(kind.askPlain(some)); });
      }
      if (kind.ask(some) != kind.askPlain(some)) state.SkipWithError("the two don't answer the same");
      const std::string name = kind.name;
      state.counters[AtMost(name + " unchanged 100000/100", 1.3)] = unchanged(many) / unchanged(few);
      state.counters[AtLeast(name + " plain/unchanged", 50)] = plain / unchanged(some);
      state.counters[AtMost(name + " changed/plain", name == "joined" ? 1.8 : 1.5)] = changed / plain;
    }

    // The queries that an idle lobby of five slots runs in each frame
    Worlds lobby(5);
    const LobbyDataViewContextBlock block(lobby.context);
    const auto frame = [now = DateTime::UtcNow()] {
      using namespace LobbyQuery;
      GetExpiredSlotPromiseByDateTime.Many(now - TimeSpan::FromMinutes(1));
      LobbyQuery::GetSlotPromiseCompleted.Many();
      GetUserTriggeredSlotAction.Many();
      GetLobbyResult.Many();
      GetSlotStateChange.Many();
      GetActiveCommandPromise.Many();
      SlotInSelectFriendState.Many();
      GetReadyForGameSlot.Many();
      GetSortedIdleSlot.Many();
      GetOrderedSlots.Many();
      GetOrderedSlotsInState.Many(SlotStateType::Initial);
      GetLobbyStateChange.Many();
      GetFrameData.Many();
    };
    for (int i = 0; i < 3; ++i) frame();
    allocations = 0;
    frame();
    state.counters[AtMost("allocations of an idle frame", 0)] = double(allocations);
    allocations = -1;
  }
}
BENCHMARK(Queries)->Iterations(1)->Unit(benchmark::kMillisecond);
