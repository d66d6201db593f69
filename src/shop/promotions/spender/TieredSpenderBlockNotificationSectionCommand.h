#pragma once
#include <set>

#include "core/commands/TypedBaseCommand.h"

// From its run until it is destroyed, the award screen of the event that rewards spending doesn't come up by itself.
class TieredSpenderBlockNotificationSectionCommand final
    : public TypedBaseCommand<TieredSpenderBlockNotificationSectionCommand> {
 public:
  static bool Any() { return !sections->empty(); }

 private:
  void OnRun() override { sections->insert(this); }
  void Destroyed() override { sections->erase(this); }

  static inline ProcessWide<std::set<const BaseCommand*>> sections;
};
