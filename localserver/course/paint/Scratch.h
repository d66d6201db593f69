#pragma once
#include <chrono>
#include <map>
#include <memory>
#include <mutex>
#include <type_traits>

namespace localserver {

// Memory that is reused from picture to picture. Allocating it each time would take a quarter of the painting time.
class SpareMemory {
 public:
  struct Block {
    std::size_t size = 0;
    std::unique_ptr<std::byte[]> bytes;
  };

  static Block Take(std::size_t size);
  static void GiveBack(Block block);
  static void ForgetUnused();  // frees blocks that were unused for some seconds

 private:
  struct Spare {
    std::unique_ptr<std::byte[]> bytes;
    std::chrono::steady_clock::time_point since;
  };
  static inline std::mutex mutex;
  static inline std::multimap<std::size_t, Spare> spares;  // by size, the latest returned first
};

// A large array for as long as a picture is being painted.
template <typename Value>
class Scratch {
  static_assert(std::is_trivially_destructible_v<Value>);

 public:
  explicit Scratch(std::size_t size)
      : count(size),
        block(SpareMemory::Take(size * sizeof(Value))),
        values(reinterpret_cast<Value*>(block.bytes.get())) {
    std::uninitialized_fill_n(values, count, Value{});
  }
  Scratch(const Scratch&) = delete;
  ~Scratch() { SpareMemory::GiveBack(std::move(block)); }

  Value& operator[](std::size_t index) { return values[index]; }
  const Value& operator[](std::size_t index) const { return values[index]; }
  std::size_t size() const { return count; }

 private:
  const std::size_t count;
  SpareMemory::Block block;
  Value* const values;
};

}  // namespace localserver
