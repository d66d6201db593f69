#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Offers a new version, or demands it.
class UpdatePanel final : public BasePanel {
 public:
  void Init(bool isHardUpdate);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<GameObject> hardParent{this, "hardParent"};
  Part<GameObject> softParent{this, "softParent"};
  Part<Button> hardUpdateNowButton{this, "hardUpdateNowButton"};
  Part<Button> softUpdateNowButton{this, "softUpdateNowButton"};
  Part<Button> softUpdateLaterButton{this, "softUpdateLaterButton"};
  Part<Label> restartMessage{this, "restartMessage"};
};

Ref<UpdatePanel> CreateUpdatePanel();
