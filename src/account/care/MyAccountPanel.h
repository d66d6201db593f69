#pragma once
#include "engine/ui/Label.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Nothing in the game uses it yet.
class MyAccountPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;  // every button

 private:
  void Created() override;

  PartList<Label> questions{this, "questions"};
  PartList<Label> answers{this, "answers"};
};

Ref<MyAccountPanel> CreateMyAccountPanel();
