/*
 * Creates the score list as a component of a new object under the given parent; its display and
 * scrolling go to NotBuilt.
 */
#pragma once
#include "core/NotBuilt.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// The score list of a game of two.
class MPScorecardEntry final : public TemplateParts {
 public:
  static Ref<MPScorecardEntry> Create(GameObject* parent) {
    return GameObject::Create("MPScorecardEntry", parent)->Add<MPScorecardEntry>();
  }
  void Init(bool /*inGame*/, bool /*disableTimer*/) { NotBuilt("multiplayer: the score list of two players"); }
  Routine AdjustScroll() { co_return NotBuilt("multiplayer: scrolling the score list of two players"); }

  // Optional, so check that it exists before use.
  Part<Button> addFriendButton{this, "addFriendButton", Optional};
};
