/*
 * Feeds hand-made replies and events to GameLogic and checks the game state they leave behind.
 * Describe fills the reply with players and holes, SetUpGame turns it into the current game, and
 * ShotTo builds a plain shot that a test adjusts before handing it over. The current game and the
 * signed-in session are reached through static calls, so their state lasts beyond one call, and
 * loops that need a clean game set up a new one in each round. Describe has to come before
 * SetUpGame or a resume, since both take the participants it creates.
 */
#include <gmock/gmock.h>

#include "core/strings/StringTable.h"
#include "engine/object/World.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "multiplayer/MultiPlayerStatData.h"
#include "multiplayer/game/TeamGameSession.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/BallPurchaseNotification.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/PowerUpItem.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/StrokePlayType.h"
#include "state/player/PlayerLogic.h"

namespace {
using testing::ElementsAre;

// Games without a scene or a server. "ann" is the signed-in player.
struct GameRules : testing::Test {
  World world;
  GameLogic::Participants participants;
  // The request and the reply live as long as the test, so a field changed on either one also
  // applies to later SetUpGame calls.
  Ref<GameSetupRequest> request = New<GameSetupRequest>();
  ResumeGameData reply;

  // The language is set by a static call and could be left over from another test, while the
  // timeout test compares whole English messages.
  GameRules() { StringTable::SetLanguageByCode("en"); }

  // Appends to the reply, so call it once per test. The ids must include "ann", because she is
  // looked up as the active player at the end. Each player gets a tee for hole 1 only, however
  // many holes there are; tests that need more tees add them.
  void Describe(const std::vector<std::string>& userIds, int holes) {
    for (const std::string& id : userIds) {
      const auto player = participants.players[id] = std::make_shared<Player>();
      player->userId = player->username = id;
      reply.clubSets.push_back({id, {"driver", "putter"}});
      reply.ballItems.push_back({.userId = id, .ballId = "ball", .starterBallId = "ball", .count = 3});
      reply.courseData.teeCodes.push_back({id, "Tee_1", 1});
    }
    for (int number = 1; number <= holes; ++number) reply.holeSessions.emplace_back().id = "H" + std::to_string(number);
    participants.activeUserId = ClientSession::Instance().userId = "ann";
    ClientSession::Instance().activePlayer = participants.players["ann"];
  }
  // Overwrites the type on the request, so a test has to pass the type here; setting it on the
  // request beforehand has no effect.
  GameSession& SetUpGame(GameType type = GameType::StrokePlay) {
    request->gameType = type;
    request->response = std::make_shared<BaseDataResponse<GameSetupData>>();
    request->response->data = reply;
    return *GameLogic::HandleGameSetupRequest(*request, participants);
  }
  static PlayerGameSession& Of(const std::string& userId) { return GameLogic::PlayerGameSessionForPlayer(userId); }
  // Also checks the order: the next tee's hole number must be one more than the number of tees
  // gathered so far, so a gap or a swap fails here.
  static std::vector<std::string> TeesOf(const std::string& userId) {
    std::vector<std::string> tees;
    for (const auto& tee : GameLogic::Game().teeCodes) {
      if (tee.userId != userId) continue;
      EXPECT_EQ(tee.holeNumber, int(tees.size()) + 1);
      tees.push_back(tee.code);
    }
    return tees;
  }
  // The path ends at the same point as endPosition, which is right for a normal shot. A test for a
  // drop changes only endPosition, so that the two differ. The ball id and the count of 3 match
  // what Describe hands out.
  static LocalHitBallData ShotTo(const std::string& surface) {
    LocalHitBallData shot;
    shot.gamePath = "0,0,0,0|30,40,1,100";
    shot.surface = surface;
    shot.resultAction = ShotResultAction::Normal;
    shot.endPosition = {30, 40, 1};
    shot.holeScore = shot.totalScore = 1;
    shot.ballId = "ball";
    shot.ballCount = 3;
    return shot;
  }
};
}  // namespace

TEST_F(GameRules, TeesRepeatOverTheHolesThatTheServerLeftOut) {
  Describe({"ann"}, 6);
  reply.courseData.teeCodes.push_back({"ann", "Tee_2", 2});
  reply.holeSessions.back().isTieBreakHole = true;
  reply.holeSessions.back().tieBreakInfo.teeId = "Short";
  reply.teeNodes.resize(3);
  const GameSession& game = SetUpGame();
  // The server named tees for holes 1 and 2, so holes 3, 4 and 5 take those of 1, 2 and 1 again.
  // Hole 6 is a tie-break hole and uses its own tee instead of continuing the pattern.
  EXPECT_THAT(TeesOf("ann"), ElementsAre("Tee_1", "Tee_2", "Tee_1", "Tee_2", "Tee_1", "Short"));
  // The three nodes from the reply are kept, and one is added for each of the six tees.
  EXPECT_EQ(game.teeNodes.size(), 3U + 6U);
  EXPECT_TRUE(GameLogic::IsLocalPlayerActive());
}

TEST_F(GameRules, InvalidGameReplyKeepsThePreviousGame) {
  Describe({"ann"}, 3);
  const GameSession* before = &SetUpGame();
  const ResumeGameData sound = reply;
  // Each entry spoils one thing. The loop restores the reply but not the request, so the entry
  // that changes the request has to stay last, or it would make the later cases throw for the
  // wrong reason.
  const std::function<void()> damages[] = {[&] { reply.clubSets.push_back({"stranger", {}}); },
                                           [&] { reply.courseData.teeCodes.clear(); }, [&] { reply.ballItems.clear(); },
                                           [&] { reply.holeSessions.clear(); }, [&] { request->holes = "front_1"; }};
  for (const auto& damage : damages) {
    reply = sound;
    damage();
    EXPECT_THROW(SetUpGame(), std::logic_error);
    // Comparing addresses shows that the failed set-up did not put another game in place, not even
    // one with equal contents.
    EXPECT_EQ(&GameLogic::Game(), before);
  }
}

TEST_F(GameRules, ClubBattleTakesItsSettingsFromTheReply) {
  Describe({"ann"}, 9);
  request->gameMode = GameMode::Practice;
  request->countryClubBattleId = "battle";
  reply.gameType = int(GameType::SkillChallenge);
  reply.courseData.hasBack9 = true;
  reply.isBattle = 1;
  reply.passCount = 4;
  // The request now says Practice and, through the default argument, StrokePlay. The battle's game
  // ends up Ranked and a SkillChallenge all the same.
  const GameSession& game = SetUpGame();
  EXPECT_EQ(game.GetCourseMode(), CourseMode::Back);
  EXPECT_EQ(game.GetGameMode(), GameMode::Ranked);
  EXPECT_EQ(game.gameType, GameType::SkillChallenge);
  EXPECT_EQ(game.ActivePlayer()->passCount, 4);
}

TEST_F(GameRules, ScorecardTypeIgnoresTieBreakHoles) {
  const struct {
    CourseMode mode;
    int holes, tieBreaks;
    // An empty card means that the call must throw, as for two holes in Hole mode. Five random
    // holes do not throw but get the Front9 card.
    std::optional<StrokePlayType> card;
  } cases[] = {{CourseMode::Random, 3, 1, StrokePlayType::Random3},
               {CourseMode::Random, 5, 0, StrokePlayType::Front9},
               {CourseMode::Hole, 9, 2, StrokePlayType::Hole9},
               {CourseMode::Hole, 2, 1, std::nullopt}};
  for (const auto& one : cases) {
    GameSession game;
    game.SetCourseMode(one.mode);
    // The tie-break holes come last: with 9 holes and 2 tie-breaks, indexes 9 and 10 are marked,
    // and the eleven sessions still count as Hole9.
    for (int i = 0; i < one.holes + one.tieBreaks; ++i) {
      game.holeSessions.emplace_back(std::make_shared<HoleSession>())->isTieBreakHole = i >= one.holes;
    }
    if (one.card) {
      EXPECT_EQ(game.GetStrokePlayType(), *one.card);
    } else {
      EXPECT_THROW(game.GetStrokePlayType(), std::invalid_argument);
    }
  }
}

TEST_F(GameRules, ResumedGameContinuesAtItsFirstUnfinishedHole) {
  Describe({"ann"}, 3);
  reply.courseData.courseId = "GULL";
  reply.holeSessions.front().holeNumber = 7;
  // A reference into the reply, used again further down, so nothing may be added to gameState in
  // between.
  auto& state = reply.gameState.emplace_back();
  state.userId = "ann";
  state.finalPosition = Vector3(1, 2, 3);
  state.surfaceId = "Rough";
  state.totalScore = 6;
  // Two of the three holes have a record. The first is complete and the second has only a score,
  // so play goes on at index 1 with that score of 2.
  state.holes.resize(2);
  state.holes[0].isComplete = true;
  state.holes[1].score = 2;
  SavedGame saved;
  saved.numOfHoles = "hole_7";
  saved.isAllInRiskPool = true;
  GameLogic::HandleResumeGame(saved, reply, participants);

  const GameSession& game = GameLogic::Game();
  EXPECT_EQ(game.currentHoleIndex, 1);
  EXPECT_TRUE(game.holeSessions[0]->isComplete);
  EXPECT_EQ(game.ActivePlayerHoleSession().score, 2);
  EXPECT_EQ(GameLogic::ActiveShot().startPos, Vector3(1, 2, 3));
  EXPECT_EQ(game.coinsEntryFee, "-1");
  EXPECT_FALSE(GameLogic::ShowCountryClubPass());
  // The restart request joins two sources: the course comes from the reply and the holes text from
  // the saved game.
  const auto again = GameLogic::CreateRestartGameRequest();
  EXPECT_EQ(again->courseId + " " + again->holes, "GULL hole_7");

  // A fourth hole record has no hole to go to in a game of three, which must be reported instead
  // of being dropped.
  state.holes.resize(4);
  EXPECT_THROW(GameLogic::HandleResumeGame(saved, reply, participants), std::out_of_range);
}

TEST_F(GameRules, ResumedMatchKeepsItsScore) {
  Describe({"ann", "bob"}, 3);
  reply.gameState.resize(2);
  reply.gameState[0].userId = "ann";
  reply.gameState[0].totalScore = 1;  // hole won
  reply.gameState[1].userId = "bob";
  SavedGame saved;
  saved.numOfHoles = "random_3";
  saved.type = GameType::MatchPlay;
  GameLogic::HandleResumeGame(saved, reply, participants);
  // In match play the total counts holes won, so 1 for ann and 0 for bob puts bob one down.
  EXPECT_EQ(HoleScoreLogic::GetMatchPlayScoreString(Of("bob").matchPlayScoreDifferential), "1 DN");
}

TEST_F(GameRules, DropCostsAStrokeAndMovesTheNextShot) {
  Describe({"ann"}, 1);
  const GameSession& game = SetUpGame();
  LocalHitBallData lost = ShotTo("Water");
  // In a drop the two places differ. The path still ends at (30, 40, 1), which becomes finalPos,
  // while endPosition holds (25, 35, 2), where the next shot starts. In the same way newSurface,
  // not surface, gives the next lie.
  lost.resultAction = ShotResultAction::Drop;
  lost.newSurface = "Rough";
  lost.endPosition = {25, 35, 2};
  // The stroke and its penalty together: 1 + 1.
  lost.holeScore = 2;
  lost.ballId = "spare";
  const auto shot = GameLogic::HandleLocalHitBall(lost);

  EXPECT_EQ(shot->penalty, 1);
  EXPECT_EQ(shot->finalPos, Vector3(30, 40, 1));
  EXPECT_EQ(shot->shotParameters->startSurfaceId, "Tee") << "the shot should keep the surface it was played from";
  EXPECT_EQ(GameLogic::ActiveShot().startSurfaceId, "Rough");
  EXPECT_EQ(GameLogic::ActiveShot().startPos, Vector3(25, 35, 2));
  EXPECT_EQ(game.ActivePlayerHoleSession().score, 2);
  EXPECT_EQ(Of("ann").equippedBallSet.id, "spare");
  EXPECT_EQ(GameLogic::HandleLocalHitBall(ShotTo("Green"))->penalty, 0);
  EXPECT_EQ(GameLogic::ActiveShot().startSurfaceId, "Green");
}

TEST_F(GameRules, PartnersShareBallAndCardAlsoOnAnExtraHole) {
  Describe({"ann", "bob", "cat", "dan"}, 2);
  reply.teams = Teams{{"ann", "bob"}, {"cat", "dan"}};
  reply.holeSessions[0].holeDef = std::make_shared<HoleDef>();
  const GameSession& game = SetUpGame(GameType::AlternateShot);
  LocalHitBallData shot = ShotTo("Fairway");
  // The game has two holes, so this becomes a third one. It repeats the id "H1", and the check
  // below expects it to share the HoleDef of the first hole.
  shot.holeSessions.emplace_back().id = "H1";
  shot.holeScores.resize(2);
  // An entry for an unknown user without a team must be passed over without keeping the Gold entry
  // after it from being applied.
  shot.holeScores[0].userId = "nobody";
  shot.holeScores[1].teamId = "Gold";
  shot.holeScores[1].holeScore = 5;
  shot.totalScores = {{"", "", "Green", 1, 0}, {"", "", "Gold", 3, 0}};
  GameLogic::HandleLocalHitBall(shot);

  // Partners play one ball, so ann's shot also moves bob's next start to the fairway, with his
  // copy of the ball hidden. The other team still stands on the tee.
  EXPECT_EQ(Of("bob").shotParameters->startSurfaceId, "Fairway");
  EXPECT_FALSE(Of("bob").shotParameters->isBallVisible);
  EXPECT_EQ(Of("cat").shotParameters->startSurfaceId, "Tee");
  EXPECT_EQ(game.ActiveTeamHoleSession()->shotResults.size(), 1U);
  const TeamGameSession& gold = *game.FindTeamSessionByTeamId("Gold");
  EXPECT_EQ(gold.holeSessions[0].score, 5);
  // Totals of 3 for Gold and 1 for Green make a lead of 2.
  EXPECT_EQ(HoleScoreLogic::GetMatchPlayScoreString(gold.altShotScoreDifferential), "2 UP");
  EXPECT_EQ(gold.holeSessions.size(), 3U);
  EXPECT_EQ(game.holeSessions[2]->holeDef, game.holeSessions[0]->holeDef);
  // Describe gave dan one tee, so it repeats for hole 2 and for the added hole 3.
  EXPECT_THAT(TeesOf("dan"), ElementsAre("Tee_1", "Tee_1", "Tee_1"));
}

TEST_F(GameRules, SkinsCarryOverUntilSomebodyWinsOne) {
  Describe({"ann", "bob"}, 9);
  GameSession& game = SetUpGame(GameType::Skins);
  EXPECT_EQ(HoleScoreLogic::CurrentHoleSkinWorth(), 1);
  game.currentHoleIndex = 3;
  // Index 3 is the fourth hole; with no skin won so far, all four are at stake. Once bob has taken
  // the first, holes 2 to 4 remain, which makes 3.
  EXPECT_EQ(HoleScoreLogic::CurrentHoleSkinWorth(), 4);
  Of("bob").holeSessions[0].skinsWon = 1;
  EXPECT_EQ(HoleScoreLogic::CurrentHoleSkinWorth(), 3);
}

TEST_F(GameRules, RunningOutOfTimeWarnsAndThenDisqualifies) {
  Describe({"ann", "bob"}, 9);
  GameSession& game = SetUpGame();
  HitBallTimeoutEvent late;
  late.userId = "ann";
  late.remainingTries = 2;
  late.penaltyShot = 1;
  // In stroke play ann is six behind, 80 against 74. The checks below keep this gap and change
  // only the hole and the game type.
  late.totalScores = {{"ann", "", "", 80, 0}, {"bob", "", "", 74, 0}};
  GameLogic::HandleHitBallTimeout(late);
  EXPECT_FALSE(Of("ann").isDQ);
  EXPECT_THAT(GameLogic::GetHitBallTimeoutMessages(late),
              ElementsAre("ann ran out of time", StringTable::GetExpandedString("Generic.OneStrokePenalty"),
                          "2 more timeouts mean disqualification"));
  // The same gap does not count on the fourth hole but does on the fifth, so both sides of the
  // limit are tested for a round of nine.
  game.currentHoleIndex = 3;
  EXPECT_FALSE(GameLogic::CheckForAFK(late, game));
  game.currentHoleIndex = 4;
  EXPECT_TRUE(GameLogic::CheckForAFK(late, game));
  game.gameType = GameType::MatchPlay;
  EXPECT_FALSE(GameLogic::CheckForAFK(late, game)) << "the leader in match play should not count as far behind";
  // Goes back to stroke play so that the disqualification below is not judged as match play.
  game.gameType = GameType::StrokePlay;

  late.remainingTries = 0;
  GameLogic::HandleHitBallTimeout(late);
  // The forfeit is marked on the hole being played, which is index 4 since the checks above.
  EXPECT_TRUE(Of("ann").isDQ && Of("ann").holeSessions[4].isForfeited);
  // With no tries left, the line about further timeouts is gone and two messages remain.
  EXPECT_EQ(GameLogic::GetHitBallTimeoutMessages(late).size(), 2U);
  // A disqualified player no longer counts, which leaves bob alone.
  EXPECT_FALSE(GameLogic::HasMultiplePlayers());
}

TEST_F(GameRules, ShootoutWarnsIfTheNextTimeoutEliminatesThePlayer) {
  Describe({"ann", "bob"}, 2);
  GameSession& game = SetUpGame();
  // Only asks for the messages and never handles the event, so the calls leave no timeouts behind
  // and can be made in sequence on one game. The comparison with 1 also fails if the warning
  // appears twice.
  const auto warns = [](const char* userId, int triesLeft) {
    HitBallTimeoutEvent late;
    late.userId = userId;
    late.remainingTries = triesLeft;
    return std::ranges::count(GameLogic::GetHitBallTimeoutMessages(late),
                              StringTable::GetString("Generic.NextTimeoutEndsShootout")) == 1;
  };
  EXPECT_FALSE(warns("ann", 1));
  game.inGameShootoutsNavSession = std::make_shared<InGameShootoutsNavSession>();
  EXPECT_TRUE(warns("ann", 1));
  // The warning needs exactly one try left and is meant for the signed-in player, so bob's last
  // try does not bring it up.
  EXPECT_FALSE(warns("ann", 2) || warns("ann", 0) || warns("bob", 1));
  game.ActiveHoleSession()->isTieBreakHole = true;
  EXPECT_FALSE(warns("ann", 1)) << "a timeout on a tie-break hole should not end the shootout";
}

TEST_F(GameRules, TieBreakHoleIsAddedHoweverTheTurnEnds) {
  Describe({"ann", "bob"}, 1);
  // Each handler takes its own type derived from GameSessionUpdateData. Assigning through a
  // reference to the base replaces the shared part and leaves the fields that End adds at their
  // defaults.
  const auto make = []<class End>(End end, const GameSessionUpdateData& data) {
    static_cast<GameSessionUpdateData&>(end) = data;
    return end;
  };
  const std::function<void(const GameSessionUpdateData&)> ends[] = {
      [&](auto& data) { GameLogic::HandleLocalGimme(make(GimmeData(), data)); },
      [&](auto& data) { GameLogic::HandleHoleConcededData(make(HoleConcededData(), data)); },
      [&](auto& data) { GameLogic::HandleGameSessionUpdateData(make(PuttConcededData(), data)); },
      [&](auto& data) { GameLogic::HandlePickUpBallData(make(PickUpBallData(), data)); },
      [&](auto& data) { GameLogic::HandlePickUpBallEvent(make(PickUpBallEvent(), data)); },
      [&](auto& data) { GameLogic::HandleHitBallTimeout(make(HitBallTimeoutEvent(), data)); },
      [&](auto& data) { GameLogic::HandleShotLoadTimeout(make(ShotLoadTimeoutEvent(), data)); },
      [&](auto& data) { GameLogic::HandlePlayerOutOfGame(make(PlayerOutOfGameEvent(), data)); }};
  // One update serves each way of ending a turn: it closes the only hole and brings one more, so
  // both the game and bob must go from 1 hole to 2.
  GameSessionUpdateData data;
  data.nextUserActorNum = 2;
  data.isHoleComplete = true;
  data.holeSessions.emplace_back().id = "H1";
  for (std::size_t i = 0; i < std::size(ends); ++i) {
    SCOPED_TRACE(i);
    // Each round needs a new game, because the handler before it has already added a hole.
    const GameSession& game = SetUpGame();
    ends[i](data);
    EXPECT_TRUE(game.holeSessions.front()->isComplete);
    EXPECT_EQ(game.holeSessions.size(), 2U);
    EXPECT_EQ(Of("bob").holeSessions.size(), 2U);
  }
}

// Replies are applied at once, but events only when a turn handles them.
TEST_F(GameRules, LateEventsDoNotRestoreOldState) {
  Describe({"ann", "bob", "cat"}, 2);
  const GameSession& game = SetUpGame();
  // This local reply hides the fixture's member, which SetUpGame has already used.
  GimmeData reply;
  reply.nextUserActorNum = 2;
  reply.holeScores = {{.userId = "ann", .holeScore = 3}};
  reply.isPlayerHoleComplete = true;
  GameLogic::HandleLocalGimme(reply);

  PlayerOutOfGameEvent left;
  left.userId = "cat";
  left.nextUserActorNum = 1;
  // These values are older than the reply: a score of 2 against 3 and actor 1 against 2. Both must
  // be ignored, while the news in the event, that cat has left, still has to be applied.
  left.holeScores = {{.userId = "ann", .holeScore = 2}};
  GameLogic::HandlePlayerOutOfGame(left);
  EXPECT_TRUE(Of("cat").isForfeited);
  EXPECT_EQ(Of("ann").holeSessions[0].score, 3);
  EXPECT_EQ(game.nextUserActorNum, 2);

  HitBallTimeoutEvent late;
  late.userId = "bob";
  late.remainingTries = 1;
  late.distanceToPin = 700;
  GameLogic::HandleHitBallTimeout(late);  // while ann is still the active player
  EXPECT_TRUE(Of("ann").holeSessions[0].isComplete);
  // The distance belongs to the player named in the event, not to the active one.
  EXPECT_EQ(Of("bob").holeSessions[0].distanceToPin, 700);
}

TEST_F(GameRules, HoleEndsWhenOnlyRemovedPlayersHaveNotFinished) {
  Describe({"ann", "bob", "cat"}, 2);
  const GameSession& game = SetUpGame();
  ShotLoadTimeoutEvent late;
  // The event takes cat out of the game. After the first call bob is still playing, so the hole
  // stays open; after the second only cat is unfinished, and that must not hold it up.
  late.userIds = {"cat"};
  late.nextUserActorNum = 2;
  Of("ann").holeSessions[0].isComplete = true;
  GameLogic::HandleShotLoadTimeout(late);
  EXPECT_FALSE(game.ActiveHoleSession()->isComplete);
  Of("bob").holeSessions[0].isComplete = true;
  GameLogic::HandleShotLoadTimeout(late);
  EXPECT_TRUE(game.ActiveHoleSession()->isComplete);
}

TEST_F(GameRules, TheRecordAgainstAnOpponentFollowsTheServersVerdict) {
  Describe({"ann", "bob"}, 1);
  const struct {
    int winner;
    // The record reads wins, losses, draws for ann. Equal scores make a draw even though the event
    // names a winner, and "NE" has to work as a score that is not a number. In match play the
    // higher score is the better one, so 5 against 2 is a win.
    const char *ann, *bob, *record;
    GameType type = GameType::StrokePlay;
  } cases[] = {{1, "3", "4", "1 0 0"},
               {2, "4", "3", "0 1 0"},
               {1, "3", "3", "0 0 1"},
               {2, "NE", "2", "0 1 0"},
               {1, "5", "2", "1 0 0", GameType::MatchPlay}};
  for (const auto& one : cases) {
    SetUpGame(one.type);
    // Starts each case with an empty record, or the results of earlier cases would add up.
    PlayerLogic::UpdateUserStatData("bob", {.userId = "bob"});
    GameEndEvent end;
    end.winner = one.winner;
    end.winnerUsername = "the server names one";
    end.results = {{.actorNum = 1, .userId = "ann", .score = one.ann},
                   {.actorNum = 2, .userId = "bob", .score = one.bob}};
    // The same result passes through two handlers, yet the record may grow by only one game: the
    // first case expects "1 0 0", not "2 0 0".
    GameLogic::HandleGameEndResult(end);  // as it arrives
    GameLogic::HandleGameEnd(end);        // as the turn handles it
    const MultiPlayerStatData& record = *PlayerLogic::FindUserStatData("bob");
    EXPECT_FALSE(Of("ann").isForfeited || Of("bob").isForfeited) << "the result should not mark a player as forfeited";
    EXPECT_EQ(ToText(record.wins) + " " + ToText(record.losses) + " " + ToText(record.draws), one.record);
  }

  // With only ann's club set left, the next set-up gives a solo round. The empty event then has no
  // opponent and no results to look up.
  reply.clubSets.resize(1);
  SetUpGame();
  EXPECT_NO_THROW(GameLogic::HandleGameEndResult({})) << "a lobby's result after a solo round should be ignored";
}

TEST_F(GameRules, BallsAreOfferedWhenTheyRunOut) {
  using Offer = BallPurchaseNotification;
  const auto def = std::make_shared<BallSetDef>();
  def->id = "ball";
  def->ballParams.durability = 10;
  // Has to be registered before the games are set up, because the offers below depend on this
  // durability of 10.
  EquipmentDefRepository::Add(def);
  Describe({"ann"}, 1);
  const struct {
    const char* inPlay;
    int count, wear;
    bool wasLost, wasMulligan;
    Offer offer;
  } cases[] = {
      {"ball", 1, 8, false, false, Offer::None},      {"ball", 1, 9, false, false, Offer::LastHit},
      {"ball", 1, 8, false, true, Offer::LastHit},    {"ball", 3, 9, false, false, Offer::None},
      {"ball", 1, 0, true, false, Offer::LastOfType}, {"Jex_Ball_Default", -1, 0, true, false, Offer::BallTakenOut}};
  // With one ball left, wear of 8 leaves more than one hit, so nothing is offered, while 9 of 10
  // leaves the last. A mulligan at 8 already counts as the last hit. At 9 with three balls there
  // is no offer, because spare ones remain.
  for (const auto& one : cases) {
    SetUpGame();
    LocalHitBallData shot = ShotTo("Rough");
    shot.ballId = one.inPlay;
    shot.ballCount = one.count;
    shot.ballDegradation = one.wear;
    shot.isBallLost = one.wasLost;
    // The returned shot is the one the game keeps, so a mulligan marked on it after handling still
    // affects the offer.
    GameLogic::HandleLocalHitBall(shot)->isMulligan = one.wasMulligan;
    EXPECT_EQ(GameLogic::ShouldShowPurchaseBall(), one.offer) << one.inPlay << ' ' << one.count << ' ' << one.wear;
  }
}

TEST_F(GameRules, VenueGameUsesUpPowerUpsAndKeepsNewPurchases) {
  Describe({"ann"}, 1);
  const auto aid = std::make_shared<PowerUpDef>();
  aid->id = "aid";
  aid->powerUpParams.benefitType = PowerUpDef::BenefitType::DoraVez;
  EquipmentDefRepository::Add(aid);
  Player& ann = *ClientSession::Instance().activePlayer;
  ann.powerUpItems.emplace_back().id = "aid";
  // "aid" is there before the venue game starts and "bought" is added during it. The count of 4
  // that comes with the shot must reach the first without removing the second from the list.
  GameLogic::HandleVelMoraGameSession({});
  ann.powerUpItems.emplace_back().id = "bought";

  LocalHitBallData shot = ShotTo("Rough");
  shot.doraVezShotsLeft = 4;
  GameLogic::HandleLocalHitBall(shot);
  EXPECT_EQ(ann.DoraVezShotsLeft(), 4);
  EXPECT_EQ(ann.powerUpItems.back().id, "bought");
}
