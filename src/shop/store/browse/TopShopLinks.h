#pragma once
#include "engine/object/GameObject.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ZazUrazLogic.h"

class TopShopCommand;
class TopShopListing;
class TopShopMainPanel;
class TopShopPages;
struct Billboard;
struct DeepLinkPromoAsset;

// Opens the store at a page or an item: from a link, a promotion or one of its own billboards.
class TopShopLinks final : public Component {
 public:
  void Init(TopShopCommand* ofStore, TopShopMainPanel* panel, TopShopPages* itsPages, TopShopListing* list);

  Routine Open(ZazUrazDeepLink link);
  Routine OpenPromotion(std::shared_ptr<DeepLinkPromoAsset> asset);
  Routine HandleBillboard(Billboard billboard);
  static std::shared_ptr<DeepLinkPromoAsset> TakePendingPromotion();

 private:
  using Department = ZazUrazLogic::ZazUrazDepartment;

  Routine OpenPage(ZazUrazLogic::Shelf shelf, std::vector<std::string> brands = {});
  RoutineOf<std::shared_ptr<Item>> FindItem(ZazUrazDeepLink link);
  RoutineOf<std::shared_ptr<Item>> LoadItem(std::string id);
  Routine ShowLinkedItem(std::shared_ptr<Item> item);
  Routine ShowLoadedPage(std::shared_ptr<Item> item);  // and opens the item, unless there is none
  Routine OpenItem(std::shared_ptr<Item> item);
  Routine ShowCategory(ItemCategory category);
  Routine ShowBillboardsCategory(Billboard billboard);

  Weak<TopShopCommand> store;
  Weak<TopShopMainPanel> mainPanel;
  Weak<TopShopPages> pages;
  Weak<TopShopListing> listing;
};
