#pragma once
#include <initializer_list>
#include <vector>

#include "core/commands/FlowGuard.h"

class BasePanel;

// Hides panels as long as this object exists; null panels are skipped. A panel becomes visible again when its last
// `Covered` is destroyed, unless it is hidden for another reason.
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
