/*
 * Makes works on request or ahead of time and keeps them in memory and, given a cache folder, on
 * disk. Get and the worker both go through Make, which lists a shared future before the work
 * starts, so others who want the same key can wait for it. The mutex guards that list and both
 * queues, and is released while work is done. Without a cache folder there is no worker, and
 * orders ahead are ignored.
 */
#include "course/Gallery.h"

#include <algorithm>
#include <iostream>
#include <sys/resource.h>
#include <unistd.h>

namespace localserver {

namespace {

constexpr std::size_t kAtHand = 48, kBytesAtHand = 30'000'000;
constexpr std::size_t kBytesBesideAttic = 6'000'000;  // reading a file again takes about 1 ms
constexpr std::size_t kMostWaiting = 8;               // older orders are dropped, since the player has gone on
constexpr std::uintmax_t kAtticBytes = 600'000'000;
constexpr int kLowPriority = 12;
constexpr std::chrono::milliseconds kPatience{300};

thread_local bool hasLowPriority = false;

}  // namespace

Gallery::Gallery(const std::filesystem::path& cacheFolder, bool worksAhead) {
  if (cacheFolder.empty()) return;
  attic.emplace(cacheFolder, kAtticBytes);
  if (worksAhead) worker = std::jthread([this](const std::stop_token& stop) { WorkAhead(stop); });
}

// The caller must hold the mutex. It gets a copy, which stays usable after the lock is released.
std::optional<Gallery::Exhibit> Gallery::Find(const std::string& key) const {
  const auto found = std::ranges::find(exhibits, key, &Exhibit::key);
  return found == exhibits.end() ? std::nullopt : std::optional(*found);
}

std::shared_ptr<const Work> Gallery::Get(const Order& order) {
  std::unique_lock lock(mutex);
  auto exhibit = Find(order.key);
  // Low-priority work may take long on a busy machine, so after a short wait the caller repeats it.
  if (exhibit && exhibit->isAhead) {
    lock.unlock();
    if (exhibit->work.wait_for(kPatience) == std::future_status::ready) return exhibit->work.get();
    lock.lock();
    // The list may have changed during the wait: if another caller has begun the work at normal
    // priority, this one waits for that.
    exhibit = Find(order.key);
  }
  if (!exhibit || exhibit->isAhead) return Make(order, false, lock);
  lock.unlock();
  return exhibit->work.get();
}

// Expects the lock to be held and releases it once the work is listed.
std::shared_ptr<const Work> Gallery::Make(const Order& order, bool isAhead, std::unique_lock<std::mutex>& lock) {
  std::promise<std::shared_ptr<const Work>> promise;
  exhibits.push_front({order.key, promise.get_future().share(), isAhead});
  if (exhibits.size() > kAtHand) exhibits.pop_back();
  lock.unlock();

  auto kept = attic ? attic->Find(order.key) : std::nullopt;
  std::shared_ptr<const Work> work;
  try {
    work = std::make_shared<const Work>(kept ? std::move(*kept) : order.make());
  } catch (...) {
    lock.lock();
    // A failed work leaves the list before its future becomes ready. ForgetOld reads every ready
    // future and would throw on this one, and later requests can try again.
    std::erase_if(exhibits, [&](const Exhibit& exhibit) { return exhibit.key == order.key; });
    promise.set_exception(std::current_exception());
    throw;
  }
  // Those who wait get the work before it is written to disk.
  promise.set_value(work);
  if (attic && !kept) attic->Keep(order.key, *work);
  ForgetOld();
  return work;
}

void Gallery::ForgetOld() {
  const std::lock_guard guard(mutex);
  const std::size_t most = attic ? kBytesBesideAttic : kBytesAtHand;
  std::size_t bytes = 0;
  std::erase_if(exhibits, [&](const Exhibit& exhibit) {
    if (exhibit.work.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
    const auto& work = exhibit.work.get();
    // Dropped works count too. With a limit of 6 MB, works of 4, 3 and 1 MB leave only the first.
    bytes += work->file.size() + work->depths.size();
    return bytes > most;
  });
}

void Gallery::MakeAhead(std::function<std::vector<Order>()> orders, Urgency urgency) {
  if (!worker.joinable()) return;
  const std::lock_guard lock(mutex);
  auto& list = urgency == Urgency::Next ? next : later;
  list.push_back(std::move(orders));
  if (list.size() > kMostWaiting) list.pop_front();
  wakeUp.notify_one();
}

bool Gallery::IsWorkingAhead() { return hasLowPriority; }

void Gallery::WorkAhead(const std::stop_token& stop) {
  std::unique_lock lock(mutex);
  // The wait also returns true on a stop if orders are left, hence the second check.
  while (wakeUp.wait(lock, stop, [this] { return !next.empty() || !later.empty(); }) && !stop.stop_requested()) {
    auto& list = next.empty() ? later : next;
    const auto orders = std::move(list.front());
    list.pop_front();
    // The orders are worked out without the lock and at this thread's normal priority; only making
    // them is low.
    lock.unlock();
    // A thread that has lowered its priority can't raise it again, so each order gets a thread of its own.
    for (const Order& order : orders()) std::jthread([&] { MakeAtLowPriority(order); }).join();
    lock.lock();
  }
}

void Gallery::MakeAtLowPriority(const Order& order) try {
  // On Linux this affects the calling thread alone.
  setpriority(PRIO_PROCESS, static_cast<id_t>(gettid()), kLowPriority);
  hasLowPriority = true;
  std::unique_lock lock(mutex);
  if (!Find(order.key)) Make(order, true, lock);
} catch (const std::exception& error) {
  std::cerr << "localserver: " << order.key << " can't be painted: " << error.what() << '\n';
}

}  // namespace localserver
