/*
 * Covers blocking from the friends page, from a profile, from a lobby and during a match. The page
 * tests work through clicks and compare the visible lists with the state in FriendsLogic. The
 * command tests create a command, run it, answer its dialogs and wait for its end before they read
 * the result. Server faults are set before the request that they should hit, and the tests then
 * check that a failed block changes nothing.
 */
#include "net/transport/game/RavorerGame.h"
#include "social/FriendsTest.h"
#include "social/blocking/BlockRavorerPlayersCommand.h"
#include "social/blocking/FriendsBlockedPanel.h"
#include "social/blocking/MPBlockPlayersCommand.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"

struct Blocking : FriendsTest {
  using Result = ChatBlockCommand::Result;

  static std::shared_ptr<RavorerGame> GameWith(std::vector<std::pair<std::string, std::string>> players) {
    // The server and Robin come first, as actors 0 and 1, so the given players start at actor 2.
    // The commands have to leave these two out of the players to block.
    players.insert(players.begin(), {{"server", "ZaraRU"}, {Me().userId, "Robin"}});
    const auto game = std::make_shared<RavorerGame>();
    for (const auto& [userId, name] : players) {
      game->actors.push_back(std::make_shared<RavorerActor>(RavorerActor{.userId = userId, .username = name}));
    }
    return game;
  }
  static void Join(const std::string& userId, const std::string& name, std::int32_t csUserId) {
    const auto player = std::make_shared<Player>();
    player->userId = userId;
    player->username = name;
    player->csUserId = csUserId;
    Game().playerGameSessions.push_back(std::make_shared<PlayerGameSession>(player));
  }
};

TEST_F(Blocking, ThePageBlocksByExactNameAndUnblocks) {
  Arrive();
  OpenFriends("BlockedPlayersButton");
  AwaitText("Nobody is blocked");
  Click("InfoButton");
  Look("block-information");
  Click("ButtonConfirm");

  // The player's own name is recognised in any case, so no search is sent. "Renz" below is
  // searched for but finds nobody, because a part of "Renzo" isn't enough.
  Type("searchInput", "rOBIN");
  PressReturn();
  EXPECT_EQ(CallsOf("FindPlayers"), 0);
  Type("searchInput", "Renz");
  Click("BlockPlayerButton");
  RunUntil([&] { return Seen("noPlayerFoundLabel"); });
  Look("block-nobody");

  Type("searchInput", "Marlow");
  Click("BlockPlayerButton");
  Await<ConfirmBlockPanel>();
  PressReturn();
  EXPECT_EQ(CallsOf("FindPlayers"), 2) << "Return should not search while the confirmation is open";
  Look("block-question");
  // The block fails after the confirmation, so Marlow must still be a friend. The name stays in
  // the input, which is why the next attempt clicks the button without typing.
  Fail("BuddyOp");
  Click("ButtonConfirm");
  CloseDialog();
  RunUntil([&] { return !Find<ConfirmBlockPanel>(); });
  EXPECT_FALSE(Seen("noPlayerFoundLabel"));
  EXPECT_TRUE(FriendsLogic::IsFriend(marlow));

  Click("BlockPlayerButton");
  Click("ButtonConfirm");
  AwaitListed("playerList", {"Marlow"});
  EXPECT_TRUE(FriendsLogic::IsPlayerBlocked(marlow));
  EXPECT_FALSE(FriendsLogic::IsFriend(marlow));
  Look("blocked");
  Click("UnblockButton");
  AwaitListed("playerList", {});
  EXPECT_FALSE(FriendsLogic::IsPlayerBlocked(marlow));

  Click("BlockPlayerButton");
  Click("ButtonConfirm");
  AwaitListed("playerList", {"Marlow"});
  Click("FindFriendsButton");
  Type("searchInput", "Marlow");
  PressReturn();
  AwaitListed("playerList", {"Marlow"});
  // A search still finds a blocked player, but the row offers no way to add him.
  EXPECT_FALSE(Seen("AddFriendButton"));
  Click("BlockedPlayersButton");
  AwaitListed("playerList", {"Marlow"});
  // Unblocking from the profile must also update the list behind it, which is empty after going
  // back.
  ClickRow(marlow);
  Click("Button_Friend_UnBlock");
  RunUntil([&] { return !FriendsLogic::IsPlayerBlocked(marlow); });
  PressBack();
  AwaitListed("playerList", {});
}

TEST_F(Blocking, BlockedPlayersCannotBeAddedAndTheirRequestsDisappear) {
  Arrive();
  OpenFriends("FindFriendsButton");
  Type("searchInput", "Renzo");
  PressReturn();
  AwaitListed("playerList", {"Renzo"});
  EXPECT_TRUE(Seen("AddFriendButton"));
  ClickRow(renzo);
  Click("Button_Friend_Block");
  // The button changes to unblocking once the block has taken effect. Going back earlier could
  // still show the old row.
  RunUntil([&] { return Seen("Button_Friend_UnBlock"); });
  Pass(0.5);
  PressBack();
  Pass(0.5);
  EXPECT_FALSE(Seen("AddFriendButton"));

  EXPECT_TRUE(Seen("notifyAmountLabel")) << "Ilse's friend request should be counted";
  Click("BlockedPlayersButton");
  RunUntil([&] { return Seen("UnblockButton"); });
  Pass(1);
  Type("searchInput", "Ilse");
  Click("BlockPlayerButton");
  Click("ButtonConfirm");
  AwaitListed("playerList", {"Ilse", "Renzo"});
  EXPECT_FALSE(Seen("notifyAmountLabel"));
}

TEST_F(Blocking, BlockingTheOnlyOpponentReportsWhetherItSucceeded) {
  Arrive();
  const auto game = GameWith({{marlow, "Marlow"}});
  auto command = BlockRavorerPlayersCommand::Create(nullptr, game);
  command->Run();
  // The fault is set while the question is open and hits one request, so the second command below
  // succeeds with the same game. A failed block ends with Back, and a successful one with
  // AutoBlock.
  server.Fault("kind=apiError&operation=/user/block&value=User_NotFound");
  Look("chat-question");
  Click("ButtonConfirm");
  CloseDialog();
  AwaitText("No answer from the server");
  CloseDialog();
  AwaitEnd(command);
  EXPECT_EQ(command->result, Result::Back);

  command = BlockRavorerPlayersCommand::Create(nullptr, game);
  command->Run();
  Click("ButtonConfirm");
  AwaitEnd(command);
  EXPECT_EQ(command->result, Result::AutoBlock);
  EXPECT_TRUE(FriendsLogic::IsPlayerBlocked(marlow));
  EXPECT_FALSE(FriendsLogic::IsFriend(marlow));
}

TEST_F(Blocking, ALobbyListsItsPlayersAndFetchesAMissingProfileAgain) {
  Arrive();
  FriendsLogic::AddBlockedPlayer(renzo);
  const auto command = BlockRavorerPlayersCommand::CreateForGameModeLobby(
      nullptr, GameWith({{marlow, "Marlow"}, {renzo, "Renzo"}, {tamsin, "Tamsin"}}));
  // Set before Run, so that the command's first profile request meets the fault. The list must
  // still open once the dialogs are closed.
  Fail("GetProfile");
  command->Run();
  CloseDialog();
  AwaitText("No answer from the server");
  CloseDialog();
  // Two rows are clicked, but one block is sent, for Marlow: Renzo was blocked beforehand, and
  // Tamsin stays unblocked.
  Click("Player0000");
  Click("Player0001");
  Look("chat-list");
  Click("ButtonConfirm");
  AwaitEnd(command);
  EXPECT_EQ(command->result, Result::Back);
  EXPECT_EQ(Sent("block"), 1);
  EXPECT_TRUE(FriendsLogic::IsPlayerBlocked(marlow));
  EXPECT_FALSE(FriendsLogic::IsPlayerBlocked(tamsin));
}

TEST_F(Blocking, MatchAsksAboutOneOpponentButListsSeveral) {
  StartRound();
  const auto run = [&](const std::vector<const char*>& clicks) {
    const auto command = MPBlockPlayersCommand::Create(nullptr);
    command->Run();
    for (const char* name : clicks) Click(name);
    AwaitEnd(command);
    command->Destroy();
    return command->result;
  };
  // Without an opponent, the command ends by itself, so there is nothing to click.
  EXPECT_EQ(run({}), Result::Back);
  Join(marlow, "Marlow", 1003);
  EXPECT_EQ(run({"ButtonCancel"}), Result::Back);
  EXPECT_EQ(Sent("block"), 0);
  EXPECT_EQ(run({"ButtonConfirm"}), Result::AutoBlock);
  Join(okoro, "Okoro", 1011);
  // With two opponents, a list replaces the question, and its result is Back even after a block.
  // The ids in the session show that Okoro was blocked in addition to Marlow.
  EXPECT_EQ(run({"Player0002", "ButtonConfirm"}), Result::Back);
  EXPECT_EQ(ClientSession::Instance().blockedUserIds, (Names{marlow, okoro}));
}
