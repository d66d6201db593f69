/*
 * Tests objects placed in the world without starting a round. Transparency is exercised on a small
 * object tree, while shadow reach, tee marker lighting, arrow placement and the orbit around the
 * green are calculations fed with plain numbers.
 */
#include <gtest/gtest.h>

#include "engine/draw/MeshRenderer.h"
#include "engine/object/World.h"
#include "play/aim/green/PuttViewCommand.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/SunShadows.h"
#include "play/world/objects/TeeMarkerController.h"
#include "play/world/objects/Transparency.h"

TEST(WorldObjects, OriginalMaterialsReturnAfterTransparency) {
  World world;
  const auto root = GameObject::Create("figure");
  const auto renderer = GameObject::Create("shirt", root)->Add<MeshRenderer>();
  // An inactive part must be converted as well, or it would look solid once it is switched on.
  renderer->gameObject->SetActive(false);
  const Ref<Material> cloth = New<Material>("Lit"), buttons = New<Material>("Lit");
  renderer->materials = {cloth, buttons};
  const auto transparency = root->Add<Transparency>();
  transparency->Init(true, "Jex/TransparentAvatar", Transparency::ShadowMode::Update);

  // The two rounds cover both ways back, switching off and removing the component. The second also
  // expects 0.25 again, so the 0.6 set in the first must not linger.
  for (int round = 0; round < 2; ++round) {
    transparency->SetTransparent(true);
    ASSERT_EQ(renderer->materials.size(), 4u);  // each part also has a material for its depth pass
    EXPECT_EQ(renderer->materials[1]->Float("_Alpha"), 0.25f);
    transparency->SetAlpha(0.6f);
    EXPECT_EQ(renderer->materials[1]->Float("_Alpha"), 0.6f);
    // The original material must stay free of the alpha value, since other objects may share it.
    EXPECT_FALSE(renderer->castsShadows || cloth->Has("_Alpha"));

    if (round == 0) {
      transparency->SetTransparent(false);
    } else {
      transparency->Remove();
    }
    ASSERT_EQ(renderer->materials.size(), 2u);
    EXPECT_TRUE(renderer->materials[0] == cloth && renderer->materials[1] == buttons && renderer->castsShadows);
  }
}

TEST(WorldObjects, ShadowsReachTheFartherOfGolferAndPinUnlessTooFar) {
  // INFINITY stands for an absent object. The reach is the farther distance plus 15: 140 gives
  // 155. A pin at 300 is dropped beside a golfer at 100, giving 115, but counts when it is alone.
  for (const auto& [avatar, pin, reach] : std::vector<std::array<float, 3>>{
           {INFINITY, INFINITY, 20}, {100, 140, 155}, {100, 300, 115}, {INFINITY, 300, 315}}) {
    EXPECT_EQ(SunShadows::Reach(avatar, pin), reach);
  }
}

TEST(WorldObjects, TeeMarkerLightingMatchesTheSunInItsView) {
  // The results fit six sectors of 60 degrees centred on 0, 60 and so on: 90 / 60 = 1.5 rounds to
  // 2, which is sector 3. The turn is in radians, so -3 is about -172 degrees.
  for (const auto& [sun, turn, sector] :
       std::vector<std::tuple<int, float, int>>{{90, 0, 3}, {300, 0, 6}, {0, 0, 1}, {0, 6, 1}, {359, -3, 4}}) {
    EXPECT_EQ(TeeMarkerController::SunSector(sun, turn), sector) << sun << " " << turn;
  }
}

TEST(WorldObjects, TheArrowStaysInsideItsMarginsAndOffTheBall) {
  const ArrowLayout layout{.marginBottomLeft = {10, 100}, .marginTopRight = {20, 30}};
  struct Case {
    Vector3 ball;
    Vector2 position;
    float angle;
  };
  // Positions count from the screen's centre, 916 and 519 from its edges, and the margins apply
  // doubled: 20 becomes 40. In the last case the ball is on screen at 0.25 x 1832 = 458, and the
  // arrow stops 120 short of it.
  for (const auto& [ball, position, angle] : std::vector<Case>{{{2, 0, 5}, {916 - 40, 0}, 90},
                                                               {{0, -3, 5}, {0, -519 + 200}, 0},
                                                               {{0, 0.1f, -5}, {0, 519 - 60}, 180},  // behind us
                                                               {{0.25f, 0, 5}, {458 - 120, 0}, 90}}) {
    const ArrowLayout::Place place = layout.Find(ball, {1832, 1038});
    EXPECT_LT(glm::distance(place.position, position), 0.01f) << ball.x << " " << ball.y;
    EXPECT_NEAR(place.angle, angle, 0.01f);
  }
}

TEST(WorldObjects, TheOrbitAroundTheGreenTiltsWithinLimits) {
  // A positive vertical drag lowers the tilt, which is held at 5; the negative one below raises it
  // from 20 to the upper limit of 45.
  EXPECT_EQ(PuttViewCommand::Orbit({0, 0}, {0, 100}, 0.1f), Vector2(5, 0));
  EXPECT_EQ(PuttViewCommand::Orbit({20, 10}, {10, -100}, 0.5f), Vector2(45, 45));
}
