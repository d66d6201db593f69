#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"

// On the object of a flow whose end takes along what the player has entered. The flow asks before its back key ends it,
// and the main menu before a link leads elsewhere.
//   UnsavedWork::Guard(this, [this] { return HasEntries(); });
//   if (co_await UnsavedWork::MayBeLost(Ref<BaseCommand>(this))) co_return;
class UnsavedWork final : public Component {
 public:
  static void Guard(const BaseCommand* flow, std::function<bool()> exists = [] { return true; });
  static bool IsOpen();                                      // in any flow
  static RoutineOf<bool> MayBeLost(Ref<BaseCommand> asker);  // as the player says

 private:
  std::function<bool()> exists;
};
