#include <gtest/gtest.h>

#include "core/config/MobileConfigRepository.h"
#include "engine/object/World.h"
#include "engine/web/WebForm.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

using HoleGroup = MpGameIdentifier::HoleGroup;

namespace {
struct GameNames : testing::Test {
  World world;

  static void UseShortNames(bool isShort) {
    MobileConfigVars config;
    config.useShortenedMatchmakingStrings = isShort;
    config.restrictRecentPlayerMatching = config.restrictCCMatching = true;
    MobileConfigRepository::Add(config);
  }
  static MpGameIdentifier QuickGame() {
    MpGameIdentifier game;
    game.gameType = GameType::StrokePlay;
    game.gameMode = GameMode::Practice;
    game.maxPlayers = 4;
    game.shotTimeout = 30;
    game.holeGroup = HoleGroup::Random3;
    game.minTierPresent = game.minTierDesired = Tier::Pro;
    return game;
  }
  static MpGameIdentifier CoinGame() {
    MpGameIdentifier game = QuickGame();
    game.minTierDesired = Tier::Hack;
    game.coinsEntryFee = "100";
    game.nextShotPotentialLogic = false;
    game.useAdvancedCoinMatchMaking = true;
    game.coinStreakAvgScore = 100;
    game.coinStreakSearchRegex = "(9[0-9]|10[0-9]|11[0-9]|120)";
    return game;
  }
  static std::string NameOn(MpGameIdentifier game, const char* course = "C1") {
    game.courseId = course;
    return game.EncodeNameString();
  }
};

TEST_F(GameNames, EncodeGameSettingsAndSearchPatterns) {
  EXPECT_EQ(QuickGame().EncodeSearchString(),
            "regex://Type=1;CourseId=[^;]+;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;UseRealisticTerrain=0;"
            "STC=[^;]+;challenge=0;tiers=00........:..0.......;rep=...:..0;MobileClient=1;greenfee=0");
  EXPECT_EQ(NameOn(QuickGame()),
            "jex://Type=1;CourseId=C1;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;UseRealisticTerrain=0;STC=2;"
            "challenge=0;tiers=0010000000:1100000000;rep=001:000;MobileClient=1;greenfee=0");
  EXPECT_EQ(CoinGame().EncodeSearchString(),
            "regex://Type=1;CourseId=[^;]+;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;UseRealisticTerrain=0;"
            "challenge=0;tiers=..........:..0.......;rep=...:..0;CV2=100;MobileClient=1;greenfee=0;"
            "Avg=(9[0-9]|10[0-9]|11[0-9]|120);CG=0");
  EXPECT_EQ(NameOn(CoinGame()),
            "jex://Type=1;CourseId=C1;NumOfHoles=random_3;Mode=2;MP=4;ShotTimeout=30;UseRealisticTerrain=0;"
            "challenge=0;tiers=0010000000:0000000000;rep=001:000;CV2=100;MobileClient=1;greenfee=0;Avg=100;CG=0");

  // A game against the server's own player has its own list of keys. Only the search asks for that player, not the
  // name.
  MpGameIdentifier bot = CoinGame();
  bot.playBot = true;
  EXPECT_TRUE(NameOn(bot).ends_with(";greenfee=0;PB=0;CG=0"));
  EXPECT_TRUE(bot.EncodeSearchString().ends_with(";greenfee=0;PB=1;CG=0"));

  // With a swing device, SWD is the last key.
  MpGameIdentifier device = CoinGame();
  device.swingDeviceType = SwingDeviceType::SkyTrak;
  EXPECT_TRUE(NameOn(device).ends_with(";MobileClient=1;greenfee=0;SWD=1"));

  UseShortNames(true);
  MpGameIdentifier picky = QuickGame();
  picky.countryClubId = 7;
  picky.userId = "robin";
  picky.recentlyPlayedUser = "alex";
  EXPECT_EQ(NameOn(picky),
            "jex://gt=1;cid=C1;h=random_3;gm=2;MP=4;st=30;urt=0;STC=2;challenge=0;tiers=0010000000:1100000000;"
            "r=001:000;mc=1;cc=7;u=robin;gf=0");
  EXPECT_NE(picky.EncodeSearchString().find(R"(;cc=(?!7\b)[^;]+;u=(?!alex\b)[^;]+;)"), std::string::npos);
}

TEST_F(GameNames, DecodeToTheOriginalSettings) {
  for (const bool isShort : {false, true}) {
    UseShortNames(isShort);
    for (const MpGameIdentifier& game : {QuickGame(), CoinGame()}) {
      const auto read = MpGameIdentifier::CreateFromNameString(NameOn(game).substr(6));
      ASSERT_TRUE(read);
      EXPECT_EQ(read->courseId, "C1");
      EXPECT_EQ(read->holeGroup, game.holeGroup);
      EXPECT_EQ(read->gameMode, game.gameMode);
      EXPECT_EQ(read->minTierPresent, game.minTierPresent);
      EXPECT_EQ(read->minTierDesired, game.minTierDesired);
      EXPECT_EQ(read->coinsEntryFee, game.coinsEntryFee);
      EXPECT_EQ(read->coinsTieBreakEnabled, !game.coinsEntryFee.empty());
      EXPECT_EQ(read->shotTimeoutCount.has_value(), game.coinsEntryFee.empty());
    }
  }
  UseShortNames(false);
  const auto open =
      MpGameIdentifier::CreateFromNameString("Type=1;CourseId=ANY;NumOfHoles=ANY;Mode=ANY;MP=2;SWD=2;CG=1");
  ASSERT_TRUE(open);
  EXPECT_EQ(open->courseId, "");
  EXPECT_EQ(open->gameMode, std::nullopt);
  EXPECT_EQ(open->swingDeviceType, SwingDeviceType::Phigolf);
  EXPECT_EQ(open->nextShotPotentialLogic, std::nullopt);
}

TEST_F(GameNames, InvalidNamesAreRejected) {
  const std::string good = "Type=1;CourseId=C1;NumOfHoles=front_9;Mode=2;MP=4";
  EXPECT_TRUE(MpGameIdentifier::CreateFromNameString(good + ";challenge=yes;tiers=x;PB;;=;AB=2"));
  for (const char* bad :
       {"", "Type=1", "Type=1;CourseId=C1;NumOfHoles=front_9;Mode=2",
        "Type=x;CourseId=C1;NumOfHoles=front_9;Mode=2;MP=4", "Type=99;CourseId=C1;NumOfHoles=front_9;Mode=2;MP=4",
        "Type=1;CourseId=C1;NumOfHoles=front_8;Mode=2;MP=4",
        "Type=1;CourseId=C1;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=soon"}) {
    EXPECT_FALSE(MpGameIdentifier::CreateFromNameString(bad)) << bad;
  }
}

TEST_F(GameNames, InvitationDataDescribesTheGame) {
  MpGameIdentifier game = QuickGame();
  game.courseId = "C1";
  EXPECT_EQ(game.EncodeDataString(),
            R"("gt":"1","cid":"C1","gm":"2","st":"30","challenge":"0","gf":"0","h":"random_3")");
  const auto read = MpGameIdentifier::CreateFromDataString(EscapeUrl("{" + game.EncodeDataString() + "}"));
  EXPECT_EQ(read.courseId, "C1");
  EXPECT_EQ(read.gameType, GameType::StrokePlay);
  EXPECT_EQ(read.shotTimeout, 30);
  EXPECT_EQ(MpGameIdentifier::CreateFromDataString("%7B%22st%22:%22%5B%5E;%5D+%22").shotTimeout, std::nullopt);
}

TEST_F(GameNames, RematchNamesOmitCourseAndGameType) {
  EXPECT_EQ(MpGameIdentifier::GetRematchName(30, 2, SwingDeviceType::None, true, false),
            "ShotTimeout=30;STC=2;challenge=1");
  EXPECT_EQ(MpGameIdentifier::GetRematchName(30, SwingDeviceType::SkyTrak), "ShotTimeout=30;SWD=1");
}
}  // namespace
