#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/PopupList.h"
#include "state/player/PlayerWide.h"
#include "ui/BasePanel.h"

class ClickListener;

// The navigation bar of a department: back, grid or detail view, and sort order.
class ZazUrazNavPanel final : public BasePanel {
 public:
  Part<PopupList> sortMenu{this, "sortMenu"};

  void SetHeaderLabel(std::string order);  // and remembers it for the next visit
  void ViewToggleVisuals();
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;
  void Update() override { dropdownDim->SetActive(sortMenu->IsOpen()); }

  static inline PlayerWide<std::string> sortOrder;

  Part<Button> backButton{this, "backButton"};
  Part<Button> gridViewButton{this, "gridViewButton"};
  Part<Button> detailViewButton{this, "detailViewButton"};
  Part<GameObject> gridViewMark{this, "gridViewMark"};
  Part<GameObject> detailViewMark{this, "detailViewMark"};
  Part<GameObject> dropdownDim{this, "dropdownDim"};
};

Ref<ZazUrazNavPanel> CreateZazUrazNavPanel();
