#include <gtest/gtest.h>

#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/draw/PixelAreas.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/WorldPass.h"
#include "engine/draw/WorldPicture.h"
#include "engine/object/World.h"
#include "engine/ui/Screen.h"

namespace {
constexpr Color PureRed{1, 0, 0, 1}, PureGreen{0, 1, 0, 1}, PureBlue{0, 0, 1, 1};

// A square of one unit around the origin, visible from -z.
Ref<Mesh> Quad() {
  MeshData data;
  data.positions = {{-0.5f, -0.5f, 0}, {-0.5f, 0.5f, 0}, {0.5f, 0.5f, 0}, {0.5f, -0.5f, 0}};
  data.coordinates = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
  data.parts = {{{0, 1, 2, 2, 3, 0}}};
  data.ComputeNormals();
  return New<Mesh>(data);
}

// 100 x 100 pixels that show 10 x 10 units; the camera looks along +z from (0, 0, -10).
struct WorldPass : testing::Test {
  static void SetUpTestSuite() { made = std::make_unique<Graphics>(Graphics::Options{"", 100, 100, true}); }
  static void TearDownTestSuite() { made = nullptr; }
  static inline std::unique_ptr<Graphics> made;

  World world;
  Ref<Camera> camera;
  Picture shown;

  WorldPass() {
    Screen::SetSize(100, 100);
    camera = GameObject::Create("camera")->Add<Camera>();
    camera->gameObject->transform.SetPosition({0, 0, -10});
    camera->orthographicSize = 5;
  }
  static Ref<MeshRenderer> Show(const Vector3& place, const Vector3& scale, const Color& color,
                                std::string shader = {}) {
    const auto renderer = GameObject::Create("quad")->Add<MeshRenderer>();
    renderer->mesh = Quad();
    renderer->materials = {New<Material>(std::move(shader))};
    renderer->materials[0]->SetColor("_Color", color);
    renderer->gameObject->transform.SetPosition(place);
    renderer->gameObject->transform.SetLocalScale(scale);
    return renderer;
  }
  void Draw() {
    made->BeginFrame();
    DrawWorld();
    made->EndFrame();
    shown = made->Read();
  }
  Color At(float x, float y) const { return shown.At(int(50 + x * 10), int(49 - y * 10)); }
};
}  // namespace

TEST_F(WorldPass, NearerThingsHideWhatLiesBehind) {
  Show({0, 0, 0}, {4, 4, 1}, PureRed);
  Show({2, 0, 5}, {6, 2, 1}, PureGreen);
  Show({-3, 3, 0}, {-1, 1, 1}, PureBlue);  // mirrored, and still seen from here
  Show({0, 0, -5}, {2, 2, 1}, PureBlue.WithAlpha(0.5f), "Transparent");
  const auto turned = Show({-3, -3, 0}, {1, 1, 1}, PureBlue);
  turned->gameObject->transform.SetLocalEulerAngles({0, 180, 0});
  Draw();
  EXPECT_EQ(At(-1.5f, 0), PureRed);
  EXPECT_EQ(At(1.5f, 0), PureRed);
  EXPECT_EQ(At(4, 0), PureGreen);
  EXPECT_EQ(At(-3, 3), PureBlue);
  EXPECT_EQ(At(-3, -3), colors::Black);
  EXPECT_NEAR(At(0, 0).r, 0.5f, 0.01f);
  EXPECT_NEAR(At(0, 0).b, 0.5f, 0.01f);
}

TEST_F(WorldPass, ConvertsBetweenWorldAndScreen) {
  camera->orthographicSize = 0;
  camera->gameObject->transform.SetPosition({3, 4, 5});
  camera->gameObject->transform.SetEulerAngles({20, 130, 0});
  const Transform& eye = camera->gameObject->transform;
  const Vector3 ahead = camera->WorldToScreen(eye.Position() + eye.Forward() * 7.0f);
  EXPECT_NEAR(ahead.x, 50, 0.01);
  EXPECT_NEAR(ahead.y, 50, 0.01);
  EXPECT_NEAR(ahead.z, 7, 0.001);
  EXPECT_GT(camera->WorldToScreen(eye.Position() + eye.Forward() * 7.0f + eye.Right()).x, 60);
  const Vector3 pixel(20, 80, 12), world = camera->ScreenToWorld(pixel);
  EXPECT_LT(glm::distance(camera->WorldToScreen(world), pixel), 0.01f);
  const Ray ray = camera->ScreenToRay({20, 80});
  EXPECT_LT(glm::length(glm::cross(world - ray.origin, ray.direction)), 0.001f);
}

TEST_F(WorldPass, TheSunLightsAndCastsShadows) {
  const auto sun = GameObject::Create("sun")->Add<Light>();
  sun->gameObject->transform.SetLocalEulerAngles({45, 0, 0});  // down and away from the camera
  sun->castsShadows = true;
  WorldParts::Now().ambient = colors::Black;
  Show({0, 0, 5}, {10, 10, 1}, colors::White, "Lit");
  Show({0, 4, 3}, {3, 1, 1}, PureRed, "Lit");
  Draw();
  EXPECT_NEAR(At(-4, 0).r, 0.7f, 0.03f);
  EXPECT_LT(At(0, 2).r, 0.05f);  // in the shadow, which falls two units lower
  EXPECT_NEAR(At(0, 0).r, 0.7f, 0.03f);

  const auto lamp = GameObject::Create("lamp")->Add<Light>();
  lamp->kind = Light::Kind::Lamp;
  lamp->gameObject->transform.SetPosition({0, 2, 3});
  Draw();
  EXPECT_NEAR(At(0, 2).r, 0.64f, 0.03f);  // the lamp is a fifth of its range away, and lights the shadow, too
  EXPECT_GT(At(-4, 0).r, 0.75f);
}

TEST_F(WorldPass, DisabledCameraCanRenderIntoATarget) {
  Show({0, 0, 0}, {10, 10, 1}, PureGreen);
  camera->SetEnabled(false);
  camera->target = New<RenderTarget>(20, 10);
  Draw();
  EXPECT_EQ(At(0, 0), colors::Black);
  camera->Render();
  EXPECT_EQ(camera->target->Read().At(10, 5), PureGreen);
}

TEST_F(WorldPass, ParticlesFaceTheCamera) {
  const auto system = GameObject::Create("dust")->AddPrepared<ParticleSystem>([](ParticleSystem& made) {
    made.burst = 1;
    made.rate = made.spread = 0;
    made.speed = 2;
    made.size = 2;
    made.startColor = PureRed;
    made.endColor = colors::White;
    made.lifetime = 10;
    made.staysInWorld = true;
  });
  system->gameObject->transform.SetEulerAngles({90, 0, 0});  // up is away from the camera now
  world.Step(0.1);
  system->gameObject->transform.SetPosition({-3, 0, 0});
  Draw();
  EXPECT_EQ(At(0, 0), PureRed);
  EXPECT_EQ(At(-3, 0), colors::Black);
}

TEST_F(WorldPass, ReportsOnlyChangedAreas) {
  Show({0, 0, 3}, {10, 10, 1}, PureGreen);
  const auto small = Show({-3, 0, 0}, {1, 1, 1}, PureRed);
  WorldPicture picture;
  const auto changed = [&] {
    made->BeginFrame();
    PixelAreas areas({{0, 0}, {100, 100}});
    picture.Update(areas);
    made->EndFrame();
    return areas.All();
  };
  EXPECT_EQ(changed(), (std::vector<Rect>{{{0, 0}, {100, 100}}}));
  EXPECT_TRUE(changed().empty());
  small->gameObject->transform.SetPosition({-2.5f, 0, 0});
  const auto moved = changed();
  ASSERT_EQ(moved.size(), 1u);
  EXPECT_TRUE(moved[0].Contains({15, 45}) && moved[0].Contains({29, 54}));
  EXPECT_LT(moved[0].Width() * moved[0].Height(), 500);
  small->materials[0]->SetColor("_Color", PureRed);  // the same colour again
  EXPECT_TRUE(changed().empty());
  small->materials[0]->SetColor("_Color", PureBlue);
  EXPECT_EQ(changed().size(), 1u);
  camera->gameObject->transform.SetPosition({1, 0, -10});
  EXPECT_EQ(changed(), (std::vector<Rect>{{{0, 0}, {100, 100}}}));
}
