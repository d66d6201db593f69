#pragma once
#include "engine/ui/Label.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "net/records/ShootoutData.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ShootoutsSelectActiveButton final : public TemplateParts {
 public:
  void Init(const ShootoutData& data);

  ShootoutData shootout;

 private:
  Part<Label> label{this, "label"};
};

// Lets the player choose between several active shootouts. The flow opens the one being played without asking.
// Nothing in the game uses it yet.
class ShootoutsSelectActivePanel final : public BasePanel {
 public:
  void Init(const std::vector<ShootoutData>& shootouts);

  const Ref<ClickListener> clickListener = New<ClickListener>();  // `ShootoutsSelectActiveButton`s

 private:
  Part<GameObject> grid{this, "grid"};
  Part<ShootoutsSelectActiveButton> buttonTemplate{this, "buttonTemplate"};
};

Ref<ShootoutsSelectActivePanel> CreateShootoutsSelectActivePanel();
