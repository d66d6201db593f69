/*
 * Drives the minimap of a running round by taps, buttons and keys, and checks which camera view
 * becomes active. A choice raises a notification and starts a load, whose completion raises a
 * second event that the fixture counts. Tests therefore act, call AwaitLoad and then compare Shown
 * with the expected view. Start has to come first, as it begins the round and attaches both
 * listeners. The order of the camera buttons is tested separately, on plain lists without a round.
 */
#include "core/settings/KeyBindingManager.h"
#include "engine/input/PressKey.h"
#include "engine/ui/UiCamera.h"
#include "play/RoundTest.h"
#include "play/shot/ResolveShotCommand.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/CameraButtonRules.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapCameras.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/minimap/MinimapPanel.h"
#include "state/options/OptionsLogic.h"

using testing::ElementsAre;
using enum MinimapCommand::Notification;

namespace {
struct Minimap : RoundTest {
  std::vector<MinimapCommand::Notification> news;
  int loads = 0;

  // Attaches the listeners after the round has started, so views loaded until then appear in
  // neither news nor loads. It returns early on a failure, because Command() dereferences its
  // result unchecked.
  void Start() {
    StartRound();
    if (HasFailure()) return;
    Command().onMapNotify.Add(world.Root(), [this](MinimapCommand::Notification what) { news.push_back(what); });
    Command().onMapCoverageLoaded.Add(world.Root(), [this] { ++loads; });
  }
  MinimapCommand& Command() { return *Find<MinimapCommand>(); }
  static std::string Shown() { return GameCamera::Instance()->activeCoverageDef->id; }

  // In pixels of the screen
  Rect AreaOf(const std::string& name) {
    const GameObject& object = *Command().Panel()->mapRoot->FindByName(name);
    const auto corners = object.Find<Widget>()->WorldCorners();
    const UiCamera& camera = *UiCamera::FindForLayer(object.layer);
    return {camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2])};
  }
  void Tap(const Vector2& pixel) {
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(0, phase, pixel);
      world.Step();
    }
  }
  void Press(KeyBindingManager::Actions action) { PressKey(KeyBindingManager::GetKeyCode(action)); }
  // Takes the count at the moment of the call, so it belongs directly after the action. A load
  // that has finished by then is not noticed, and the wait would be for another one.
  void AwaitLoad() {
    RunUntil([this, before = loads] { return loads > before; });
    Pass(0.3);
  }
};

std::vector<std::string> IdsOf(const std::vector<const CoverageDef*>& views) {
  std::vector<std::string> ids;
  for (const CoverageDef* view : views) ids.push_back(view->id);
  return ids;
}
}  // namespace

TEST(CameraButtons, ViewsComeInTheOrderOfTheirButtons) {
  std::vector<CoverageDef> views;
  for (const char* tag :
       {"white", "Glamour", "yellow", "blue", "Glamour", "green", "glamour", "yellow", "blue", "Glamour"}) {
    views.push_back({.id = std::to_string(views.size()), .tags = {tag}});
  }
  // Both yellow views, 2 and 7, come first, then green 5, blue 8 and white 0. Of the two blue
  // views the later one is taken, so 3 is missing.
  EXPECT_THAT(IdsOf(CameraButtonRules::VelmoraCameras(views)), ElementsAre("2", "7", "5", "8", "0"));
  // The given view leads the list and does not count towards the limit of 2. Tags are compared
  // with their case, so view 6, tagged "glamour", is absent even when the limit is 5.
  EXPECT_THAT(IdsOf(CameraButtonRules::GlamourCandidates(&views[0], views, 2)), ElementsAre("0", "1", "4"));
  EXPECT_THAT(IdsOf(CameraButtonRules::GlamourCandidates(nullptr, views, 5)), ElementsAre("1", "4", "9"));
}

TEST_F(Minimap, TapZoomsToTheTargetAndButtonsAndKeysChooseACamera) {
  Start();
  ASSERT_FALSE(HasFailure());
  const std::string tee = Shown();
  const Rect map = AreaOf("mapTexture");
  EXPECT_LT(map.max.x, 334);
  for (const char* marker : {"map_pin", "map_aim", "map_avatar"}) EXPECT_TRUE(map.Contains(AreaOf(marker).Center()));
  EXPECT_GT(AreaOf("map_pin").Center().y, AreaOf("map_aim").Center().y);
  EXPECT_GT(AreaOf("map_aim").Center().y, AreaOf("map_avatar").Center().y);

  Tap(map.min + 1.0f);  // The map's corners are transparent.
  Press(KeyBindingManager::Actions::SelectCamera2);
  Pass(0.5);
  EXPECT_THAT(news, testing::IsEmpty());

  Tap(map.Center());
  Pass(0.2);
  Tap(map.Center());  // Taps are ignored while the view loads.
  AwaitLoad();
  EXPECT_EQ(Shown(), CameraLogic::FindZoomCamera()->id);

  const auto cameras = Command().Panel()->cameras->GlamCams();
  ASSERT_EQ(cameras.size(), 3u);
  // Two clicks in a row must end with the second camera; the list at the end of the test has a
  // single MinimapGlamour for the pair.
  Click(cameras[0]->gameObject->name);
  Click(cameras[1]->gameObject->name);
  AwaitLoad();
  EXPECT_EQ(Shown(), cameras[1]->coverageDef->id);
  Press(KeyBindingManager::Actions::SelectCamera3);
  AwaitLoad();
  EXPECT_EQ(Shown(), cameras[2]->coverageDef->id);

  OptionsLogic::Options().swingMeterOption.Set(OptionsLogic::SwingMeterOption::Left);
  OptionsLogic::OnSwingMeterChange->Raise(OptionsLogic::SwingMeterOption::Left);
  Pass(0.3);
  // The map moves to the mirrored place: its right edge is now as far from the right of the 1334
  // pixels as its left edge was from 0.
  EXPECT_NEAR(AreaOf("mapTexture").max.x, 1334 - map.min.x, 1);

  Click("Button_Camera");
  AwaitLoad();
  EXPECT_EQ(Shown(), tee);
  EXPECT_THAT(news, ElementsAre(MiniMapZoom, MiniMapLoadComplete, MinimapGlamour, MiniMapLoadComplete, MinimapGlamour,
                                MiniMapLoadComplete, MiniMapAvatar, MiniMapLoadComplete));
}

TEST_F(Minimap, SwingReturnsFromTheZoomToTheGolferView) {
  Start();
  ASSERT_FALSE(HasFailure());
  const std::string tee = Shown();
  Click("Button_Camera");
  AwaitLoad();
  ASSERT_NE(Shown(), tee);

  Swing();
  Await<ResolveShotCommand>();
  EXPECT_EQ(Shown(), tee);
}

TEST_F(Minimap, GreenButtonsRotateAroundThePinAndResetReturns) {
  Start();
  PlayShot("feet=14");
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(MinimapPicture::GetMapMode(), MinimapPanel::Mode::Green);
  const std::string address = Shown();

  std::set<std::string> seen;
  // Turns until the first view comes back. A repeated view makes insert fail and ends the loop
  // too, so a circle without the first view cannot run forever. The first view itself enters seen
  // at the end, so a size of 3 means two others.
  do {
    Click("Button_Camera_RotateLeft");
    AwaitLoad();
    EXPECT_EQ(Seen("Button_Camera_Reset") != nullptr, Shown() != address);
  } while (!HasFailure() && seen.insert(Shown()).second && Shown() != address);
  EXPECT_EQ(Shown(), address);
  EXPECT_GE(seen.size(), 3u);

  Click("Button_Camera_RotateRight");
  AwaitLoad();
  EXPECT_FALSE(Command().IsInitDisplay());
  Click("Button_Camera_Reset");
  AwaitLoad();
  EXPECT_EQ(Shown(), address);
  EXPECT_TRUE(Command().IsInitDisplay());

  const std::string behindPin = CameraLogic::FindZoomCamera()->id;
  ASSERT_TRUE(seen.contains(behindPin));
  // Turning to the right gets there because the full turn to the left has already met this view.
  while (!HasFailure() && Shown() != behindPin) {
    Click("Button_Camera_RotateRight");
    AwaitLoad();
  }
  Tap(AreaOf("mapTexture").Center());
  AwaitLoad();
  EXPECT_EQ(Shown(), address) << "a tap on the map in the zoom view should return to the first view";
}

TEST_F(Minimap, DamagedDepthFileOffersToRetryOrContinue) {
  Start();
  ASSERT_FALSE(HasFailure());
  const std::string tee = Shown();
  const CoverageDef& zoom = *CameraLogic::FindZoomCamera();
  constexpr const char *close = "Button2_2", *tryAgain = "Button2_1";
  server.Fault("kind=reply&times=0&operation=/media/" + zoom.maskUrl, "no depths");
  // Closing leaves the fault in place, so the next click on the camera meets it again. Before a
  // retry the fault is cleared, or the same damaged file would come back. The comparison with
  // tryAgain is one of addresses and holds because that very constant is passed in.
  const auto answer = [&](const char* button) {
    Click("Button_Camera");
    RunUntil([&] { return Seen(button); });
    EXPECT_EQ(Shown(), tee);
    if (button == tryAgain) server.Post(server.Http() + "/control/clear", "");
    Click(button);
    AwaitLoad();
  };
  answer(close);
  EXPECT_EQ(Shown(), tee);
  answer(tryAgain);
  EXPECT_EQ(Shown(), zoom.id);
}
