#include "core/terms/JexMembershipStatus.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/purchase/Spending.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/store/membership/UpgradeMembershipCommand.h"

struct Membership : CheckoutTest {
  Ref<UpgradeMembershipCommand> Upgrade() {
    const auto upgrade = UpgradeMembershipCommand::Create(nullptr);
    upgrade->Run();
    return upgrade;
  }
};

TEST_F(Membership, PlusIsBoughtAndPremierNeedsMoreCredits) {
  Arrive();
  auto upgrade = Upgrade();
  EXPECT_EQ(TextOf("PlusCost"), "2,500");
  Look("membership");
  Click("ButtonPremier");
  Click("ButtonLeaveCheckout");
  Click("ButtonPlus");
  Look("membership-card");
  Click("ButtonGetItem");
  TextOf("ReceiptName");
  Look("membership-receipt");
  Click("ButtonCloseReceipt");
  AwaitEnd(upgrade);
  upgrade->Destroy();
  AwaitCredits(4200 - 2500);
  EXPECT_EQ(PlayerLogic::CurrentMembershipStatus(), JexMembershipStatus::Plus);

  upgrade = Upgrade();
  Click("ButtonUpgradeToPremier");
  Click("ButtonGetItem");
  CloseDialog();  // it says that the credits don't suffice
  AwaitEnd(upgrade);
  EXPECT_EQ(Sent("purchase"), 1);
}

TEST_F(Membership, LostReplyChargesOnceEvenIfTheBalanceIsOutdated) {
  Arrive();
  const auto upgrade = Upgrade();
  Click("ButtonPlus");
  RunUntil([&] { return Seen("ButtonGetItem"); });
  server.Fault("kind=drop&operation=" + PathOf("JEX_PLUS_MEMBER-1_YEAR", "/purchase"));
  Me().credits -= 100;  // a prize that the client doesn't know of yet
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  AwaitEnd(upgrade);
  EXPECT_EQ(Sent("purchase"), 1);
  AwaitCredits(4200 - 2500);
}

TEST_F(Membership, PlusMemberSeesTheDaysLeftAndCanUpgrade) {
  Arrive("Mira", "member12");
  Upgrade();
  EXPECT_EQ(TextOf("TimeLeft"), "Days left: 199");
  EXPECT_FALSE(Seen("ButtonPlus"));
  Look("membership-plus");
  Click("ButtonUpgradeToPremier");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  EXPECT_EQ(PlayerLogic::CurrentMembershipStatus(), JexMembershipStatus::Premier);
}

TEST_F(Membership, RenewingInTheHeaderOpensTheCardInTheStore) {
  Arrive("Milo", "member12");
  EXPECT_EQ(TextOf("ended"), "Expired");
  Look("membership-ended");
  Click("ButtonPowerUp");
  Look("renewal");
  Click("ButtonBuyNow");
  EXPECT_EQ(TextOf("ItemName"), "Premier membership");
  Click("ButtonPurchase");
  Look("renewal-card");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  AwaitCredits(9000 - 4000);  // a fifth off for renewing
  EXPECT_EQ(PlayerLogic::CurrentMembershipStatus(), JexMembershipStatus::Premier);
}

TEST_F(Membership, RenewalBeforeExpiryIsDiscounted) {
  Arrive("Mats", "member12");
  Click("ButtonPowerUp");
  Look("renewal-plus");
  Click("ButtonRenew");
  EXPECT_EQ(TextOf("ItemName"), "Plus membership");
  Click("ButtonPurchase");
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  AwaitCredits(9000 - 2000);
  EXPECT_EQ(Sent("purchase"), 1);
}

// Plus keeps its days while Premier runs, and goes on afterwards without a restart of the client.
TEST_F(Membership, PlusGoesOnWhenPremierEnds) {
  constexpr int year = 365 * 24 * 3600;
  Arrive("Mira", "member12");
  Send(New<PurchaseItemRequest>("JEX_PREMIER_MEMBER-1_YEAR"));
  RunUntil([] { return PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Premier; });
  SkipTime(year + 60);
  RunUntil([] { return PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Plus; });
  Pass(1);
  Photograph("membership-goes-on");
  Upgrade();
  EXPECT_EQ(TextOf("TimeLeft"), "Days left: 199");
}

// Plus starts only after Premier, so its price proves the purchase, not its days.
TEST_F(Membership, PlusBoughtDuringPremierIsConfirmedByTheBalance) {
  Arrive("Mira", "member12");
  Send(New<PurchaseItemRequest>("JEX_PREMIER_MEMBER-1_YEAR"));
  RunUntil([] { return PlayerLogic::CurrentMembershipStatus() == JexMembershipStatus::Premier; });
  const auto plus = std::make_shared<Item>();
  plus->gameObjectId = "JEX_PLUS_MEMBER-1_YEAR";
  const auto isBought = Spending::HasBought(plus, 2500);
  EXPECT_FALSE(isBought());
  Me().credits -= 2500;
  EXPECT_TRUE(isBought());
}
