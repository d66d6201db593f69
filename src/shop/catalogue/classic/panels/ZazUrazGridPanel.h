#pragma once
#include "shop/catalogue/classic/panels/ZazUrazCardList.h"

// The cards of a department over the whole screen.
class ZazUrazGridPanel final : public ZazUrazCardList {
 public:
  void SetTitle(const std::string& title) { panelTitle->SetText(title); }
  void Reset() override;

 private:
  Part<Label> panelTitle{this, "panelTitle"};
  Part<GameObject> noItemsParent{this, "noItemsParent"};
};

Ref<ZazUrazGridPanel> CreateZazUrazGridPanel();
