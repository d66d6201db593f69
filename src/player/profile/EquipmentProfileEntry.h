#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/widgets/TimerLabel.h"

struct Item;

// An item in a player's bag.
class EquipmentProfileEntry final : public TemplateParts {
 public:
  void Init(const std::shared_ptr<const Item>& item);
  void InitWithoutSpecs(const std::shared_ptr<const Item>& item);  // without the button for details

  std::shared_ptr<const Item> zazUrazItem;
  Part<Button> buyNowButton{this, "buyNowButton"};  // opens the item's details

 private:
  Part<GUIStreamedTexture> itemTexture{this, "itemTexture"};
  Part<Label> descLabel{this, "descLabel"};
  Part<Widget> stateColor{this, "stateColor"};  // differs for rented and owned items
  Part<GameObject> rentalSection{this, "rentalSection"};
  Part<TimerLabel> rentalTimer{this, "rentalTimer"};
};
