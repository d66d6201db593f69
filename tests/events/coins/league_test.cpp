/*
 * Covers the weekly coin league and what follows a coin game: the leaderboard, the weekly result,
 * the rewards and a room's message. Commands are started directly through Run, or the client is
 * started with a player who has a result waiting. Replies and faults are queued on the server
 * before the request they are meant for. Panels are then checked by their texts and buttons, and
 * the player's data by coins, clubs and divisions.
 */
#include "engine/ui/touch/UiInput.h"
#include "events/coins/CoinLeague.h"
#include "events/coins/CoinRoomPostGameCommand.h"
#include "events/coins/CoinRoomPostGamePanel.h"
#include "events/coins/CoinsLeaderboardCommand.h"
#include "events/coins/CoinsLeaderboardPanel.h"
#include "events/coins/CollectCoinGameRewardsCommand.h"
#include "events/coins/WeeklyResultPanel.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/transport/ClientSession.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/GearTest.h"
#include "shop/gear/packs/SponsorPackOpeningPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/player/ProfileNotices.h"

namespace {
struct WeeklyLeague : GearTest {
  template <class Command>
  Ref<Command> Run() {
    // The caller keeps the command, so that it can wait for its end and read its result
    // afterwards.
    const auto command = Command::Create(nullptr);
    command->Run();
    return command;
  }
  // The players between the lines of the leaderboard, such as "10 up 20 down 10".
  static std::string Lines(int division, int players) {
    GetCoinsLeaderboardResponse week;
    week.division = division;
    // The entries stay blank: the lines are worked out from the division and the number of players
    // alone.
    week.leaderboardEntries.resize(std::size_t(players));
    std::string lines;
    int before = 0;
    for (const RankingLine& line : CoinLeague::LinesOf(week)) {
      // Each line holds the number of players above it, so the difference to the line before is
      // the size of the group. With lines after 10 and 30, the groups are 10 and 30 - 10 = 20.
      lines += std::to_string(line.after - std::exchange(before, line.after)) + (line.mark == 0U ? " up " : " down ");
    }
    // The rest below the last line, here 40 - 30 = 10. Without any lines this is the whole list,
    // such as "8".
    return lines + std::to_string(players - before);
  }
};
}  // namespace

TEST_F(WeeklyLeague, ShowsThePlayersRankThisWeekAndLastWeek) {
  Begin();
  const auto league = Run<CoinsLeaderboardCommand>();
  Await<CoinsLeaderboardPanel>();
  Pass(1);
  Photograph("coin-league");
  EXPECT_TRUE(Reads("Robin") && Reads("22,400") && Reads("Up to Ridge")) << "the list begins at the player's row";
  EXPECT_EQ(Me().currentWeeklyDivision, 2);
  EXPECT_EQ(Me().previousWeeklyDivision, 1);
  // Kept before the tab changes, to compare it with last week's label.
  const std::string division = TextOf("labelDivision");
  Click("Tab02_Last_Week");
  Pass(1);
  EXPECT_NE(TextOf("labelDivision"), division) << "last week should show the division before the promotion";
  Photograph("coin-league-last-week");
  EXPECT_TRUE(Reads("14,250"));
  Click("ButtonBack");
  AwaitEnd(league);
}

TEST_F(WeeklyLeague, LeaderboardMarksWherePlayersMoveUpAndDown) {
  Begin();
  // Division, number of players and expected groups. In division 3 a list of 20 loses the lower
  // line, and one of 8 loses both.
  const std::tuple<int, int, std::string> cases[] = {
      {3, 40, "10 up 20 down 10"},
      {3, 20, "10 up 10"},
      {3, 8, "8"},
      {5, 40, "30 down 10"},  // the highest division
      {1, 40, "10 up 30"},    // nobody moves down
      {0, 40, "40"},          // everybody moves up
  };
  for (const auto& [division, players, lines] : cases) EXPECT_EQ(Lines(division, players), lines) << division;
}

TEST_F(WeeklyLeague, TellsNewPlayersHowToJoin) {
  Begin();
  // Queued before the command runs. A division of -1 marks a player who is not in the league.
  server.NextReply("GetCoinsLeaderboard", R"(<response ERR="0" Division="-1"/>)");
  const auto league = Run<CoinsLeaderboardCommand>();
  RunUntil([&] { return Reads("Not in the league yet"); });
  Photograph("coin-league-none");
  Click("Button_Dynamic_Middle");
  AwaitEnd(league);
  EXPECT_EQ(CallsOf("GetCoinsLeaderboard"), 1) << "last week's leaderboard should not be requested for a new player";
}

// The reason why a player stays in their division is only shown if there is a prize to collect.
TEST_F(WeeklyLeague, ResultShowsTheDivisionChangeAndThePrize) {
  Begin();
  // Serves both as a message body and as the key by which the check below recognises the case of
  // the highest division.
  const std::string highest = "You stay in the highest active division. Others are unlocking soon.";
  const struct {
    int division;
    // Empty if there was no earlier division; the panel then says where the player plays now, not
    // that they moved or stayed.
    std::optional<std::int32_t> before;
    int coins;
    std::string body;
    std::vector<std::string> texts;
    // Not the same as having a prize: the fourth case has 500 coins but moves down, and is offered
    // Close instead of Collect.
    bool canCollect;
    std::string rental = "";
  } cases[] = {
      {3, 2, 500, "You advanced to division 3. Others are unlocking soon.", {"You now play in", "500"}, true},
      {2, 2, 500, highest, {"You stay in", "You are at the very top!"}, true},
      {2, 2, 500, "More is unlocking soon", {"You stay in", "Higher divisions open soon"}, true},
      {2, 3, 500, highest, {"You move down to"}, false},
      {1, 3, 0, "", {"You did not play for a while, so you moved down."}, false},
      {2, {}, 0, "", {"You now play in"}, false},
      {2, {}, 0, "", {"You now play in", "Plumb putter"}, true, "JEX_PLUMB_Putter"},
  };
  for (const auto& one : cases) {
    SoftCurrencyMessage message;
    message.division = one.division;
    message.previousDivision = one.before;
    message.coins = one.coins;
    message.rental = one.rental;
    message.body = one.body;
    const auto panel = CreateWeeklyResultPanel();
    // The flag tells the panel whether there is anything to give, be it coins or a rented club.
    panel->Init(message, one.coins > 0 || !one.rental.empty());
    Pass(0.5);
    for (const std::string& text : one.texts) EXPECT_TRUE(Reads(text)) << text;
    // True for the second case only. The third has another body, and the fourth has the same body
    // but can't collect.
    EXPECT_EQ(Reads("You are at the very top!"), one.canCollect && one.body == highest);
    EXPECT_EQ(Seen("Button_Collect") != nullptr, one.canCollect);
    EXPECT_EQ(Seen("Button_Close") != nullptr, !one.canCollect);
    // Called directly, so the award's texts are checked even in the cases without a Collect
    // button.
    panel->ShowAward();
    Pass(0.5);
    EXPECT_EQ(Reads("You get " + ToText(one.coins) + " coins!"), one.coins > 0);
    EXPECT_EQ(Reads("Yours to try: Plumb putter"), !one.rental.empty());
    if (!one.rental.empty()) Photograph("weekly-result-rental");
    // Has to go before the next case, whose checks search for the same texts and buttons.
    panel->Destroy();
  }
}

TEST_F(WeeklyLeague, TheWeeklyResultIsCollected) {
  StartClient("Jordan", "returns8");
  // Other panels may open first and in any number, so both of their buttons are tried at every
  // poll until the result is there.
  RunUntil([&] {
    for (const char* other : {"Button_Dynamic_Left", "ButtonClose"}) UiInput::Click(Seen(other));  // news come first
    return Find<WeeklyResultPanel>();
  });
  Pass(1);
  Photograph("weekly-result");
  // Read before collecting, as the prize is checked as a difference of 3,000.
  const auto coins = Me().coins;
  Click("Button_Collect");
  RunUntil([&] { return Reads("You get 3,000 coins!"); });
  Pass(1);
  Photograph("weekly-result-coins");
  EXPECT_TRUE(Reads("Yours to try: Plumb putter"));
  EXPECT_EQ(Me().coins, coins + 3000);
  // The text only promises the putter; this checks that it has reached the player's clubs and is
  // marked as a rental.
  EXPECT_TRUE(std::ranges::any_of(Me().clubItems,
                                  [](const ClubItem& club) { return club.id == "JEX_PLUMB_Putter" && club.isRental; }));
  // After the award the panel must close without a click.
  RunUntil([&] { return !Find<WeeklyResultPanel>(); });
}

TEST_F(WeeklyLeague, WeeklyResultCanBeClosedWhenCollectingFails) {
  server.Fault("operation=MarkMessageAsRead&kind=errorCode&value=1&times=0");
  StartClient("Jordan", "returns8");
  RunUntil([&] {
    for (const char* other : {"Button_Dynamic_Left", "ButtonClose"}) UiInput::Click(Seen(other));  // news come first
    return Find<WeeklyResultPanel>();
  });
  Pass(1);
  // Before the attempt there is only Collect. Close must appear after the failure, or the player
  // could not leave the panel.
  EXPECT_FALSE(Seen("Button_Close"));
  Click("Button_Collect");
  CloseDialog();
  Pass(1);
  Photograph("weekly-result-refused");
  Click("Button_Close");
  RunUntil([&] { return !Find<WeeklyResultPanel>(); });
}

// The bonuses of gear sets are shown first, one after the other; then the packs are opened.
TEST_F(WeeklyLeague, GearSetBonusesAreShownBeforeThePacks) {
  Begin();
  // One set bonus with three benefits and one pack, so that the order of bonuses and pack can be
  // seen.
  server.NextReply("CollectCoinGameEogRewards", R"(<response ERR="0">
    <EogSetBonus EntryFeeRefunded="100" TriggerXpBoostPowerUpCode="JEX_MAX_XP_BOOST"
        GearStatBoostSetBonus="SetBonusMeadow" UtcGearStatBoostExpired="2099-01-01T00:00:00Z">
      <BonusPack SponsorCode="Velmora" PackTier="Bronze" PlayerTier="Pro" Reputation="20">
        <GearItems><e GearCode="VelmoraVisor" Quantity="1"/></GearItems></BonusPack></EogSetBonus></response>)");
  const auto rewards = CollectCoinGameRewardsCommand::Create(nullptr, "game");
  rewards->Run();
  for (const char* text : {"100 COINS BACK", "+25 % XP FOR 60 MINUTES", "BETTER CLUBS FOR A WHILE"}) {
    // The texts are awaited one by one in the order in which the bonuses should follow each other.
    RunUntil([&] { return Reads(text); });
    // The first character tells the pictures apart: "1", "+" and "B".
    Photograph(std::string("coin-reward-") + text[0]);
  }
  EXPECT_TRUE(Me().utcGearStatBoostExpired);
  Await<SponsorPackOpeningPanel>();
  rewards->Destroy();
}

TEST_F(WeeklyLeague, RewardsNeedAFinishedCoinGame) {
  Begin();
  // No game has this id, so the command has to show an error and end as a failure.
  const auto rewards = CollectCoinGameRewardsCommand::Create(nullptr, "none");
  rewards->Run();
  CloseDialog();
  AwaitEnd(rewards);
  EXPECT_EQ(rewards->result, CollectCoinGameRewardsCommand::Result::Failure);
}

// A room's message is shown once more than its limit says, unless the player hides it before.
TEST_F(WeeklyLeague, RoomMessageIsShownThreeTimes) {
  Begin();
  ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  Game().coinsEntryFee = "500";
  GetRiskPoolsResponse reply;
  reply.riskPools.emplace_back().name = "HARBOUR";
  // The same fee as the game's above, which ties the game just played to this room.
  reply.riskPools.back().entryFee = "500";
  GameLogic::HandleRiskPoolUpdateRequest(reply);
  for (int showing = 0; showing < 3; ++showing) {
    const auto prompt = Run<CoinRoomPostGameCommand>();
    Await<CoinRoomPostGamePanel>();
    Pass(0.5);
    // The first showing has no choice to hide the message; the second and third have it.
    EXPECT_EQ(Seen("dontShowAgain") != nullptr, showing > 0);
    if (showing == 1) Photograph("coin-room-message");
    Click("ButtonClose");
    AwaitEnd(prompt);
    prompt->Destroy();
  }
  // The fourth run must end at once, without opening a panel.
  EXPECT_FALSE(Run<CoinRoomPostGameCommand>()->IsRunning());
}
