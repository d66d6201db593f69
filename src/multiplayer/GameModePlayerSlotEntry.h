#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// The place of one player in a lobby.
class GameModePlayerSlotEntry final : public TemplateParts {
 public:
  void HideAddFriend() { addFriendButton->gameObject->SetActive(false); }

  Part<Button> addFriendButton{this, "addFriendButton"};
};
