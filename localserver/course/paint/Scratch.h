#pragma once
#include <mutex>
#include <vector>

// A large array that hands its memory on to the next one of its kind. Fresh memory from the system would take a quarter
// of a picture's time.
template <typename Value>
class Scratch {
 public:
  explicit Scratch(std::size_t size) {
    {
      const std::lock_guard lock(mutex);
      if (!spare.empty()) {
        values = std::move(spare.back());
        spare.pop_back();
      }
    }
    values.assign(size, Value{});
  }
  Scratch(const Scratch&) = delete;
  ~Scratch() {
    const std::lock_guard lock(mutex);
    if (spare.size() * values.capacity() * sizeof(Value) < kMostSpareBytes) spare.push_back(std::move(values));
  }

  Value& operator[](std::size_t index) { return values[index]; }
  const Value& operator[](std::size_t index) const { return values[index]; }
  std::size_t size() const { return values.size(); }

 private:
  static constexpr std::size_t kMostSpareBytes = 50'000'000;
  static inline std::mutex mutex;
  static inline std::vector<std::vector<Value>> spare;
  std::vector<Value> values;
};
