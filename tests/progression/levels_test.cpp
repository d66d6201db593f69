/*
 * Drives the level-up, tier-up and award notices in a running client by clicking named buttons and
 * waiting for named objects, then checks the player's state and how often the server was called.
 * Notices come either with the account that signs in or from messages a test puts into the
 * session's lists before it runs the command. The commands and panels appear over time, so a test
 * waits with See, RunUntil or Await before it looks up a panel or its cards. Server faults are set
 * ahead of the request they are meant to hit.
 */
#include "engine/ui/touch/UiInput.h"
#include "localserver/RawClient.h"
#include "net/transport/ClientSession.h"
#include "play/RoundTest.h"
#include "player/LoadProfileCommand.h"
#include "progression/PlayerProgression.h"
#include "progression/SetPlayerMobileProgressionCommand.h"
#include "progression/awards/AwardCommand.h"
#include "progression/levels/CreditAwardTierPanel.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "progression/levels/LevelUpPanel.h"
#include "progression/levels/TierUpCommand.h"
#include "progression/levels/TierUpPanel.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/promotions/spender/TieredSpenderBlockNotificationSectionCommand.h"
#include "shop/store/browse/TopShopCommand.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
struct LevelUps : RoundTest {
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
  // Owning the club is not enough: the entry must also carry the equipped flag.
  static bool IsEquipped(const std::string& id) {
    return std::ranges::any_of(Me().clubItems, [&](const ClubItem& club) { return club.id == id && club.isEquipped; });
  }
  // Needs an open panel, because the result of Find is dereferenced unchecked. The pointers belong
  // to that panel's objects, so fetch them again after a panel has closed.
  std::vector<LevelUpItem*> Cards() { return Find<LevelUpPanel>()->gameObject->FindAllInChildren<LevelUpItem>(); }
  void See(const std::string& name, const std::string& picture) {
    RunUntil([&] { return Seen(name); });
    Pass(0.5);
    Photograph(picture);
  }
  // The reference is taken before the click, so the wait ends when this very panel is gone. Asking
  // Find<LevelUpPanel>() again would see the panel of a following level and might not stop.
  void Continue(const char* button) {
    const Ref<LevelUpPanel> panel(Find<LevelUpPanel>());
    Click(button);
    RunUntil([&] { return !panel; });
  }
  // Only adds the message to the session; nothing appears until a command runs. The level is one
  // above the player's current one, and the 120 credits are what the tests below add to the old
  // balance.
  static void QueueNextLevel(const std::vector<NewLevelMessage::Item>& unlocks) {
    NewLevelMessage& notice = ClientSession::Instance().newLevelMessages.emplace_back();
    notice.messageId = "next";
    notice.level = Me().level + 1;
    // levelData can be empty, so it gets a value before the arrow operator reaches into it.
    notice.levelData = NewLevelMessage::LevelData();
    notice.levelData->level.creditsAwarded = 120;
    notice.levelData->level.unlocks = unlocks;
  }
  static Ref<LevelAndTierUpCommand> ShowNextLevel(const std::vector<NewLevelMessage::Item>& unlocks = {}) {
    QueueNextLevel(unlocks);
    return Show();
  }
  // The returned command may already have ended, as happens when another level-up notice is still
  // running. Callers watch IsRunning to learn when the notice is over.
  static Ref<LevelAndTierUpCommand> Show() {
    const auto flow = LevelAndTierUpCommand::Create(nullptr);
    flow->Run();
    return flow;
  }
};
}  // namespace

// One sign-in brings three panels in turn: a level with rentals, a level with unlocks to buy, and
// a tier. Each Continue closes one of them and the next See waits for its successor.
TEST_F(LevelUps, NoticeOffersRentalsAndPurchasesAndAppearsOnce) {
  StartClient("Jordan", "returns8");
  TieredSpenderBlockNotificationSectionCommand::Create(nullptr)->Run();  // holds back another notice for Jordan
  RunUntil([&] {
    // Other notices may come up first, so each round of the wait clicks these buttons until the
    // level panel is there.
    for (const char* other : {"Button_Collect", "ButtonClose", "Button_Dynamic_Middle"}) UiInput::Click(Seen(other));
    return Find<LevelUpPanel>() != nullptr;
  });
  // A fatal failure inside a helper leaves only that helper. The test therefore stops here itself,
  // before it dereferences a panel that may be missing.
  ASSERT_FALSE(HasFailure());
  // Taken once the first panel is open. The 2200 credits checked at the end are the net change
  // from this point on, not the price of a single item.
  const auto credits = Me().credits;
  See("levelUpParent", "level-1-level");
  See("creditsParent", "level-2-credits");
  See("coinsParent", "level-3-coins");
  See("ButtonContinue", "level-4-rentals");
  ASSERT_EQ(Cards().size(), 4U);
  EXPECT_FALSE(Find<LevelUpPanel>()->zazUrazButton->gameObject->IsActive())
      << "the store button should be hidden while another level follows";
  Click("ButtonRent");
  See("ButtonCancel", "level-5-equipped");
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE(Reads("Aurora hybrid\nYours for 2 hours"));
  Click("ButtonCancel");
  Pass(0.5);
  EXPECT_TRUE(IsEquipped("JEX_AURORA_Hybrid"));
  EXPECT_FALSE(Cards()[1]->rentButton->IsEnabled());
  EXPECT_TRUE(Cards()[2]->rentButton->IsEnabled()) << "a rental for coins should still be available";
  EXPECT_EQ(Cards()[2]->rentButton->gameObject->FindInChildren<Label>()->Text(), "Rent for 7 days");
  const auto coins = Me().coins;
  // Clicks the button of card 2 directly, since a button name alone would not say which card is
  // meant.
  UiInput::Click(Cards()[2]->rentButton->gameObject);
  Click("ButtonCancel");
  Pass(0.5);
  EXPECT_TRUE(IsEquipped("JEX_SOVEREIGN_Putter"));
  EXPECT_EQ(Me().coins, coins - 3000);
  Continue("ButtonContinue");

  See("ButtonContinue2", "level-6-unlocks");
  // The fault spoils the first purchase. After its dialog the card must still be usable, so the
  // second click buys and equips the same driver.
  server.Fault("operation=/zazuraz/item/JEX_AURORA_Driver&kind=status&value=404");
  Click("ButtonBuy");
  CloseDialog();
  Pass(0.5);
  Click("ButtonBuy");
  Click("ButtonCancel");
  Pass(0.5);
  EXPECT_TRUE(IsEquipped("JEX_AURORA_Driver"));
  Pass(1);
  Photograph("level-7-bought");
  ASSERT_FALSE(HasFailure());
  // The shop opens on top of the notice: after the back button the same panel is still there and
  // has to be continued.
  UiInput::Click(Find<LevelUpPanel>()->zazUrazButton->gameObject);
  Await<TopShopCommand>();
  Pass(2);
  Photograph("level-8-shop");
  Click("ButtonBack");
  Continue("ButtonContinue2");

  See("tierSelector", "level-9-ladder");
  ASSERT_FALSE(HasFailure());
  // The selector hangs below the rung of the tier that was reached, so the parent's name tells the
  // tier.
  EXPECT_EQ(Seen("tierSelector")->Parent()->name, "02_PRO");
  See("ButtonContinue", "level-10-tier");
  Continue("ButtonContinue");
  Pass(1);
  EXPECT_EQ(Me().credits, credits - 2200);

  // Loads the profile again without letting the load open a notice by itself. An empty sequence
  // and an unchanged balance show that the notices were used up and paid once.
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->showImmediateLevelUp = false;
  Finish(profile);
  EXPECT_TRUE(profile->GetLevelUpSequence().empty());
  EXPECT_EQ(Me().credits, credits - 2200);
}

// A notice destroyed halfway is not marked as read and its message stays queued. The second Show
// therefore queues nothing, yet presents the same level, marks it once and leaves exactly 120
// credits more.
TEST_F(LevelUps, InterruptedNoticeIsShownAgainAndPaysOnce) {
  GoHome();
  const auto credits = Me().credits;
  auto flow = ShowNextLevel();
  Await<LevelUpPanel>();
  // The first command is still showing its panel, so the second one ends as soon as it is run.
  EXPECT_FALSE(Show()->IsRunning()) << "only one level-up notice should run at a time";
  flow->Destroy();
  Pass(1);
  EXPECT_EQ(CallsOf("MarkMessageAsRead"), 0);

  flow = Show();
  RunUntil([&] { return !flow->IsRunning() && CallsOf("MarkMessageAsRead") == 1; });  // without a click
  EXPECT_EQ(Me().credits, credits + 120);
}

// Even a new player, whom the tutorial would lead to the first rental.
TEST_F(LevelUps, WithNothingToRentThePlayerCanStillGoOn) {
  GoHome();
  Me().fteCurrentStep = "FIRST_MATCH";
  Me().fteModuleProgress = 0;
  server.Fault("operation=/zazuraz/items&kind=status&value=500");
  // Queued next to the level message, the tier message is presented by the same command after the
  // level. Two messages are marked as read, hence the count of 2 at the end.
  ClientSession::Instance().newTierMessages = {{"a", "MASTER", 400, {{{"Master", {{"JEX_TEMPEST_Driver"}}}}}}};
  const auto flow = ShowNextLevel({{"JEX_AURORA_Driver"}});
  // The failed catalogue request shows a dialog, which must be closed before the notice can be
  // continued.
  CloseDialog();
  See("ButtonContinue2", "level-no-catalogue");
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE(Cards().empty());
  Continue("ButtonContinue2");
  See("ButtonContinue", "level-new-players-tier");
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Cards().size(), 1U);
  Continue("ButtonContinue");
  RunUntil([&] { return !flow->IsRunning() && CallsOf("MarkMessageAsRead") == 2; });
}

TEST_F(LevelUps, BackKeyContinues) {
  GoHome();
  const auto flow = ShowNextLevel({{"JEX_12_01_Driver"}});
  RunUntil([&] { return Seen("ButtonContinue2"); });
  Pass(0.5);
  PressBack();
  // Waits for the command and not just for the panel, so the back key has to finish the whole
  // notice.
  RunUntil([&] { return !flow->IsRunning(); });
}

TEST_F(LevelUps, NoticeSellsApparelAndClubSets) {
  StartClient("Alex", "larkclub5");
  GoHome();
  const auto credits = Me().credits;
  const auto flow = ShowNextLevel({{"JEX_GEAR_SWINGEDGESHIRT"}, {"JEX_AURORA_IRON_SET"}, {"JEX_LEVEL_UP_20"}});
  See("ButtonContinue2", "level-apparel");
  ASSERT_EQ(Cards().size(), 3U);
  EXPECT_TRUE(Reads("Swingedge shirt"));
  Click("ButtonBuy");
  // The level brings 120 credits and the shirt costs 320, a net loss of 200: a balance of 1000
  // ends at 800.
  RunUntil([&] { return Me().credits == credits + 120 - 320; });
  Pass(1);
  Photograph("level-apparel-bought");
  Continue("ButtonContinue2");  // no dialog about the bag, because nothing was equipped
  RunUntil([&] { return !flow->IsRunning(); });
}

// A second connection to the same account buys a level before the client starts, so the client
// meets the notice for level 20 at sign-in. Buying the level offered there must bring up level 21
// after the first panel closes.
TEST_F(LevelUps, LevelBoughtInTheNoticeIsShownNext) {
  RawClient alex(server);  // is at level 19
  alex.SignIn("Alex", "larkclub5");
  // The token has to be stored in the raw client before the purchase request goes out.
  alex.token = alex.Store("/auth/token", "id=").body;
  alex.Store("/zazuraz/item/JEX_LEVEL_UP_OPTION_SET/purchase",
             "quantity=1&groupKey=10-19+Level&autoEquip=1&isInVelmoraGame=0&returnRecommendations=0");
  StartClient("Alex", "larkclub5");
  RunUntil([&] { return Seen("ButtonBuy") && Seen("ButtonContinue2"); });
  ASSERT_EQ(Me().level, 20);
  Click("ButtonBuy");
  Continue("ButtonContinue2");
  RunUntil([&] { return Me().level == 21 && Reads("Level 21"); });
}

TEST_F(LevelUps, FailedEquipOpensTheEquipmentScreen) {
  GoHome();
  const auto flow = ShowNextLevel({{"JEX_12_01_Driver"}});
  RunUntil([&] { return Seen("ButtonContinue2"); });
  // Only saving the bag fails, not the purchase. The notice reports this in a dialog and opens the
  // equipment screen, and it is still waiting when the player comes back.
  server.Fault("operation=SaveBag&kind=errorCode&value=1");
  Click("ButtonBuy");
  CloseDialog();
  Await<TopEquipmentCommand>();
  Pass(2);
  Photograph("level-equipment");
  Click("ButtonBack");
  RunUntil([&] { return !Find<TopEquipmentCommand>(); });
  Continue("ButtonContinue2");
  RunUntil([&] { return !flow->IsRunning(); });
}

TEST_F(LevelUps, ARenterIsOfferedTheDiscount) {
  StartClient("Lars", "rented4");
  RunUntil([&] { return Seen("ButtonMyOffers"); });  // on the notice about an ended rental
  ASSERT_FALSE(HasFailure());
  ShowNextLevel({{"JEX_12_01_Driver"}});
  See("ButtonContinue2", "level-discount");
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE(Seen("discountItemTag"));
  // 900 less 20 % is 720. Applying the discount twice would give 576.
  EXPECT_EQ(Cards()[0]->gameObject->FindByName("price")->Find<Label>()->Text(), "720")
      << "the 20 % discount should apply once to the price of 900";
  // Changes the client's own copy of the balance, so the price of 720 can no longer be paid.
  Me().credits = 1;
  UiInput::Click(Cards()[0]->buyButton->gameObject);
  AwaitText("Not enough credits");
}

// The in-game variant of the command must survive a visit to the shop and then hand the round back
// with the swing meter ready.
TEST_F(LevelUps, InAGameTheShopLeadsBackToTheRound) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  QueueNextLevel({{"JEX_12_01_Driver"}});
  const auto flow = LevelAndTierUpCommand::CreateInGame(nullptr);
  flow->Run();
  See("ButtonContinue2", "level-in-game");
  ASSERT_FALSE(HasFailure());
  UiInput::Click(Find<LevelUpPanel>()->zazUrazButton->gameObject);
  Await<TopShopCommand>();
  Pass(2);
  Photograph("level-in-game-shop");
  Click("ButtonBack");
  Continue("ButtonContinue2");
  RunUntil([&] { return !flow->IsRunning() && IsMeterReady(); });
}

TEST_F(LevelUps, TierUpNoticeOpensTheShop) {
  GoHome();
  // A reference to the session's own list, so the check for emptiness below sees what the command
  // removed.
  auto& notices = ClientSession::Instance().newTierMessages;
  notices = {{"a", "MASTER", 400, {{{"Master", {{"JEX_TEMPEST_Driver"}, {"GONE"}, {"JEX_BALL_OSPREY"}}}}}}};
  const auto flow = TierUpCommand::Create(nullptr);
  flow->Run();
  See("ButtonZazUraz", "tier-up");
  UiInput::Click(Find<TierUpPanel>()->gameObject->FindByName("ButtonZazUraz"));
  Pass(0.5);
  EXPECT_EQ(flow->result, TierUpCommand::Result::ZazUraz);
  EXPECT_EQ(Me().tier, Tier::Master);
  EXPECT_TRUE(notices.empty());

  // Init receives the address of this award, so it must outlive the panel's use of it. The tier id
  // "TourMaster" is shown as two words.
  const CreditAward next{"500", "TourMaster", ""};
  CreateCreditAwardTierPanel()->Init(&next);
  Pass(1);
  See("earnsParent", "tier-award");
  EXPECT_EQ(Seen("earnsParent")->FindInParents<CreditAwardTierEntry>()->tierLabel->Text(), "Tour Master");
}

// The same award is presented twice: outside ranked play the command ends at once, and after the
// switch to ranked it shows the award and ends without a click.
TEST_F(LevelUps, AwardsArePresentedOnlyInRankedPlay) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  const auto present = [] {
    const auto command = AwardCommand::Create(nullptr);
    command->awards.emplace_back().awardId = "SKILL_EAGLES";
    command->awards.back().awardLevel = AwardLevel::Gold;
    command->Run();
    return command;
  };
  EXPECT_FALSE(present()->IsRunning());
  Game().SetGameMode(GameMode::Ranked);
  const auto command = present();
  See("streamedImage", "award");
  EXPECT_EQ(TextOf("awardName"), "EAGLES award");
  RunUntil([&] { return !command->IsRunning(); });
}

TEST_F(LevelUps, ProgressMadeDuringASaveIsSentNextTime) {
  GoHome();
  const auto names = PlayerProgression::GetProgressionKeys(-1);
  ASSERT_GE(names.size(), 2U);
  // Sends the first key only. While the reply is pending, the local value is set to -1, which has
  // every bit set and so stands for every key. Given keys a, b and c, the reply for a must leave b
  // and c still to be sent.
  const auto store = SetPlayerMobileProgressionCommand::Create(nullptr, {names[0]});
  store->Run();
  Me().localPlayerProgression = -1;
  RunUntil([&] { return !store->IsRunning(); });
  EXPECT_EQ(PlayerProgression::GetProgressionKeys(*PlayerProgression::TryGetLocal()),
            std::vector(names.begin() + 1, names.end()));
}
