/*
 * Checks what a shot leaves behind: the ribbon that trails the ball, the texture of flag trails,
 * and the mark where divot crumbs land. A trail is first prepared with the shot, which picks its
 * style, then given a path for its mesh, and then moved in time, which cuts the ribbon to its last
 * stretch.
 */
#include <gmock/gmock.h>

#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/Texture.h"
#include "engine/object/World.h"
#include "engine/scene/WorldTemplate.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ball/BallTrail.h"
#include "play/shot/ball/Divots.h"
#include "play/world/objects/SceneColors.h"
#include "shop/equipment/BallColorTransform.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"

namespace {
// The shot names its ball by id, so the ball set and its colour have to be in the repositories
// before a trail is prepared. The path lasts 10 seconds, and its highest point comes after a
// quarter of them.
struct BallTrails : testing::Test {
  World world;
  Ref<BallTrail> trail = WorldTemplate::Open<BallTrail>("RenderObjects/BallTrail", nullptr);
  std::shared_ptr<BallSetDef> ballSet = std::make_shared<BallSetDef>();
  ShotResult shot;

  BallTrails() {
    ballSet->id = "ball";
    ballSet->ballParams.trailColor = "Red";
    ballSet->ballParams.trailLength = 0.5F;
    EquipmentDefRepository::Add(ballSet);
    BallColorTransformRepository::Replace({{.id = "Red", .bgHex = "0xff0000"}});
    ShotParameters swing;
    swing.ballSetId = "ball";
    shot.shotParameters = swing.Clone();
    shot.trajectory = Trajectory::Read("0,0,0,0|0,30,40,25|0,60,0,100", "", 10);
  }
  const MeshData& Ribbon() const { return trail->gameObject->Find<MeshRenderer>()->mesh->Data(); }
  const Material& Look() const { return *trail->gameObject->Find<MeshRenderer>()->materials.front(); }
};
}  // namespace

TEST_F(BallTrails, LieAlongThePathAndShowItsLastStretch) {
  trail->Prepare(shot, nullptr);
  EXPECT_THAT(Ribbon().positions, testing::IsEmpty());
  trail->UpdateMesh(shot.trajectory);
  ASSERT_EQ(Ribbon().positions.size(), 6);
  // Each path point gives two vertices, so index 3 belongs to the second point. Its 30 forward and
  // 40 up become y = 40 and z = -30 in the engine.
  EXPECT_EQ(Ribbon().positions[3], Vector3(0, 40, -30));
  EXPECT_EQ(Ribbon().normals[3], Vector3(-1, 0, 0));
  EXPECT_EQ(Ribbon().coordinates[3], Vector2(0.5, 0.25));
  EXPECT_THAT(Ribbon().parts[0].indices, testing::ElementsAre(0, 2, 3, 3, 1, 0, 2, 4, 5, 5, 3, 2));
  trail->SetTime(7.5F);
  // At 7.5 of 10 seconds the head is at 0.75, and a trail length of 0.5 puts the tail at 0.25. The
  // first point lies behind the tail, so its two vertices are dropped.
  EXPECT_EQ(Look().Vector("_Fade"), Vector4(0.25, 0.75, 0, 0));
  EXPECT_THAT(Ribbon().positions,
              testing::ElementsAre(Vector3(0, 40, -30), Vector3(0, 40, -30), Vector3(0, 0, -60), Vector3(0, 0, -60)));

  trail->UpdateMesh(Trajectory::Read("0,0,0,0|0,0,9,5|0,0,0,9", "", 10));  // straight up and down
  // A vertical path has no sideways direction to derive from its course, so a fixed one is used. A
  // single point has no stretch to draw and gives an empty mesh.
  EXPECT_THAT(Ribbon().normals, testing::Each(Vector3(1, 0, 0)));
  trail->UpdateMesh(Trajectory::Read("0,0,0,0", "", 10));
  EXPECT_THAT(Ribbon().positions, testing::IsEmpty());
}

TEST_F(BallTrails, FadeForALostBallUnlessItLandsInWater) {
  shot.isBallLost = true;
  for (const auto& [surface, alpha] : {std::pair("OB", 0.125F), {"Water", 0.25F}}) {
    shot.finalSurfaceId = surface;
    trail->Prepare(shot, nullptr);
    trail->SetTime(9.5F);
    // Half a second before the end, the usual alpha of 0.25 has fallen to half for a ball out of
    // bounds, and is unchanged over water.
    EXPECT_NEAR(Look().ColorOf("_Color").a, alpha, 0.001) << surface;
  }
}

TEST_F(BallTrails, UseTheStyleOfTheFlagElseTheEffectElseTheBall) {
  trail->Prepare(shot, nullptr);
  EXPECT_EQ(trail->TrailColor(), (Color{1, 0, 0, 0.25F}));

  ballSet->ballParams.trailLength = 0;
  // A length of 0 hides the trail object. Preparing it again with an effect has to switch it back
  // on, as the same object serves later shots.
  trail->Prepare(shot, nullptr);
  EXPECT_FALSE(trail->gameObject->IsActive());

  BallTrailEffectConfig::BallTrailEffect comet;
  comet.customTrail = {"", 0.6F, 0.7F};
  trail->Prepare(shot, &comet);
  EXPECT_TRUE(trail->gameObject->IsActive());
  EXPECT_EQ(std::pair(trail->TrailLength(), trail->TrailColor().a), std::pair(0.6F, 0.7F));

  shot.ballEffectSubCode = "DE";
  trail->Prepare(shot, &comet);
  EXPECT_EQ(std::pair(trail->TrailLength(), trail->TrailColor().a), std::pair(0.4F, 0.5F));
}

TEST_F(BallTrails, ShowAFlagWithItsFirstColourInTheMiddle) {
  const auto stripes = GameLogic::CreateFlagTrailTexture({"FF0000", "00FF00", "0000FF"});
  std::string row;
  for (int x = 0; x < stripes->Width(); ++x) {
    const Color texel = stripes->Pixels()->At(x, 1);
    row += texel.r > 0 ? 'r' : texel.g > 0 ? 'g' : 'b';
  }
  // The 32 texels hold 12 red, 10 blue and 10 green. The green wraps around the edge, 6 at the
  // start and 4 at the end.
  EXPECT_EQ(row, "ggggggbbbbbbbbbbrrrrrrrrrrrrgggg");
  EXPECT_FALSE(GameLogic::CreateFlagTrailTexture({"FF0000"}));
}

TEST(Divots, AlignWithTheSlopeWhereTheCrumbsLand) {
  World world;
  DivotCollisionHandler::Init();
  const auto holder = WorldTemplate::Open("RenderObjects/SplashEffects/DivotSplashHolder", nullptr);
  holder->transform.SetPosition({40, 9.9F, 0});
  GameObject *crumbs = holder->FindByName("Crumbs"), *mark = holder->FindByName("Mark");
  crumbs->Add<DivotCollision>();
  mark->Add<DivotGroundSpawm>();
  // The ground rises by 1 for every 4 along x, so its normal points along (-0.25, 1, 0). At x = 40
  // the ground is at 10, just above the holder.
  crumbs->Find<ParticleSystem>()->groundHeight = [](const Vector3& place) { return place.x / 4; };

  for (int frame = 0; frame < 120; ++frame) world.Step(1 / 240.0);  // so that the crumbs land one by one
  EXPECT_THAT(crumbs->Find<ParticleSystem>()->Particles(), testing::IsEmpty());
  EXPECT_LT(glm::distance(mark->transform.Up(), glm::normalize(Vector3(-0.25, 1, 0))), 0.001);
  EXPECT_NEAR(mark->transform.Position().y, mark->transform.Position().x / 4, 0.05);
}
