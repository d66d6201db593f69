/*
 * Fills the sort menu, marks the current view and hands out a listener for the bar's buttons. The
 * chosen order is kept in a static value, so a new panel starts with the order of the previous
 * visit.
 */
#include "shop/catalogue/classic/panels/ZazUrazNavPanel.h"

#include "core/strings/EnumConverter.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateZazUrazNavPanel, ZazUrazNavPanel, "ClassicStore/ZazUrazNavPanel", BaseWidth)

void ZazUrazNavPanel::Created() {
  using enum ItemSortOrder;
  std::vector<std::string> orders;
  // This is the order in the menu. The first entry is also the one shown when no order has been
  // remembered.
  for (const ItemSortOrder order : {All, LevelDescending, Price, PriceDescending, Newest, Brand}) {
    orders.push_back(EnumConverter::ZazUrazSearchToString(order));
  }
  sortMenu->SetItems(orders);
  sortMenu->SetValue(sortOrder->empty() ? orders.front() : *sortOrder);
}

void ZazUrazNavPanel::SetHeaderLabel(std::string order) {
  *sortOrder = order;
  sortMenu->SetValue(std::move(order));
}

void ZazUrazNavPanel::ViewToggleVisuals() {
  // Reads the current view type, so it has to be called again after each change of view.
  gridViewMark->SetActive(*ZazUrazLogic::viewType == ZazUrazLogic::ViewType::Grid);
  detailViewMark->SetActive(*ZazUrazLogic::viewType == ZazUrazLogic::ViewType::Detail);
}

Ref<ClickListener> ZazUrazNavPanel::CreateClickListener() const {
  return ListenTo(backButton, gridViewButton, detailViewButton);
}
