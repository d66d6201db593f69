#pragma once
#include "engine/object/GameObject.h"

class TopShopMainPanel;
struct Item;

// Picking two tiles of a page to see them side by side.
class TopShopComparison final : public Component {
 public:
  void Init(TopShopMainPanel* panel) { mainPanel = panel; }
  bool IsOn() const { return isOn; }
  void Start();
  void End();
  void Pick(const Item& item);  // or unpick it
  void UnpickSecond();

 private:
  void Destroyed() override;
  void MarkPicks();

  Weak<TopShopMainPanel> mainPanel;
  bool isOn = false;
};
