#pragma once
#include "core/commands/FlowGuard.h"

// While there is one, a player waits for files and can do nothing else: without a line they are asked for one, also for
// files that are only decoration.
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
