#pragma once
#include <initializer_list>
#include <vector>

#include "core/commands/FlowGuard.h"

class BasePanel;

// Panels that are out of sight while something is in front of them; absent ones are skipped. They are seen again once
// the last cover has gone, unless there is another reason to hide them.
//   const Covered below{homePanel, detailsPanel};
//   co_await Call(SetOfTheWeekCommand::Create(this, clubs));
class Covered final : public FlowGuard {
 public:
  Covered(std::initializer_list<BasePanel*> panels) : Covered(std::vector(panels)) {}
  explicit Covered(const std::vector<BasePanel*>& panels);
  Covered(Covered&&) = default;
  ~Covered();

 private:
  std::vector<Weak<BasePanel>> covered;
};
