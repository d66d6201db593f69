#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"

// Marks a flow that would lose the player's input when it ends. The flow asks the player before its back key ends it,
// and the main menu asks before a link leads elsewhere.
//   UnsavedWork::Guard(this, [this] { return HasEntries(); });
//   if (co_await UnsavedWork::MayBeLost(Ref<BaseCommand>(this))) co_return;
class UnsavedWork final : public Component {
 public:
  static void Guard(const BaseCommand* flow, std::function<bool()> exists = [] { return true; });
  static bool IsOpen();                                      // in any flow
  static RoutineOf<bool> MayBeLost(Ref<BaseCommand> asker);  // asks the player

 private:
  std::function<bool()> exists;
};
