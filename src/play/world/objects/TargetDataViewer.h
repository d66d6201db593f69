#pragma once
#include "engine/object/Component.h"

// Shows the targets of a venue's hole as plain discs, for designing such holes. Nothing in the game uses it yet.
class TargetDataViewer final : public Component {
 public:
  void Started() override;
};
