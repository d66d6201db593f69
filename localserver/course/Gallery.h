#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <future>
#include <memory>
#include <thread>

#include "course/Attic.h"

namespace localserver {

// Makes each file only once, even if several threads ask for it at the same time, and caches the latest ones.
class Gallery {
 public:
  using Maker = std::function<Work()>;
  struct Order {
    std::string key;
    Maker make;
  };
  enum class Urgency { Next, Later };

  // Without a folder, nothing is cached on disk or made ahead.
  explicit Gallery(const std::filesystem::path& cacheFolder, bool worksAhead = true);

  std::shared_ptr<const Work> Get(const Order& order);

  // Returns at once. `orders` is called in the background, and the files that it orders are made at low priority.
  void MakeAhead(std::function<std::vector<Order>()> orders, Urgency urgency);
  static bool IsWorkingAhead();  // true on the threads that make files ahead

 private:
  struct Exhibit {
    std::string key;
    std::shared_future<std::shared_ptr<const Work>> work;
    bool isAhead;  // made at a low priority
  };

  std::optional<Exhibit> Find(const std::string& key) const;
  std::shared_ptr<const Work> Make(const Order& order, bool isAhead, std::unique_lock<std::mutex>& lock);
  void ForgetOld();
  void WorkAhead(const std::stop_token& stop);
  void MakeAtLowPriority(const Order& order);

  std::optional<Attic> attic;
  std::mutex mutex;              // guards the three lists
  std::deque<Exhibit> exhibits;  // the newest first
  std::deque<std::function<std::vector<Order>()>> next, later;
  std::condition_variable_any wakeUp;
  std::jthread worker;
};

}  // namespace localserver
