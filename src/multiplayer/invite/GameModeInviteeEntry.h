#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/records/ActorData.h"

// A player who can be invited to a lobby. `FindInParents` leads from its buttons to the row.
class GameModeInviteeEntry final : public TemplateParts {
 public:
  ActorData actor;

  void Init(const ActorData& actorData);

  Part<Button> inviteButton{this, "inviteButton"};
  Part<Button> infoButton{this, "infoButton", Optional};

 private:
  Part<Label> inviteeName{this, "inviteeName"};
  Part<Sprite> onlineStatus{this, "onlineStatus"};
};
