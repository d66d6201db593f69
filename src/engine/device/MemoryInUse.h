#pragma once
#include <cstddef>
#include <cstdint>

// Bytes in use, for the debug screens. Pictures and meshes count with what the graphics card keeps of them.
enum class MemoryFor { Pictures, Sounds, Meshes };
std::uint64_t MemoryInUse();  // by the whole program
std::uint64_t MemoryInUse(MemoryFor kind);

// What one picture, sound or mesh has of it: a member of each.
class MemoryShare final {
 public:
  explicit MemoryShare(MemoryFor kind) : kind(kind) {}
  ~MemoryShare() { Set(0); }
  MemoryShare(const MemoryShare&) = delete;
  MemoryShare& operator=(const MemoryShare&) = delete;

  void Set(std::size_t newBytes);

 private:
  const MemoryFor kind;
  std::size_t bytes = 0;
};
