#pragma once
#include <gmock/gmock.h>

#include "engine/ui/templates/PanelCheck.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "shop/store/card/TopShopDetailCardPanel.h"

// The whole client with the card of an item over the home screen.
struct CheckoutTest : ShoppingTest {
  using Result = TopShopDetailCardCommand::Result;
  Ref<TopShopDetailCardCommand> card;

  // Opens the first item's card, with the others to page through.
  void Open(const std::vector<std::string>& gameIds) {
    std::vector<std::shared_ptr<Item>> items;
    for (const std::string& id : gameIds) items.push_back(Fetch(id)->item);
    ZazUrazLogic::SetItemList(std::make_shared<ItemList>(items));
    Open(items.front());
  }
  void Open(const std::shared_ptr<Item>& item) {
    if (card) card->Destroy();
    const auto data = std::make_shared<TopShopData>();
    data->filterData.shelf.category = item->itemCategory;
    data->filterData.hideOwned = data->filterData.hideLocked = false;
    data->SetItem(item);
    card = TopShopDetailCardCommand::Create(nullptr, data, nullptr, nullptr);
    card->Run();
    Await<TopShopDetailCardPanel>();
    Pass(0.5);
  }
  void OpenItem(const std::string& gameId) { Open(std::vector{gameId}); }
  Result Outcome() {
    AwaitEnd(card);
    card->Destroy();
    return card->result;
  }
  void Look(const std::string& picture, int width = 1334) {
    Pass(1);
    Photograph("checkout-" + picture, width);
    for (const char* name : {"ItemCard", "Comparison", "Receipt"}) {
      if (GameObject* shown = Seen(name)) EXPECT_THAT(CheckPanel(shown), testing::IsEmpty()) << picture;
    }
  }
  bool CanPress(const std::string& button) { return Seen(button) && Seen(button)->Find<Button>()->IsEnabled(); }
  void AwaitCredits(std::int32_t credits) {
    RunUntil([&] { return Me().credits == credits; });
    Pass(1);
    EXPECT_EQ(Me().credits, credits);
  }
  static const ClubItem* Club(const std::string& id) {
    const auto found = std::ranges::find(Me().clubItems, id, &ClubItem::id);
    return found == Me().clubItems.end() ? nullptr : &*found;
  }
  std::string PathOf(const std::string& gameId, const std::string& action = "") {
    return "/zazuraz/item/" + ToText(Fetch(gameId)->item->id) + action;
  }
};
