#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;

// The two memberships side by side.
class UpgradeMembershipPanel final : public BasePanel {
 public:
  // A membership without a price isn't for sale and can't be chosen.
  void Init(std::optional<std::int32_t> plusPrice, std::optional<std::int32_t> premierPrice);
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> plusButton{this, "plusButton"};
  Part<Button> premierButton{this, "premierButton"};
  Part<Button> upgradeToPremierButton{this, "upgradeToPremierButton"};

 private:
  Part<Label> plusCostLabel{this, "plusCostLabel"};
  Part<Label> premierCostLabel{this, "premierCostLabel"};
  Part<GameObject> alreadyPlusParent{this, "alreadyPlusParent"};
  Part<Label> timeLeftLabel{this, "timeLeftLabel"};
};

Ref<UpgradeMembershipPanel> CreateUpgradeMembershipPanel();
