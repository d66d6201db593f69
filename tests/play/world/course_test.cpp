/*
 * Plays rounds in a full scene against a test server and checks what the player gets to see:
 * golfers, balls, effects, range targets, and the dialogs that follow damaged files or a lost
 * line. Loading goes on while time advances, so the tests wait with RunUntil, Await or Pass before
 * they look. Server faults and shared state, such as the mobile config or the active session, have
 * to be in place before the step that reads them.
 */
#include "Paths.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/model/AvatarGameController.h"
#include "core/config/MobileConfigRepository.h"
#include "core/text/Extensions.h"
#include "core/util/MathHelper.h"
#include "engine/data/Text.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "net/LostLine.h"
#include "net/records/HitBallData.h"
#include "net/transport/ClientSession.h"
#include "play/RoundTest.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ball/BallController.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/LoadHoleCommand.h"
#include "play/world/objects/LoadRenderObjectsCommand.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "play/world/objects/SunShadows.h"
#include "play/world/objects/TargetDataViewer.h"
#include "play/world/objects/TrailEffects.h"
#include "play/world/terrain/TerrainMesh.h"
#include "shop/equipment/OwnedEquipmentData.h"
#include "shop/gear/PowerUpItem.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "venue/VelmoraGameSession.h"

namespace {
struct CourseInPlay : RoundTest {
  static constexpr const char* ballWithSparks = "JEX_BALL_KESTREL";
  static RenderObjectController& Root() { return *RenderObjectController::Instance(); }

  static bool IsDrawn(const GameObject& object) {
    return std::ranges::any_of(object.FindAllInChildren<MeshRenderer>(), &MeshRenderer::IsEnabled);
  }
  // Takes at most one colour from each direct child of the ball, so the length of the list is also
  // the number of effects found. Marked children are skipped. Alpha is set to 1 so that
  // comparisons depend on red, green and blue alone.
  static std::vector<Color> EffectColors(const BallController& ball) {
    std::vector<Color> found;
    for (const GameObject* child : ball.gameObject->Children()) {
      const auto* particles = child->IsMarked() ? nullptr : child->FindInChildren<ParticleSystem>();
      if (particles) found.push_back(particles->startColor.WithAlpha(1));
    }
    return found;
  }
  // Changes a copy of the current config and adds it back, so other settings keep their values
  // while the whole list of events is replaced.
  static void SetDateEvents(std::vector<MobileConfig::DateEvent> events) {
    MobileConfigVars config = MobileConfigRepository::Vars();
    config.dateEventsDef.dateEvents = std::move(events);
    MobileConfigRepository::Add(config);
  }

  // Loads the scene for two players, then continues as a single-player round.
  std::shared_ptr<PlayerGameSession> StartWithAnother(const std::string& ballSetId) {
    BeginRound({});
    // The copy still shares the player and shot parameters with the active session. Both are
    // replaced by new objects, or the id and ball set below would be written into the first
    // player's data.
    const auto other = std::make_shared<PlayerGameSession>(GameLogic::ActiveSession());
    other->player = std::make_shared<Player>();
    other->player->userId = "other";
    other->shotParameters = std::make_shared<ShotParameters>();
    other->equippedBallSet.id = other->shotParameters->ballSetId = ballSetId;
    // The session joins once the scene's controller exists and leaves when its ball controller has
    // been made; pop_back removes the right one as long as it is still the last. The caller keeps
    // the returned session and can add it again later.
    RunUntil([] { return RenderObjectController::Instance(); });
    Game().playerGameSessions.push_back(other);
    RunUntil([] { return Root().players->FindBallController("other"); });
    Game().playerGameSessions.pop_back();
    AwaitShotSetup();
    return other;
  }
};
}  // namespace

TEST_F(CourseInPlay, OnlyTheActivePlayersGolferIsDrawn) {
  GoHome();
  // Set before the scene creates the other ball, which must then show exactly this 00FF00, that is
  // {0, 1, 0}. The own ball must not pick it up.
  SetDateEvents({{.id = ballWithSparks, .ballEffectHexColor = "00FF00"}});
  const auto other = StartWithAnother(ballWithSparks);
  ASSERT_FALSE(HasFailure());
  const Ref<GameObject> ownFigure = Root().avatar, ownBall = Root().ball;
  const GameObject& otherFigure = *Root().players->FindAvatarGameController("other")->gameObject;
  const BallController& otherBall = *Root().players->FindBallController("other");
  EXPECT_TRUE(IsDrawn(*ownFigure) && IsDrawn(*ownBall));
  EXPECT_FALSE(IsDrawn(otherFigure) || IsDrawn(*otherBall.gameObject));
  EXPECT_THAT(EffectColors(*Root().ballController), testing::Not(testing::Contains(Color{0, 1, 0})));
  EXPECT_THAT(EffectColors(otherBall), testing::ElementsAre(Color{0, 1, 0}));

  // These parameters were created empty, so the rest of the shot is copied from the own player.
  // Moving the start by 1 keeps the two balls apart.
  ShotParameters& shot = *other->shotParameters;
  shot.startPos = Shot().startPos + Vector3(1, 0, 0);
  shot.aimPos = Shot().aimPos;
  shot.startSurfaceId = Shot().startSurfaceId;
  shot.clubId = Shot().clubId;
  shot.swingType = Shot().swingType;
  // SetupShot comes last: by then the round must contain the session, hold a tee code for its user
  // and name it as the active one.
  Game().playerGameSessions.push_back(other);
  Game().teeCodes.push_back({"other", "Tee_1", 1});
  Game().activePlayerGameSession = other;
  Root().SetupShot(other->shotParameters, /*aimerVisible=*/false);
  EXPECT_TRUE(IsDrawn(otherFigure) && IsDrawn(*otherBall.gameObject));
  EXPECT_FALSE(IsDrawn(*ownFigure) || Root().aim->IsActive());
  const Vector3 start = MathHelper::JexToEnginePosition(shot.startPos);
  EXPECT_EQ(otherBall.gameObject->transform.Position(), start);
  EXPECT_LT(glm::distance(otherFigure.transform.Position(), start), 6);
  Photograph("world-other-player");

  // Adds a result for the first player, then sets up the other player's shot again, which decides
  // afresh whether the own ball is drawn. Results accumulate: after the second call there is a
  // shot outside the cup followed by one in it, and the last one counts.
  const auto isOwnBallDrawnAfter = [&](bool isInCup) {
    const auto shot = std::make_shared<ShotResult>();
    shot->isInCup = isInCup;
    Game().CurrentHoleOf(*Game().playerGameSessions.front()).shotResults.push_back(shot);
    Root().SetupShot(other->shotParameters, /*aimerVisible=*/false);
    return IsDrawn(*ownBall);
  };
  EXPECT_FALSE(IsDrawn(*ownBall)) << "a ball not yet played on this hole should be hidden";
  EXPECT_TRUE(isOwnBallDrawnAfter(false));
  EXPECT_FALSE(isOwnBallDrawnAfter(true)) << "a ball in the cup should be hidden";
}

TEST_F(CourseInPlay, BallShowsTheLastRequestedEffect) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  Game().ballEffects.clear();  // a bought effect would override that of the ball set
  // Starts the update without waiting for it, so that calls in a row can overlap; colors() later
  // gives them time to finish.
  const auto dress = [](const std::string& ballSetId) {
    GameLogic::ActiveSession().equippedBallSet.id = ballSetId;
    Root().StartRoutine(Root().UpdateActiveBall());
  };
  const auto colors = [&] {
    Pass(1);
    return EffectColors(*Root().ballController);
  };
  const std::string plainBall = GameLogic::ActiveSession().equippedBallSet.id;
  // The event ends at the moment it is created, so its 00FF00 must not be used and the colour has
  // to come from the ball set itself.
  SetDateEvents({{.id = ballWithSparks, .endDate = DateTime::UtcNow(), .ballEffectHexColor = "00FF00"}, {.id = "now"}});
  Pass(1);
  dress(ballWithSparks);
  dress(ballWithSparks);
  // Expecting exactly one colour also rules out duplicates: two requests for the same ball set
  // must leave a single effect.
  EXPECT_THAT(colors(), testing::ElementsAre(*TrailEffects::ColorOfBallSet(ballWithSparks)));
  dress(ballWithSparks);
  // The plain ball is requested right behind the sparks, whose effect must not turn up on it
  // afterwards.
  dress(plainBall);
  EXPECT_THAT(colors(), testing::IsEmpty());

  SetDateEvents({{.id = ballWithSparks, .ballHexColor = "FF0000", .ballEffectHexColor = "00FF00"},
                 {.id = "Feast", .ballEffectHexColor = "0000FF"}});
  dress(ballWithSparks);
  EXPECT_THAT(colors(), testing::ElementsAre(Color{0, 1, 0}));
  // The event gives both colours, and the sphere takes the green of the effect, not the FF0000 of
  // ballHexColor.
  EXPECT_EQ(Root().ball->FindByName("Sphere")->Find<MeshRenderer>()->materials[0]->ColorOf("_Color"), (Color{0, 1, 0}));
  Root().StartRoutine(Root().OverrideActiveBallTrail("Comet", "Feast", ""));
  EXPECT_THAT(colors(), testing::ElementsAre(Color{0, 0, 1}));

  BaseHitBallData shot;
  shot.ballId = plainBall;
  GameLogic::UpdateEquippedBall(GameLogic::ActiveSession(), shot);
  EXPECT_THAT(colors(), testing::IsEmpty()) << "the ball was used up";
  Game().ballEffects = {{.code = "Sparks", .count = 1}};
  GameLogic::UpdateEquippedBallEffect(Game(), "Sparks", "");
  EXPECT_EQ(colors().size(), 1) << "the player has chosen another effect";
}

TEST_F(CourseInPlay, TournamentRoundLoadsPackedFilesIncludingItsOwn) {
  UsePackedFiles();
  StartRound({.gameMode = GameMode::Ranked, .tournamentId = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101"});
  ASSERT_FALSE(HasFailure());
  for (const char* file :
       {"courses/LARK/course.xml.bin", "tournaments/harbour/Tournament.xml.bin", "courses/LARK/hole9/hole.xml.bin"}) {
    EXPECT_EQ(CallsOf(std::string("/media/") + file), 1) << file;
  }
  ASSERT_TRUE(Game().tournamentDef);
  const std::string logo = PanelLogic::GetInGameLogoImageUrls().front();
  EXPECT_EQ(server.Get(logo).status, 200) << logo;
  // Asks for the colour once by tee definition and once by tee id, and compares RGB so that the
  // spelling of the hex value does not matter.
  EXPECT_EQ(HexColorHelper::HexToRGB(PanelLogic::GetTeeColor(Game().ActiveHoleSession()->holeDef->holeData.teeDefs[0])),
            HexColorHelper::HexToRGB(PanelLogic::GetTeeColor("Tee_1")));
}

TEST_F(CourseInPlay, UnusableCourseFileShowsAnErrorUntilItIsRepaired) {
  GoHome();
  const std::string folder = "/media/courses/LARK/hole1/";
  const std::string hole = server.Get(server.Http() + folder + "hole.xml").body;
  // Drops everything from the first coverage tag on and closes the root again, so the text remains
  // complete XML and the cases built from it fail for the name they change, not for their syntax.
  // The 300 characters of the first case simply break off.
  const std::string without = hole.substr(0, hole.find("<coverage ")) + "</hole>";  // its thousand views
  const std::vector<std::pair<std::string, std::string>> files{
      {"hole.xml", hole.substr(0, 300)},
      {"hole.xml", ReplaceAll(without, "\"greenTerrain\"", "\"surface\"")},
      {"hole.xml", ReplaceAll(without, "posId=\"Tee_1\"", "posId=\"gone\"")},
      {"hole.xml", ReplaceAll(without, "posId=\"Easy\"", "posId=\"gone\"")},
      {"ground.terrain", "xyz"},
      {"green.png", "no picture"}};
  for (const auto& [name, content] : files) {
    SCOPED_TRACE(name + " " + std::to_string(content.size()));
    server.Post(server.Http() + "/control/clear", "");
    server.Fault("kind=reply&times=0&operation=" + folder + name, content);
    // green.png is requested in parallel, and must not load successfully before its own case.
    if (name == "ground.terrain") server.Fault("kind=reply&times=0&operation=" + folder + "green.png", "x");
    // The first case has no dialog yet and must start a round. Later ones find the dialog of the
    // case before, whose button loads again with the new fault in place.
    if (Seen("Button1")) {
      Click("Button1");
    } else {
      BeginRound({.holes = "hole_1"});
    }
    RunUntil([&] {
      if (!Seen("Button1")) return false;
      if (CallsOf(folder + name) > 0) return true;
      Click("Button1");  // this dialog was about a late reply of the previous case
      return false;
    });
    Pass(1);
    ASSERT_FALSE(HasFailure());
    EXPECT_FALSE(Game().activeHoleData);
  }
  EXPECT_THAT(*log, testing::HasSubstr("incomplete header"));
  Photograph("world-bad-file");
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([&] {
    if (Seen("Button1")) Click("Button1");
    return IsMeterReady();
  });
}

// A round can be played without the figure, the clubs, the flag and the ball's effects.
TEST_F(CourseInPlay, MissingDecorationDoesNotStopTheRound) {
  expectedErrors = 1000;  // each missing file is logged as an error
  const auto sample = sourceFolder / "sample";
  // Answers each sample bundle with a 404. Its path relative to the sample folder, with a slash in
  // front, is also the path of the request.
  for (const auto& file : std::filesystem::recursive_directory_iterator(sample / "tablet/bundles")) {
    if (!file.is_regular_file()) continue;
    server.Fault("kind=status&value=404&times=0&operation=/" + file.path().lexically_relative(sample).string());
  }
  server.Fault("kind=reply&times=0&operation=/tablet/bundles/flags.bundle", "no bundle");
  GoHome();
  // The missing skeleton confirms that the figure failed to load. The effect config is then
  // replaced by one whose Sparks need a bundle of their own, so that the ball has an effect to
  // lose.
  EXPECT_FALSE((*AvatarManager::avatarController)->GetAvatarSkeleton());
  *BallTrailEffectConfig::instance = std::make_shared<const BallTrailEffectConfig>(
      ParseXml<BallTrailEffectConfig>("<ballTrailEffectConfig><ballTrailEffects><ballTrailEffect id='Sparks'><effects>"
                                      "<effect><prefab><assetBundleRef path='sparks'/></prefab></effect></effects>"
                                      "</ballTrailEffect></ballTrailEffects></ballTrailEffectConfig>"));
  BeginRound({.holes = "hole_1"});
  GameLogic::ActiveSession().equippedBallSet.id = ballWithSparks;
  AwaitShotSetup();
  // Shows that the round did ask for the decoration and went on without it, rather than never
  // needing it.
  for (const char* file : {"assets/sprites/teemarkers/Round", "flags", "Clubs/Heads/driver_head", "sparks"}) {
    EXPECT_GT(CallsOf("/tablet/bundles/" + std::string(file) + ".bundle"), 0) << file;
  }
  EXPECT_FALSE(Seen("Button1"));
  Photograph("world-without-decoration");
  // The actual number of errors is known only now and replaces the high limit set at the start.
  expectedErrors = world.Errors();
}

TEST_F(CourseInPlay, BriefConnectionLossDoesNotDisturbLoading) {
  GoHome();
  BeginRound({.holes = "hole_1"});
  const auto cutLine = [&] {
    const LostLine cut;
    Pass(0.3);
  };
  Await<LoadRenderObjectsCommand>();
  cutLine();
  Await<LoadHoleCommand>();
  cutLine();
  // Stops on a dialog too, so an unwanted question reaches the check below instead of keeping the
  // test waiting for the meter.
  RunUntil([&] { return Seen("Button1") || Seen("ButtonRetry") || IsMeterReady(); });
  EXPECT_TRUE(IsMeterReady()) << "the round should load without asking the player";
  const auto& flag = Root().pinController->GetFlagAsset();
  EXPECT_TRUE(flag && flag->pole && flag->flag);
  EXPECT_TRUE(IsDrawn(*Root().avatarController->gameObject));
}

TEST_F(CourseInPlay, ConnectionLossWhileLoadingOffersARetry) {
  GoHome();
  BeginRound({.holes = "hole_1"});
  Await<LoadRenderObjectsCommand>();
  std::optional<LostLine> cut(std::in_place);
  const auto restoreLine = [&](const char* picture) {
    RunUntil([&] { return Seen("ButtonRetry"); });
    Pass(1);
    Photograph(picture);
    cut.reset();
  };
  restoreLine("world-without-line");
  RunUntil([&] { return !Seen("ButtonRetry"); });  // The figures load again by themselves.
  // This cut hits the loading of the hole. Unlike before, the returning line is not relied on
  // here, and the button is clicked to continue.
  Await<LoadHoleCommand>();
  cut.emplace();
  restoreLine("world-hole-without-line");
  Click("ButtonRetry");
  AwaitShotSetup();
  EXPECT_TRUE(IsDrawn(*Root().avatarController->gameObject));
}

TEST_F(CourseInPlay, ARangeHasADeckToHitFromAndTargetsThatCanBeShown) {
  StartRound({.courseId = "RANGE", .holes = "hole_1"});
  ASSERT_FALSE(HasFailure());
  const Vector3 ball = Root().ball->transform.Position();
  // The ball must lie clearly above the terrain at the same spot, and the shadow uses the floating
  // plane while the ground's own renderer is off.
  EXPECT_GT(ball.y, Game().activeHoleData->terrain->GetElevation(ball) + 0.3f);
  EXPECT_FALSE(Root().shadows->avatarGround->gameObject->Find<MeshRenderer>()->IsEnabled());
  EXPECT_TRUE(Root().shadows->avatarGround->gameObject->FindChild("FloatingSwingShadowPlane")->IsActiveInTree());

  const auto venueGame = std::make_shared<VelmoraGameSession>();
  venueGame->holeSessions = Game().holeSessions;
  // The viewer is started by hand while the venue session is active, and the round's session is
  // put back straight afterwards for the checks that follow. Both sessions share the same holes.
  const auto game = std::exchange(ClientSession::Instance().activeGameSession, venueGame);
  const auto viewer = GameObject::Create("targets", Root().worldRoot);
  viewer->Add<TargetDataViewer>()->Started();
  ClientSession::Instance().activeGameSession = game;
  const HoleDef& hole = *Game().ActiveHoleSession()->holeDef;
  ASSERT_EQ(viewer->Children().size(), hole.targets.size());
  const Transform& outer = viewer->FindChild("green")->FindByName("Circle2")->transform;
  EXPECT_LT(glm::distance(outer.Position(), hole.FindTarget("green")->GetEnginePosition()), 0.03f);
  EXPECT_EQ(outer.LocalScale().x, 72);
  Photograph("world-range");
}

TEST_F(CourseInPlay, CoursesAreLockedByLevelOnlyForNewNonPayingPlayers) {
  GoHome();
  const CourseConfig::Course& links = *CourseConfig::Instance().FindById("GULL");
  Player& player = *PlayerLogic::CurrentPlayer();
  player.level = links.unlocksAtLevel - 1;
  player.isDirectPayer = false;
  EXPECT_FALSE(CourseLogic::IsCourseLocked(links));
  // Changing one condition at a time shows that a lock needs all three: too low a level, a recent
  // memberSince and no direct payment. At the end the level equals unlocksAtLevel, which is
  // already enough to open the course.
  player.memberSince = DateTime::UtcNow();
  EXPECT_TRUE(CourseLogic::IsCourseLocked(links));
  player.isDirectPayer = true;
  EXPECT_FALSE(CourseLogic::IsCourseLocked(links));
  player.isDirectPayer = false;
  ++player.level;
  EXPECT_FALSE(CourseLogic::IsCourseLocked(links));
}
