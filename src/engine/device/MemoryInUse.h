#pragma once
#include <cstddef>
#include <cstdint>

// Bytes in use, for the debug screens. Pictures and meshes include their copy on the graphics card.
enum class MemoryFor { Pictures, Sounds, Meshes };
std::uint64_t MemoryInUse();  // by the whole program
std::uint64_t MemoryInUse(MemoryFor kind);

// Counts the memory of the picture, sound or mesh that has this as a member.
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
