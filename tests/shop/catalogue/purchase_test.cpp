#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"

struct PurchaseFlow : ShoppingTest {};

TEST_F(PurchaseFlow, TheHeaderShowsTheBalancesAndSellsNothing) {
  Arrive();
  Click("ButtonHardCurrency");
  EXPECT_EQ(TextOf("creditBalance"), "4,200");
  EXPECT_FALSE(Seen("Button_Dynamic_Purchase"));
  Photograph("purchase-balances");
  Click("ButtonBack");
  RunUntil([&] { return !Find<PurchaseFlowPanel>(); });
  EXPECT_EQ(Sent("/purchase"), 0);
}
