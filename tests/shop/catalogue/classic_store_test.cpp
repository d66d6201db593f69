/*
 * Plays through the classic store against the test server: browsing, buying, renting, gifts,
 * discounts and apparel. A test signs in, leaves the main menu and opens the store, either at its
 * home page or through a promotion link, then clicks its way on by object name. Results are read
 * from labels on the screen, from the player's state and from the server's log. Credits, coins and
 * the log add up over a test, so later checks include earlier purchases.
 */
#include "core/commands/InputLock.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "menu/TopMainMenuCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/classic/ZazUrazCommand.h"
#include "shop/catalogue/classic/detail/ZazUrazDetailPanel.h"
#include "shop/catalogue/classic/panels/ZazUrazGridPanel.h"
#include "shop/catalogue/classic/panels/ZazUrazHomePanel.h"
#include "shop/catalogue/classic/panels/ZazUrazTypePanel.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/equipment/rentals/RentalNoticePanel.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/packs/SponsorshipPackOpeningCommand.h"
#include "shop/promotions/DeepLinkPromoAsset.h"

namespace {
struct ClassicShopping : ShoppingTest {
  Ref<ZazUrazCommand> store;

  void Begin(const std::string& name = "Robin", const std::string& password = "green18") {
    StartClient(name, password);
    LeaveHome();
  }
  void LeaveHome() {
    GoHome();
    Photograph("classic-before");  // creates the graphics that the cards need
    Find<TopMainMenuCommand>()->Destroy();
  }
  void Open() {
    // A test may open the store again in the middle; the previous one is destroyed first. There is
    // none on the first call.
    if (store) store->Destroy();
    world.Step();
    store = ZazUrazCommand::Create(nullptr);
    store->Run();
  }
  // The link must be in place before Open, as the new store follows it when it runs.
  void OpenPromotion(PromoType type, const std::string& target) {
    *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::LinkedPromoAsset;
    *ZazUrazLogic::deepLinkedPromoAsset = std::make_shared<DeepLinkPromoAsset>(type, target);
    Open();
  }
  void OpenItem(const std::string& gameId) {
    OpenPromotion(PromoType::ZazUraz_ItemById, gameId);
    AwaitItem(gameId);
  }
  void AwaitItem(const std::string& gameId) {
    SCOPED_TRACE("await " + gameId);
    // The label alone isn't enough, because the page of the previous item has one of the same
    // name. It is tested first, so that the selected item is read only once a detail page is up.
    RunUntil([&] { return Seen("itemName") && (*ZazUrazLogic::selectedItem)->gameObjectId == gameId; });
    Pass(1);
  }
  std::vector<std::shared_ptr<Item>> Cards() {
    Pass(1);
    std::vector<std::shared_ptr<Item>> items;
    for (const auto* card : world.Root()->FindAllInChildren<ZazUrazRecommendedItem>()) {
      items.push_back(card->zazUrazItem);
    }
    return items;
  }
  // Scrolls the card into view before clicking it. A missing card is recorded as a failure, but
  // the test goes on.
  void ClickCard(const std::string& gameId) {
    Pass(1);
    for (const auto* card : world.Root()->FindAllInChildren<ZazUrazRecommendedItem>()) {
      if (card->zazUrazItem->gameObjectId != gameId) continue;
      card->gameObject->FindInParents<ScrollView>()->Reveal(card->gameObject);
      return Click(card->gameObject->name);
    }
    ADD_FAILURE() << "no card of " << gameId;
  }
  void AwaitPagesGone() {
    RunUntil([&] { return !Find<PurchaseFlowCommand>(); });
    Pass(1);
  }
  // "4,200" is read as 4200. After a failure the label may be missing, and std::stoi would throw
  // on its text, so 0 is returned instead.
  int Number(const char* name) { return HasFailure() ? 0 : std::stoi(ReplaceAll(TextOf(name), ",", "")); }
  // Counts equipped clubs by the start of their id, so that a whole set can be counted at once.
  static int InBag(std::string_view idStart) {
    return int(std::ranges::count_if(
        Me().clubItems, [&](const ClubItem& club) { return club.isEquipped && club.id.starts_with(idStart); }));
  }
};
}  // namespace

TEST_F(ClassicShopping, BrowsesSortsAndFiltersClubs) {
  Begin();
  Open();
  Await<ZazUrazHomePanel>();
  Look("classic-home");
  Click("ButtonSellBack");
  Click("ButtonClubs");
  Look("classic-types");
  Click("ClubType_Drivers");
  Await<ZazUrazGridPanel>();
  // Cards for locked clubs are hidden at first, so showing them must make the list longer.
  const std::size_t unlocked = Cards().size();
  Click("lockedItemReference");
  EXPECT_GT(Cards().size(), unlocked);
  Click("Sort_Dropdown");
  Look("classic-sort");
  Click(StringTable::GetString("ItemSortOrder.Price"));
  EXPECT_TRUE(std::ranges::is_sorted(Cards(), {}, &Item::Price));
  Look("classic-grid");

  ClickCard("JEX_12_01_Driver");
  AwaitItem("JEX_12_01_Driver");
  EXPECT_EQ(TextOf("playerName"), "Marlow");
  Look("classic-driver");
  ClickCard("JEX_BREEZE_Driver");
  AwaitItem("JEX_BREEZE_Driver");
  // Swapping returns to the item that was viewed before this one.
  Click("ButtonSwap");
  AwaitItem("JEX_12_01_Driver");

  Click("ButtonBack");
  Await<ZazUrazGridPanel>();
  const std::size_t listed = Cards().size();
  // The item is given to the player directly, without a purchase. Hiding owned items must then
  // remove exactly that one card.
  PlayerLogic::AddOwnedItem(Cards().front()->id);
  Click("hideOwnedCheckbox");
  EXPECT_EQ(Cards().size(), listed - 1);
  Click("ButtonBack");
  Click("ClubType_Bundles");
  Await<ZazUrazGridPanel>();
  Click("ButtonDetail");
  EXPECT_GT(Number("purchasedSeparatelyCost"), 0);
  Look("classic-set");
}

TEST_F(ClassicShopping, EachDepartmentAndBrandListsItsOwnItems) {
  Begin();
  Open();
  const std::pair<const char*, ItemType> departments[] = {
      {"ButtonBalls", ItemType::Ball}, {"ButtonAccessories", ItemType::Snack}, {"ButtonApparel", ItemType::Gear}};
  for (const auto& [button, type] : departments) {
    Click(button);
    Await<ZazUrazGridPanel>();
    const auto cards = Cards();
    // This has to stop the test, since front() on an empty list is undefined.
    ASSERT_FALSE(cards.empty()) << button;
    EXPECT_EQ(cards.front()->itemType, type) << button;
    Look(std::string("classic-") + button);
    Click("ButtonBack");
  }
  Click("ButtonBrands");
  Look("classic-brands");
  Click("Brand_FOXWIND");
  Await<ZazUrazGridPanel>();
  EXPECT_EQ(TextOf("panelTitle"), "Foxwind");
  for (const auto& item : Cards()) EXPECT_EQ(item->brand->brandCode, "FOXWIND");

  // If a brand can't be loaded, the player returns to the previous screen with its list.
  Click("ButtonBack");
  // The button must be there before its brand's id can be read for the fault below.
  RunUntil([&] { return Seen("Brand_MAX"); });
  // Kept from before the failed load, to compare with the list that is current afterwards.
  const auto before = *ZazUrazLogic::itemsList;
  // The path ends in this brand's id, so the error is aimed at its list.
  server.Fault("kind=apiError&value=ZazUraz_ItemNotFound&operation=/zazuraz/items/brand/" +
               ToText(Seen("Brand_MAX")->Find<ZazUrazBrandItem>()->brand.id));
  Click("Brand_MAX");
  CloseDialog();
  RunUntil([&] { return Seen("Brand_MAX"); });
  EXPECT_EQ(*ZazUrazLogic::itemsList, before);

  // The target isn't a usable brand id. The store must still be left with one press and come to
  // its end.
  OpenPromotion(PromoType::ZazUraz_Brand, "no id");
  Click("ButtonBack");
  AwaitEnd(store);
}

TEST_F(ClassicShopping, PromotionsOpenTheirTargetsAndTheBackKeyLeadsOutStepByStep) {
  Begin();
  Open();
  Click("ZazUrazFeaturedItem_1");
  Await<ZazUrazGridPanel>();
  EXPECT_EQ(TextOf("panelTitle"), "Duneway");
  ClickCard("JEX_PLUMB_Putter");
  AwaitItem("JEX_PLUMB_Putter");
  Click("ButtonBuy");
  Await<PurchaseFlowPanel>();
  // The back key closes the purchase page only; the item's page stays. The next press leads to the
  // grid, which must still show the same promotion.
  PressBack();
  AwaitPagesGone();
  EXPECT_TRUE(Seen("itemName"));
  PressBack();
  Await<ZazUrazGridPanel>();
  EXPECT_EQ(TextOf("panelTitle"), "Duneway");

  {
    // While the lock names the store, the back key does nothing. It is released at the end of this
    // block, so the next press works again.
    const InputLock lock({store});
    PressBack();
    EXPECT_TRUE(Find<ZazUrazGridPanel>());
  }
  PressBack();
  Await<ZazUrazTypePanel>();
  PressBack();
  Click("ZazUrazFeaturedItem_2");
  Await<ZazUrazGridPanel>();
  for (const auto& item : Cards()) EXPECT_EQ(item->itemCategory, ItemCategory::PremiumBalls);
  Click("ButtonDetail");
  TextOf("itemName");
  Find<ZazUrazDetailPanel>()->ShowStandardPanelOnly();
  Find<ZazUrazDetailPanel>()->UpdateAnchor(140);
  Look("classic-standard-only");
  EXPECT_FALSE(Seen("hideOwnedCheckbox"));
  PressBack();
  Await<ZazUrazGridPanel>();
  PressBack();
  Await<ZazUrazHomePanel>();
  // From the home page, one more press ends the store itself.
  PressBack();
  AwaitEnd(store);
}

TEST_F(ClassicShopping, APutterOrIronsGoIntoTheBagAndADriverOpensTheEquipment) {
  Begin();
  OpenItem("JEX_PLUMB_Putter");
  Click("ButtonBuy");
  const int price = Number("costLabel");
  Look("purchase-club");
  // One credit too few: the client refuses with a dialog, and no purchase request reaches the
  // server.
  Me().credits = price - 1;
  Click("Button_Dynamic_Purchase");
  CloseDialog();
  EXPECT_EQ(Sent("purchase"), 0);
  // Back to a balance that covers the price; the sum below is based on it.
  Me().credits = 4200;
  Click("Button_Dynamic_Purchase");
  RunUntil([&] { return Seen("Button_Equip_Now"); });
  Look("purchase-confirmation");
  Click("Button_Equip_Now");
  AwaitPagesGone();
  EXPECT_EQ(Me().credits, 4200 - price);
  // The new putter takes the place of the old one instead of joining it.
  EXPECT_EQ(InBag("JEX_PLUMB_Putter"), 1);
  EXPECT_EQ(InBag("JEX_08_01_Putter"), 0);
  EXPECT_EQ(Seen("ButtonBuy")->FindInChildren<Label>()->Text(), "Yours");

  OpenItem("JEX_BREEZE_IRON_SET");
  Click("ButtonBuy");
  Click("Button_Dynamic_Purchase");
  Click("Button_Equip_Now");
  AwaitPagesGone();
  // One purchase puts seven irons into the bag, and the old iron has to leave it.
  EXPECT_EQ(InBag("JEX_BREEZE_Iron"), 7);
  EXPECT_EQ(InBag("JEX_08_01_7I"), 0);

  OpenItem("JEX_12_01_Driver");
  Click("ButtonBuy");
  Click("Button_Dynamic_Purchase");
  Click("Button_Equip_Now");
  // Unlike the putter and the irons, a driver leads to the equipment screen. The store is only
  // suspended meanwhile.
  Await<TopEquipmentCommand>();
  Pass(3);
  EXPECT_TRUE(store->IsSuspended());
  Look("classic-equipment");
  // Goes back until the equipment screen is gone, with a limit of three presses so that a screen
  // that won't close fails the test rather than hanging it.
  for (int step = 0; step < 3 && Find<TopEquipmentCommand>(); ++step) {
    Click("ButtonBack");
    Pass(3);
  }
  // The store resumes on the item that was left.
  EXPECT_TRUE(store->IsRunning());
  EXPECT_EQ(TextOf("itemName"), "Gale driver");
  EXPECT_TRUE(Seen("ButtonGrid"));
}

TEST_F(ClassicShopping, BallsAndAccessoriesAreBoughtInTheChosenOption) {
  Begin();
  OpenItem("JEX_BALL_STARLING_OPTION_SET");
  Look("classic-ball");
  // With several options, the first press asks for one. Once it is chosen, the second press opens
  // the purchase page.
  Click("ButtonBuy");
  Look("classic-picker");
  Click("Option_1");
  // The picker has to be gone before the next click, which is meant for the page beneath it.
  RunUntil([&] { return !Find<ZazUrazOptionPicker>(); });
  Click("ButtonBuy");
  Type("packsInput", "3");
  const int total = Number("totalCostLabel");
  // The total is the price of one pack times the three packs typed in.
  EXPECT_EQ(total, 3 * Number("costLabel"));
  Look("purchase-balls");
  Click("Button_Dynamic_Purchase");
  Click("Button_Equip_Now");
  AwaitPagesGone();
  EXPECT_EQ(Me().credits, 4200 - total);
  EXPECT_EQ(CallsOf("SaveBag"), 1);

  OpenItem("JEX_XP_BOOST_OPTION_SET");
  Click("ButtonOption");
  Click("Option_1");
  RunUntil([&] { return !Find<ZazUrazOptionPicker>(); });
  const int price = Number("price");
  Look("classic-accessory");
  Click("ButtonBuy");
  Click("Button_Dynamic_Purchase");
  // Sent counts over the whole log, so 2 means the balls and this accessory.
  RunUntil([&] { return Sent("purchase") == 2; });
  Pass(5);
  // Both purchases have come off the starting balance of 4200.
  EXPECT_EQ(Me().credits, 4200 - total - price);

  OpenItem("JEX_LEVEL_UP_OPTION_SET");
  Click("ButtonBuy");
  EXPECT_EQ((*ZazUrazLogic::purchaseItem)->itemGroupItems.at(0).itemGroupKey, "10-19 Level");
}

TEST_F(ClassicShopping, RentsForCreditsOrCoinsAndSendsGifts) {
  Begin();
  OpenItem("JEX_PLUMB_Putter");  // the putter's sale price doesn't lower its rent
  Click("ButtonRent");
  const int rent = Number("costLabel");
  Look("purchase-rental");
  Click("Button_Dynamic_Purchase");
  Click("Button_Dynamic_Confirm");
  AwaitPagesGone();
  Pass(20);  // until the server has sent its own balance
  // The server's balance must agree with what the client had already deducted.
  EXPECT_EQ(Me().credits, 4200 - rent);

  Click("ButtonGift");
  Type("playerNameInput", "Nobody");
  Click("Button_Dynamic_Purchase");
  Look("purchase-no-recipient");
  CloseDialog();
  AwaitPagesGone();
  Click("ButtonGift");
  Type("playerNameInput", "Marlow");
  Look("purchase-gift");
  Click("Button_Dynamic_Purchase");
  AwaitPagesGone();
  // The attempt for "Nobody" counts too: the request is sent, and the answer brings the dialog.
  EXPECT_EQ(Sent("gift"), 2);

  OpenItem("JEX_LEVEL_UP_OPTION_SET");
  Click("ButtonGift");
  // For this option set the cost of a gift ends in a plus sign.
  EXPECT_THAT(TextOf("costLabel"), testing::EndsWith("+"));
  Type("playerNameInput", "Casey");
  Click("Button_Dynamic_Purchase");
  AwaitPagesGone();
  EXPECT_EQ(Sent("gift"), 3);

  Open();
  Click("ButtonCoinGear");
  // Waits for the home page to go as well, so that the picture and the click don't catch it while
  // it is closing.
  RunUntil([&] { return !Find<ZazUrazHomePanel>() && Find<ZazUrazRecommendedItem>(); });
  Look("classic-coin-gear");
  ClickCard("JEX_SOVEREIGN_Driver");
  AwaitItem("JEX_SOVEREIGN_Driver");
  Look("classic-coin-club");
  Click("ButtonRent");
  const int coins = Number("costLabel");
  // A player update while the page is open must not reset the label to the full balance; the rent
  // stays deducted.
  PlayerLogic::PlayerUpdate();
  EXPECT_EQ(Number("remainingBalanceLabel"), 125000 - coins);
  Click("Button_Dynamic_Purchase");
  Click("Button_Dynamic_Confirm");
  AwaitPagesGone();
  EXPECT_EQ(Me().coins, 125000 - coins);
}

TEST_F(ClassicShopping, TheDiscountOfAnEndedRentalRunsOut) {
  StartClient("Lars", "rented4");
  Await<RentalNoticePanel>();
  Pass(1.2);
  Click("ButtonClose");
  LeaveHome();
  OpenItem("JEX_12_01_Driver");
  // The ended rental takes 20% off: 900 becomes 720, with the old price shown beside it.
  EXPECT_EQ(Number("price"), 720);
  EXPECT_EQ(Number("priceCutOff"), 900);
  EXPECT_THAT(TextOf("discountLabel"), testing::HasSubstr("20"));
  Look("classic-discount");
  Click("ButtonGift");
  // The discount belongs to this player, so a gift costs the full 900.
  EXPECT_EQ(Number("costLabel"), 900);
  Click("Button_Dynamic_Cancel");
  AwaitPagesGone();
  Click("ButtonBuy");
  EXPECT_EQ(Number("costLabel"), 900);
  EXPECT_EQ(Number("discountedPrice"), 720);
  Click("Button_Dynamic_Cancel");

  AwaitPagesGone();
  // Eight hours take the clock past the end of the discount. The open page must notice by itself,
  // drop the header and show 900 again.
  Clock::Advance(8 * 3600);
  RunUntil([&] { return !Seen("headerDiscount"); });
  EXPECT_EQ(Number("price"), 900);
}

TEST_F(ClassicShopping, ApparelPackOpensOrIsAnnouncedForLater) {
  Begin();
  OpenPromotion(PromoType::ZazUraz_Category, "ZuzuGear");
  Await<ZazUrazGridPanel>();
  const auto cards = Cards();
  const auto pack =
      std::ranges::find(cards, "APPAREL_PACK", [](const auto& item) { return item->brandModel->brandModelCode; });
  // Ends the test if there is no pack, because the iterator is dereferenced next.
  ASSERT_NE(pack, cards.end());
  ClickCard((*pack)->gameObjectId);
  AwaitItem((*pack)->gameObjectId);
  Look("classic-pack");
  Click("ButtonBuy");
  // With its handler removed, the command can't learn of the pack and has to fall back on its time
  // limit.
  RavorerRequestHandler::Instance().onEventReceived.RemoveAll(Await<PurchaseFlowCommand>());  // the event is lost
  Click("Button_Dynamic_Purchase");
  // The clock is moved only after the purchase was sent and its page has closed, so that the wait
  // for the pack is what runs out.
  RunUntil([&] { return Sent("purchase") == 1 && !Find<PurchaseFlowPanel>(); });
  Clock::Advance(MobileConfigRepository::Vars().settings.gearPurchaseTimeout);
  Look("purchase-pack-late");
  CloseDialog();
  AwaitPagesGone();

  // This purchase gets a new command whose handler is intact, so the pack opens instead of being
  // announced.
  Click("ButtonBuy");
  Click("Button_Dynamic_Purchase");
  // In short frames, or the wait for the pack could end before a busy server has answered.
  SignInScreens::RunUntil(
      [&] { return Find<SponsorshipPackOpeningCommand>() && Find<SponsorshipPackOpeningCommand>()->IsRunning(); });
}

TEST_F(ClassicShopping, LimitedApparelIsBoughtFromTheGameServer) {
  Begin();
  OpenPromotion(PromoType::ZazUraz_Category, "ZuzuGear");
  Await<ZazUrazGridPanel>();
  Pass(1);
  // The first card will do, as the checks below are relative to its own stock.
  Click(Find<ZazUrazRecommendedItem>()->gameObject->name);
  // Read before the purchase, which must lower the remaining stock by exactly one.
  const int left = Number("itemsLeftCount");
  Click("ButtonBuy");
  Click("Button_Dynamic_Purchase");
  AwaitPagesGone();
  Look("classic-limited");
  EXPECT_EQ((*ZazUrazLogic::selectedItem)->itemsRemaining, left - 1);

  // All countdowns end together, and one request renews the stock.
  Click("ButtonGrid");
  Await<ZazUrazGridPanel>();
  const auto cards = Cards();
  ASSERT_FALSE(cards.empty());
  // Opening the store has already asked for the stock, so only the difference counts.
  const int asked = CallsOf("GetAvailableShopGear");
  // One second beyond the refresh time of the first card.
  Clock::Advance((cards.front()->utcNextRefreshTime - DateTime::UtcNow()).TotalSeconds() + 1);
  Pass(5);
  // One request serves all the cards, rather than one for each countdown.
  EXPECT_EQ(CallsOf("GetAvailableShopGear"), asked + 1);
  EXPECT_EQ(Cards().size(), cards.size());
}
