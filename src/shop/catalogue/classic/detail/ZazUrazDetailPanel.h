#pragma once
#include "engine/data/DateTime.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailViews.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailsListPanel.h"

// A frame with a close button for a detail view over another screen, smaller on wide screens. Nothing in the game uses
// it yet.
class ZazUrazDetailsWrapperPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;

  Part<GameObject> largeWrapper{this, "largeWrapper"};
  Part<GameObject> smallWrapper{this, "smallWrapper"};
  Part<Button> closeButtonLargeWrapper{this, "closeButtonLargeWrapper"};
  Part<Button> closeButtonSmallWrapper{this, "closeButtonSmallWrapper"};
};

// The department's list, a detail view for each item type, and the countdown of the discount on a rented club.
class ZazUrazDetailPanel final : public BasePanel {
 public:
  Part<ZazUrazDetailsListPanel> list{this, "list"};
  Part<Button> swapButton{this, "swapButton"};

  ZazUrazDetailViewPanel* GetDetailPanel() const;  // for the current department, or null
  void ShowOnly(const ZazUrazDetailViewPanel* view);
  void RefreshLabels();
  void RefreshPanel();
  void Cancelled();  // called when a page of the purchase flow was closed

  // For an item that is shown over another screen, without the list and with a close button.
  bool ShowStandardPanelOnly();  // returns `MathHelper::DoWeNeedBiggerPanels()`
  void HideDetailsSubsections(bool hide);
  void UpdateAnchor(int yOffset);  // moves the panel's lower edge
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Update() override;
  void UpdateDiscountHeader();
  void DisableDiscountHeader();

  Part<Widget> bottomWidget{this, "bottomWidget"};
  Part<GameObject> header{this, "header"};
  Part<GameObject> standardSection{this, "standardSection"};
  PartList<GameObject> expandedSection{this, "expandedSection"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Label> panelTitle{this, "panelTitle"};
  Part<Label> itemName{this, "itemName"};
  Part<GameObject> headerDiscount{this, "headerDiscount"};
  Part<Label> discountLabel{this, "discountLabel"};
  Part<ZazUrazDetailViewClubsPanel> clubsView{this, "clubsView"};
  Part<ZazUrazDetailViewBallsPanel> ballsView{this, "ballsView"};
  Part<ZazUrazDetailViewAccessoriesPanel> accessoriesView{this, "accessoriesView"};
  Part<ZazUrazDetailViewGearPanel> gearView{this, "gearView"};
  Part<ZazUrazDetailViewClubSetPanel> clubSetsView{this, "clubSetsView"};
  DateTime discountItemExpireTime;
};

Ref<ZazUrazDetailPanel> CreateZazUrazDetailPanel();
Ref<ZazUrazDetailsWrapperPanel> CreateZazUrazWrapperPanel();
