#include <gtest/gtest.h>

#include "engine/data/XmlFields.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "progression/PlayerProgression.h"
#include "state/player/Player.h"

// The device stores the facts until the server does.
TEST(PlayerProgression, IsKeptOnTheDeviceUntilTheServerStoresIt) {
  using namespace PlayerProgression;
  World world;
  Initialize(ParseXml<PlayerProgressionDef>(
      "<playerMobileProgressionDef><keys><key name='tip.MigratedPlayerProgression_V1' index='0'/>"
      "<key name='seen' index='63'/><key name='hint' index='2' clientLogicReversed='true'/></keys>"
      "</playerMobileProgressionDef>"));
  EXPECT_FALSE(GetCompleted("seen") || GetCompleted("hint") || GetCompleted("unknown"));
  SetCompleted("seen");
  SetCompleted("hint");
  EXPECT_TRUE(GetCompleted("seen") && GetCompleted("hint"));
  EXPECT_EQ(Settings::Int("hint", 1), 0);

  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  EXPECT_TRUE(GetCompleted("seen"));
  player->remotePlayerProgression = 1;
  EXPECT_FALSE(GetCompleted("seen"));
  SetCompleted("seen");
  EXPECT_TRUE(GetCompleted("seen"));
  EXPECT_EQ(GetProgressionKeys(player->localPlayerProgression), std::vector<std::string>{"seen"});
}
