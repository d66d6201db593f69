#include <gtest/gtest.h>

#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "net/records/GameRoomResponse.h"
#include "net/transport/game/RavorerLogic.h"

namespace {
struct RavorerLogicTest : testing::Test {
  World world;
  std::vector<std::string> lines;
  std::shared_ptr<RavorerGame> game;

  RavorerLogicTest() {
    OnLogLine().Add(world.Root(), [this](const LogLine& line) { lines.push_back(line.text); });
    game = RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(
        R"(<response Name="G" MinAS="2" MaxAS="4" Moderator="2" Pool="2"><Actors>
             <e attValue="1 vm VM 1 0 0 "/><e attValue="3 c Casey 1 1 7 started"/><e attValue="2 r Robin 1 0 5 "/>
           </Actors></response>)"));
  }
  const RavorerActor& Casey() { return *RavorerLogic::FindActorByUserId(&*game, "c"); }
};

template <class T>
T From(std::int32_t actorNum, std::int32_t moderator = 9) {
  T event;
  event.sourceActorNum = actorNum;
  event.moderatorActorNum = moderator;
  return event;
}
}  // namespace

TEST_F(RavorerLogicTest, TheHostIsThePlayerWithTheSmallestNumber) {
  EXPECT_EQ(game->pool, RavorerGamePool::Named);
  EXPECT_EQ(Casey().EquipState(), MpPlayerEquipState::Started);
  EXPECT_EQ(RavorerLogic::GetHostActorNum(*game), 2) << "never the server's own actor";
  EXPECT_TRUE(RavorerLogic::IsHost(*game, "r"));
  RavorerLogic::HandleQuit(*game, From<QuitEvent>(2));
  EXPECT_TRUE(RavorerLogic::IsHost(*game, "c"));
  EXPECT_EQ(game->moderatorActorNum, 9);
}

TEST_F(RavorerLogicTest, PlayerWhoQuitsARunningGameStaysListed) {
  RavorerLogic::HandleStart(*game, StartEvent());
  RavorerLogic::HandleQuit(*game, From<QuitEvent>(3));
  EXPECT_EQ(Casey().state, RavorerActorState::Left);
  RavorerLogic::HandleKicked(*game, From<KickedEvent>(3));
  EXPECT_EQ(game->actors.size(), 2u);
  RavorerLogic::HandleActivate(*game, From<ActivateEvent>(3));
  EXPECT_EQ(lines.back(), "Received activate for unknown actor: 3");
}

TEST_F(RavorerLogicTest, NobodyJoinsTwice) {
  auto join = From<JoinEvent>(3);
  join.userId = "x";
  RavorerLogic::HandleJoin(*game, join);
  EXPECT_EQ(lines.back(), "Trying to add actor with non-unique actorNum: RavorerActor(3, x, )");
  EXPECT_EQ(game->actors.size(), 3u);
}

TEST_F(RavorerLogicTest, OldPropertiesDontReplaceNewOnes) {
  PropertyChangedEvent change;
  change.sourceActorNum = 3;
  change.channelType = RavorerChannelType::InGame;
  change.isDiff = true;
  change.data["a"] = "1";
  for (const auto& [revision, counts] : {std::pair(7, false), std::pair(8, true), std::pair(0, true)}) {
    RavorerLogic::FindActorByNum(*game, 3)->properties.erase("a");
    change.revision = revision;
    RavorerLogic::HandlePropertyChanged(*game, change);
    EXPECT_EQ(Casey().properties.contains("a"), counts) << revision;
  }
  EXPECT_EQ(Casey().EquipState(), MpPlayerEquipState::Started) << "a partial update should keep the other properties";
  change.isDiff = false;
  RavorerLogic::HandlePropertyChanged(*game, change);
  EXPECT_EQ(Casey().properties.size(), 1u);
}

TEST_F(RavorerLogicTest, ANewReplyReplacesTheActors) {
  RavorerLogic::UpdateGame(
      *game,
      ParseXml<GameRoomResponse>(
          R"(<response><Actors><e attValue="3 c Casey 2 1 7 done"/><e attValue="5 j Jo 1 0 0 "/></Actors></response>)"));
  ASSERT_EQ(game->actors.size(), 2u);
  EXPECT_EQ(game->actors[0]->state, RavorerActorState::Inactive);
  EXPECT_EQ(game->actors[1]->username, "Jo");
}

TEST_F(RavorerLogicTest, QuitReasonIsDecodedOrHasADefaultText) {
  const auto guest = RavorerLogic::FindActorByNum(*game, 3);
  auto quit = From<QuitEvent>(3);
  for (const auto& [state, text] : {std::pair(RavorerActorState::Active, "Invite.Reason4"),
                                    std::pair(RavorerActorState::Inactive, "Invite.Reason5")}) {
    game->actors = {guest};
    guest->state = state;
    RavorerLogic::HandleQuit(*game, quit);
    EXPECT_EQ(RavorerLogic::GetQuitReason(quit, guest), text);
  }
  quit.data[QuitEvent::kPropertyReason] = "Too%20late+now";
  EXPECT_EQ(RavorerLogic::GetQuitReason(quit, guest), "Too late now");
}
