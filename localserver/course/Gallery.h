#pragma once
#include <condition_variable>
#include <deque>
#include <functional>
#include <future>
#include <memory>
#include <thread>

#include "course/Attic.h"

// Sees to it that a work is made once, however many ask for it at the same time, and keeps the last ones at hand.
class Gallery {
 public:
  using Maker = std::function<Work()>;
  struct Order {
    std::string key;
    Maker make;
  };
  enum class Urgency { Next, Later };

  // Without a folder nothing outlasts the server and nothing is made ahead.
  explicit Gallery(const std::filesystem::path& cacheFolder, bool worksAhead = true);

  std::shared_ptr<const Work> Get(const Order& order);

  // Returns at once. The function is called in the background, and what it orders is made at a low priority.
  void MakeAhead(std::function<std::vector<Order>()> orders, Urgency urgency);
  static bool IsWorkingAhead();  // whether the calling thread is one of those with a low priority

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
  std::mutex mutex;              // of the three lists
  std::deque<Exhibit> exhibits;  // the newest first
  std::deque<std::function<std::vector<Order>()>> next, later;
  std::condition_variable_any wakeUp;
  std::jthread worker;
};
