#pragma once
#include "core/commands/FlowGuard.h"

// Marks that the player can only wait for files. If the connection is lost, the player is asked to restore it, even for
// decorative files.
//   const FilesAwaited awaited;
//   co_await Call(figures);
class FilesAwaited final : public FlowGuard {
 public:
  FilesAwaited() { ++*count; }
  FilesAwaited(const FilesAwaited&) = delete;
  ~FilesAwaited() { --*count; }
  static bool AreAny() { return *count > 0; }

 private:
  static inline ProcessWide<int> count{0};
};
