#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

// The bar below a list of friends to invite: how many are chosen, how many may be, and the button that invites them.
class VelMoraInviteNavPanel final : public BasePanel {
 public:
  void SetMaxCount(int count);
  void UpdateCount(int count);

  Part<Button> buttonSendInvite{this, "buttonSendInvite"};

 private:
  Part<Label> countLabel{this, "countLabel"};
  Part<Label> maxCount{this, "maxCount"};
  int most = 1;
};

Ref<VelMoraInviteNavPanel> CreateVelMoraInviteNavPanel();
