#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct CreditAward;

// Tells which level pays credits next, and how many. Nothing in the game uses it yet.
class CreditAwardLevelPanel final : public BasePanel {
 public:
  void Init(const CreditAward& award);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }

 private:
  Part<Label> levelLabel{this, "levelLabel"};
  Part<Label> earnsLabel{this, "earnsLabel"};
  Part<Button> closeButton{this, "closeButton"};
};

Ref<CreditAwardLevelPanel> CreateCreditAwardLevelPanel();
