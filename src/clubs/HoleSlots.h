#pragma once
#include "engine/object/Component.h"

// A hole that the player can drag into a course of their own.
class CC_HoleEntry final : public Component {};

// A place of that course.
class CC_EmptyHoleSlot final : public Component {
 public:
  Weak<CC_HoleEntry> entry;  // the hole placed here
};
