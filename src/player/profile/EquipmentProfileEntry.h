#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/widgets/TimerLabel.h"

struct Item;

// Something that a player has in the bag.
class EquipmentProfileEntry final : public TemplateParts {
 public:
  void Init(const std::shared_ptr<const Item>& item);
  void InitWithoutSpecs(const std::shared_ptr<const Item>& item);  // there is nothing more to read about it

  std::shared_ptr<const Item> zazUrazItem;
  Part<Button> buyNowButton{this, "buyNowButton"};  // leads to more about it

 private:
  Part<GUIStreamedTexture> itemTexture{this, "itemTexture"};
  Part<Label> descLabel{this, "descLabel"};
  Part<Widget> stateColor{this, "stateColor"};  // tells rented ones from the player's own
  Part<GameObject> rentalSection{this, "rentalSection"};
  Part<TimerLabel> rentalTimer{this, "rentalTimer"};
};
