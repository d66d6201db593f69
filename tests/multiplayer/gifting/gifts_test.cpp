/*
 * Sends gifts from a profile, to a single opponent and to a whole club, and checks what they cost.
 * Give fills in a gifting command by hand, runs it and returns it once it shows a panel or has
 * ended; the test then clicks through the panel. Credits are noted before the gift is sent and
 * compared when the confirmation is on view. Passes from a profile and balls are compared again
 * after the server's events have been polled, which would reveal a different charge.
 */
#include "clubs/CountryClubData.h"
#include "core/config/MobileConfigRepository.h"
#include "multiplayer/gifting/MPGiftingPanel.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/catalogue/ShoppingTest.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
struct Gifts : ShoppingTest {
  using Mode = MPGiftingCommand::DisplayMode;
  Ref<MPGiftingCommand> Give(Mode mode, const std::string& itemId = {}) {
    const auto gifting = MPGiftingCommand::Create(nullptr);
    gifting->mode = mode;
    gifting->player = {.username = "Marlow", .userId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03"};
    gifting->gameItemId = itemId;
    // The first entry belongs to somebody else, so a command that took any ball instead of the one
    // under the player's userId would be found out.
    gifting->playerEquippedBalls = {{"somebody", "JEX_BALL_STARLING"}, {gifting->player.userId, itemId}};
    gifting->showError = true;
    gifting->Run();
    // Three outcomes end the wait: the command gives up by itself, the gift panel opens, or a
    // dialog explains why there is nothing to give.
    RunUntil([&] { return !gifting->IsRunning() || Find<MPGiftingPanel>() || Find<ConfirmPanel>(); });
    Pass(0.5);
    return gifting;
  }
};
}  // namespace

TEST_F(Gifts, PassesAreGivenFromAProfileAndCostCredits) {
  Arrive("Alex", "larkclub5");
  const int credits = Me().credits;
  ShowProfileCommand::Create(nullptr, 1003)->Run();  // Marlow
  RunUntil([&] { return Seen("Button_Gift_Member"); });
  Click("Button_Gift_Member");
  RunUntil([&] { return Seen("Button_Gift_Member_2"); });
  Photograph("gift-passes");
  Click("Button_Gift_Member_2");
  RunUntil([&] { return Seen("giftSentParent"); });
  // The price is read from the configuration, so the test holds when the price changes.
  const int left = credits - MobileConfigRepository::Vars().settings.groupPassPrice;
  EXPECT_EQ(Me().credits, left);
  // The check above sees the balance right after the gift. The poll and the two seconds give the
  // server time to correct it.
  PollGameServerEventsCommand::PollEventsImmediately();
  Pass(2);
  EXPECT_EQ(Me().credits, left) << "the server has charged something else";
  EXPECT_FALSE(Seen("Button_Gift_Member_1"));
  Photograph("gift-sent");
  Click("Button_Close");
  // Closing the panel has to end the command too, not only hide its screen.
  RunUntil([&] { return !Find<MPGiftingCommand>(); });
}

TEST_F(Gifts, BallGiftsCostTheirPriceAndMustBeForSale) {
  Arrive("Alex", "larkclub5");
  const auto ball = Give(Mode::Ball, "JEX_BALL_STARLING");
  ASSERT_TRUE(Find<MPGiftingPanel>());
  Photograph("gift-ball");
  const int credits = Me().credits;
  Click("Button_Gift");
  RunUntil([&] { return Seen("giftSentParent"); });
  // With a price of 0 the next check would pass even if nothing had been charged.
  EXPECT_GT(ball->giftingAction.totalPrice, 0);
  EXPECT_EQ(Me().credits, credits - ball->giftingAction.totalPrice);
  PollGameServerEventsCommand::PollEventsImmediately();
  Pass(2);
  EXPECT_EQ(Me().credits, credits - ball->giftingAction.totalPrice) << "the server has charged something else";
  // The command has to go before Give is called again, because Give would take a panel that is
  // still open for the new one.
  ball->Destroy();

  // Lowers the balance that the client knows, so the same ball is now too expensive.
  Me().credits = 1;
  const auto tooDear = Give(Mode::Ball, "JEX_BALL_STARLING");
  Click("Button_Gift");
  CloseDialog();  // explains how to get credits
  // After the dialog the panel must be usable again, so a failed purchase doesn't end the gifting.
  RunUntil([&] { return Seen("Button_Gift"); });
  tooDear->Destroy();

  const auto practice = Give(Mode::Ball, "Jex_Ball_Default");
  EXPECT_FALSE(Find<MPGiftingPanel>()) << "the default ball should not be offered as a gift";
  Click("ButtonCancel");
  practice->Destroy();

  // Without an item id the player's entry holds an empty ball. The command ends by itself here, so
  // no panel is left to close.
  const auto nothing = Give(Mode::Ball);
  EXPECT_FALSE(nothing->IsRunning()) << "gifting should end if the opponent's ball is unknown";
}

TEST_F(Gifts, EveryActiveMemberOfAClubGetsAPass) {
  Arrive("Alex", "larkclub5");
  // Built by hand because Give addresses one player, while this gift needs a club and no player.
  const auto gifting = MPGiftingCommand::Create(nullptr);
  const auto club = std::make_shared<CountryClubData>();
  club->csClubId = Me().csCountryClubId;
  gifting->mode = Mode::Pass;
  gifting->club = club;
  gifting->Run();
  RunUntil([&] { return Seen("Button_Gift"); });
  Photograph("gift-club");
  const int credits = Me().credits;
  Click("Button_Gift");
  RunUntil([&] { return Seen("giftSentParent"); });
  EXPECT_EQ(gifting->giftingAction.groupItemId, "1 pass");
  EXPECT_EQ(Me().credits, credits - gifting->giftingAction.totalPrice);
}
