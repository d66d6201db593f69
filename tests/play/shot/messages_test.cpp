#include <gmock/gmock.h>

#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "play/shot/GamePlayVars.h"
#include "play/shot/ShotResult.h"
#include "play/shot/flight/Commentary.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/shot/messages/LieMessage.h"
#include "play/shot/messages/PostShotLogic.h"
#include "play/shot/messages/ShotMessageCommand.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
using enum SwingType;

// No texts are loaded, so banners show their keys.
struct AfterAShot : testing::Test {
  World world;
  std::shared_ptr<GameSession> game = std::make_shared<GameSession>();

  AfterAShot() {
    std::vector<SurfaceDef> surfaces;
    for (const auto& [id, family] : {std::pair("Tee Box", "Tee"),
                                     {"Fairway", "Fairway"},
                                     {"Rough1", "Rough"},
                                     {"Fringe", "Fringe"},
                                     {"Green", "Green"},
                                     {"Sand", "Bunker"},
                                     {"Waste", "Sand"},
                                     {"Water", "Water"},
                                     {"Woods", "OB"},
                                     {"Out", "OB"},
                                     {"Cup", "Cup"}}) {
      SurfaceDef& surface = surfaces.emplace_back();
      surface.id = id;
      surface.surfaceGameParams.surfaceClass = family;
      surface.surfaceGameParams.lostBall = surface.id == "Water" || surface.id == "Woods";
    }
    SurfaceDefRepository::Replace(surfaces);

    const auto parFour = std::make_shared<HoleDef>();
    parFour->holeData.par = 4;
    for (int i = 0; i < 2; ++i) game->holeSessions.emplace_back(std::make_shared<HoleSession>())->holeDef = parFour;
    game->gameType = GameType::StrokePlay;
    game->activePlayerGameSession = Join("Robin");
    ClientSession::Instance().activePlayer = game->activePlayerGameSession->player;
    ClientSession::Instance().userId = "Robin";
    ClientSession::Instance().activeGameSession = game;
  }
  std::shared_ptr<PlayerGameSession> Join(const std::string& name) {
    const auto session = std::make_shared<PlayerGameSession>(std::make_shared<Player>());
    session->player->userId = session->player->username = name;
    session->holeSessions.resize(2);
    game->playerGameSessions.push_back(session);
    return session;
  }
  // The pin stands at the origin.
  static ShotResult Shot(const char* from, SwingType swing, const char* to, float left = 50, float length = 300) {
    ShotParameters parameters;
    parameters.startSurfaceId = from;
    parameters.swingType = swing;
    parameters.clubId = swing == Putt ? "putter" : "iron";
    parameters.distanceToPin = length;
    parameters.startPos = {length, 0, 0};
    ShotResult shot;
    shot.shotParameters = parameters.Clone();
    shot.finalSurfaceId = to;
    shot.isInCup = shot.finalSurfaceId == "Cup";
    shot.distanceToPin = left;
    shot.finalPos = {left, 0, 0};
    return shot;
  }
  static std::string Text(const ShotMessage& message) {
    return message.subMessage.empty() ? message.mainMessage : message.subMessage + " " + message.mainMessage;
  }
  std::vector<std::string> BannersAfter(const ShotResult& shot, int score) {
    PlayerHoleSession& hole = game->ActivePlayerHoleSession();
    hole.shotResults = {std::make_shared<ShotResult>(shot)};
    hole.score = score;
    hole.isComplete = shot.isInCup || hole.isForfeited;
    std::vector<std::string> texts;
    for (const ShotMessage& message : ShotMessageCommand::CollectMessages()) texts.push_back(Text(message));
    return texts;
  }
};
using Texts = std::vector<std::string>;
}  // namespace

TEST_F(AfterAShot, BannerNamesTheLieOnlyWhenNoteworthy) {
  const struct {
    ShotResult shot;
    int par, number;
    const char* banner;
  } cases[] = {
      {Shot("Tee Box", Full, "Rough1"), 4, 1, "in The rough"},
      {Shot("Fairway", Full, "Rough1"), 4, 3, ""},
      {Shot("Fairway", Full, "Rough1"), 5, 3, "in The rough"},
      {Shot("Rough1", Full, "Rough1"), 5, 2, ""},
      {Shot("Rough1", Full, "Fairway"), 4, 2, ""},
      {Shot("Rough1", Full, "Fairway"), 5, 2, "onThe fairway"},
      {Shot("Tee Box", Full, "Fairway"), 3, 1, ""},
      {Shot("Fairway", Full, "Waste"), 4, 7, "in The sand"},
      {Shot("Fairway", Full, "Out"), 4, 7, "outOf bounds"},
      {Shot("Fairway", Full, "Woods"), 4, 7, "shotResultLostBall"},
      {Shot("Fairway", Full, "Water"), 4, 7, "waterHazard"},
      {Shot("Rough1", Chip, "Cup", 0), 4, 3, "shotResultChip"},
      {Shot("Fringe", Chip, "Cup", 0), 4, 3, ""},
      {Shot("Rough1", Pitch, "Cup", 0), 4, 3, ""},
      {Shot("Fairway", Full, "Green", 10), 4, 4, "beautiful Shot"},
      {Shot("Fairway", Full, "Green", 10.1F), 4, 3, "onThe Game.Green"},
      {Shot("Fairway", Full, "Green", 10.1F), 4, 4, ""},
      {Shot("Fairway", Pitch, "Green", 2), 4, 2, "onThe Game.Green"},
      {Shot("Fairway", Full, "Moon"), 4, 1, ""},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(Text(LieMessage::ForFullGame(one.shot, {one.par, one.number, one.number})), one.banner)
        << "case " << &one - cases;
  }
  EXPECT_EQ(Text(LieMessage::ForVenueGame(Shot("Tee Box", Full, "Fairway"))), "onThe fairway");

  ShotResult lost = Shot("Tee Box", Full, "Woods");
  EXPECT_EQ(Text(LieMessage::ForSkillChallenge(lost, {3, 1, 1})), "outOf bounds");
  lost.penalty = 1;
  EXPECT_EQ(Text(LieMessage::ForSkillChallenge(lost, {3, 1, 1})), "shotResultLostBall");
}

TEST_F(AfterAShot, BannerNamesTheScoreOfAFinishedHole) {
  EXPECT_THAT(ShotMessageCommand::CollectMessages(), testing::IsEmpty());
  const ShotResult holed = Shot("Green", Putt, "Cup", 0, 25);
  EXPECT_EQ(BannersAfter(Shot("Rough1", Chip, "Cup", 0), 3), (Texts{"shotResultChip", "birdie"}));
  EXPECT_TRUE(PostShotLogic::LastShotIsBirdie());
  EXPECT_EQ(BannersAfter(holed, 1), Texts{"shotResultHoleInOne"});
  EXPECT_EQ(BannersAfter(holed, 8), Texts{"quadruple bogey"});
  EXPECT_EQ(BannersAfter(holed, 9), Texts{});
  game->ActivePlayerHoleSession().isForfeited = true;
  EXPECT_EQ(BannersAfter(Shot("Green", Putt, "Green"), 10), Texts{"maxShotsReached"});

  game->gameType = GameType::PracticePutting;
  EXPECT_EQ(BannersAfter(holed, 1), Texts{"practiceputting.25feet"});
  EXPECT_EQ(BannersAfter(Shot("Green", Putt, "Cup", 0, 4.9F), 1), Texts{"practiceputting.default"});
}

TEST_F(AfterAShot, MultiplayerBannersReportSkinsAndTheGameResult) {
  const auto rival = Join("Casey");
  const ShotResult holed = Shot("Green", Putt, "Cup", 0);
  game->gameType = GameType::Skins;
  EXPECT_EQ(BannersAfter(holed, 1), Texts{"shotResultAce"});
  game->holeSessions[0]->isComplete = game->holeSessions[1]->isComplete = true;
  EXPECT_EQ(BannersAfter(holed, 4), (Texts{"par", "skinsTie", "skinsCarried"}));
  game->currentHoleIndex = 1;
  EXPECT_EQ(BannersAfter(holed, 4), (Texts{"par", "skinsTie"}));
  rival->holeSessions[1].isComplete = true;
  rival->holeSessions[1].skinsWon = 2;
  EXPECT_EQ(BannersAfter(holed, 4), (Texts{"par", "wonTheHole", "skinsWon.Plural"}));

  for (const auto& [behind, text] :
       {std::pair(1, "GameResult.GameWin"), {-2, "GameResult.GameLose.plural"}, {0, "GameResult.GameTie"}}) {
    rival->totalScore = behind;
    EXPECT_EQ(ShotMessageLogic::DefaultFinalHoleMessage().subMessage, text);
  }
}

TEST_F(AfterAShot, LongerShotsGetAHeartbeatFartherFromThePin) {
  for (const auto& [id, type] : {std::pair("putter", "P"), {"iron", "7I"}}) {
    const auto club = std::make_shared<ClubDef>();
    club->id = id;
    club->type = type;
    EquipmentDefRepository::Add(club);
  }
  GamePlayVars::Instance().suspense = {{"All", 6, {{600, 12}, {300, 8}}}};
  const auto beats = [](const ShotResult& shot) { return PostShotLogic::IsSuspenseShot(shot); };
  EXPECT_TRUE(beats(Shot("Fairway", Full, "Green", 8, 300)));
  EXPECT_FALSE(beats(Shot("Fairway", Full, "Green", 9, 300)));
  EXPECT_TRUE(beats(Shot("Fairway", Full, "Green", 12, 301)));
  EXPECT_FALSE(beats(Shot("Fairway", Full, "Green", 7, 601)));
  EXPECT_FALSE(beats(Shot("Green", Putt, "Cup", 0, 10)));  // the settings above omit putts
}

TEST_F(AfterAShot, CommentatorMentionsOnlyNotableShots) {
  GamePlayVars::Instance().aimGridVars.approachGridGroundShotThreshold = 200;
  const std::pair<ShotResult, std::string_view> cases[] = {
      {Shot("Tee Box", Full, "Fairway", 300, 1290), "PerfectDrive"},
      {Shot("Tee Box", Full, "Fairway", 300, 1260), "FairwayDrive"},
      {Shot("Tee Box", Full, "Sand"), "DriveInBunker"},
      {Shot("Fairway", Full, "Water"), ""},
      {Shot("Rough1", Full, "Green", 2.9F, 301), "BrilliantShot"},
      {Shot("Sand", Full, "Green", 1.9F, 301), "FromSandIn2"},
      {Shot("Sand", Full, "Green", 2.5F, 301), "FromSandIn3"},
      {Shot("Fairway", Chip, "Green", 0.9F, 30), "ChipTo1"},
      {Shot("Fairway", Full, "Green", 0.9F, 300), ""},
      {Shot("Fairway", Full, "Green", 4, 460), "ApproachOnGreenIn5"},
      {Shot("Fairway", Full, "Green", 30, 600), "ApproachOnGreen"},
      {Shot("Fairway", Full, "Green", 30, 610), ""},
      {Shot("Green", Putt, "Green", 6, 40), "LeavePuttShort"},
      {Shot("Green", Putt, "Green", 1.2F, 1.9F), "PuttMiss2"},
      {Shot("Green", Putt, "Cup", 0, 30), "PuttIn50"},
      {Shot("Green", Putt, "Cup", 0, 4), ""},
      {Shot("Moon", Putt, "Cup", 0, 30), ""},
  };
  for (const auto& one : cases) {
    const auto& [shot, event] = one;
    EXPECT_EQ(Commentary::Choose(shot, shot.shotParameters->startPos, Vector3(0)), event) << "case " << &one - cases;
  }
}

TEST(Bounces, VolumeDependsOnSpeedAndSurface) {
  EXPECT_EQ(PlayTrajectoryCommand::BounceVolume(9, "Green"), 0.5F);
  EXPECT_EQ(PlayTrajectoryCommand::BounceVolume(2, "Green"), 0);
  EXPECT_EQ(PlayTrajectoryCommand::BounceVolume(2, "Sand"), 1);
}
