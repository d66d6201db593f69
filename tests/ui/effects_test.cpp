#include "engine/ui/Sprite.h"
#include "engine/ui/SpriteAtlas.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/WidgetTest.h"
#include "ui/look/PanelEffects.h"
#include "ui/tweens/AutoTween.h"
#include "ui/widgets/Animated.h"
#include "ui/widgets/ClickDragButton.h"

namespace {
class PanelEffects : public WidgetTest {};
}  // namespace

TEST_F(PanelEffects, PanelsFadeByThemselves) {
  const auto panel = Open(R"(<panel><box name="Out" width="9" height="9"><values duration="2"/></box>
      <box name="In" width="9" height="9"><values duration="2"/></box></panel>)");
  On<FadePanel>(panel, "Out");
  On<FadePanelIn>(panel, "In");
  Step(1);
  for (const auto& [out, in] : {std::pair(0.8F, 0.0F), {0.3F, 0.4F}, {0.0F, 0.8F}, {0.0F, 0.8F}}) {
    EXPECT_NEAR(WidgetOf(panel, "Out").Alpha(), out, 0.01);
    EXPECT_NEAR(WidgetOf(panel, "In").Alpha(), in, 0.01);
    Step(10);
  }
}

TEST_F(PanelEffects, TapsShowTheNextPanelOfASet) {
  const auto panel =
      Open(R"(<panel><button name="Next"><box name="0" field="panelList"/><box name="1" field="panelList"/>
      <box name="2" field="panelList"/></button></panel>)");
  On<A_B_switching>(panel, "Next");
  Step(1);
  for (const int shown : {0, 1, 2, 0}) {
    for (const int i : {0, 1, 2}) EXPECT_EQ(panel->FindByName(std::to_string(i))->IsActive(), i == shown);
    UiInput::Click(panel->FindByName("Next"));
  }
}

TEST_F(PanelEffects, ASwitchSlidesToItsOtherEnd) {
  const auto panel = Open(R"(<panel><group width="300" height="50"><button name="Switch" width="50" height="50">
      <values positions="Left Right 80"/><box name="Knob" field="dragAttachments" width="9" height="9"/></button></group></panel>)");
  auto& button = On<ClickDragButton>(panel, "Switch");
  Step(1);
  const float start = PlaceOf(panel, "Knob").min.x;
  auto* pointer = PointerEvents::Of(panel->FindByName("Switch"));
  const auto drag = [&](const std::vector<float>& steps) {
    pointer->onPress.Raise(panel->FindByName("Switch"), true);
    for (const float by : steps) pointer->onDrag.Raise(panel->FindByName("Switch"), {by, 0});
    pointer->onPress.Raise(panel->FindByName("Switch"), false);
    Step(5);
    return std::round(PlaceOf(panel, "Knob").min.x - start);
  };
  EXPECT_EQ(drag({}), 80);  // a tap
  EXPECT_EQ(button.CurrentLocation(), TweenPositionToLocation::Location::Right);
  EXPECT_EQ(drag({}), 0);
  EXPECT_EQ(drag({30}), 0);  // less than half of the way
  EXPECT_EQ(drag({30, 20}), 80);
  EXPECT_EQ(drag({-30, -60}), 80);  // beyond the end nothing moves
}

TEST_F(PanelEffects, TweensAreCopiedToAllTargetsWithDelays) {
  const auto panel = Open(R"(<panel><column name="Rows" gap="9"><values tweenGroup="5" delays="0 0.5"/>
      <box name="One" field="tweenTargets" width="9" height="9"/><box name="Two" field="tweenTargets" width="9" height="9"/>
      <group name="Source" field="tweenSource"/></column></panel>)");
  panel->FindByName("Source")->AddPrepared<TweenPosition>([](TweenPosition& tween) {
    tween.group = 5;
    tween.duration = 0.5F;
    tween.to = {40, 0, 0};
  });
  const float start = PlaceOf(panel, "One").min.x;
  On<CopyAutoTween>(panel, "Rows").Play();
  Step(6);
  EXPECT_NEAR(PlaceOf(panel, "One").min.x, start + 40, 0.01);
  EXPECT_LT(PlaceOf(panel, "Two").min.x, start + 40);
  Step(6);
  EXPECT_NEAR(PlaceOf(panel, "Two").min.x, start + 40, 0.01);
}

TEST_F(PanelEffects, SpriteAnimationPlaysForwardsThenBackwards) {
  const auto names = SpriteAtlas::Open(SpriteAtlas::common).Names();
  ASSERT_GE(names.size(), 2U);
  const auto panel = Open(R"(<panel><group name="Film"><values loop="false" framesPerSecond="11"
      reverseFramesPerSecond="11"/></group></panel>)");
  const auto sprite = panel->FindByName("Film")->Add<Sprite>();
  auto& film = On<UISpriteAnimationPingPong>(panel, "Film");
  film.Reset();
  EXPECT_EQ(film.Frames(), int(2 * names.size()));
  EXPECT_EQ(sprite->Name(), names.front());
  Step(int(names.size()));
  EXPECT_EQ(sprite->Name(), names.back());
  Step(int(names.size()) + 1);
  EXPECT_EQ(sprite->Name(), names.front());
  EXPECT_FALSE(film.IsPlaying());
}

TEST_F(PanelEffects, AClickPlaysASequenceAndShowsWhatComesAfterIt) {
  const auto panel =
      Open(R"(<panel><button name="Chest"><group field="autoTween"><values tweenGroup="5" delays="0 0.5"/>
      <box name="Lid" field="tweenTargets" width="9" height="9"><tween group="5" kind="alpha" from="0" to="1" time="0.3"/></box>
      <box name="Coin" field="tweenTargets" width="9" height="9"><tween group="5" kind="alpha" from="0" to="1" time="0.3"/></box>
      </group><box name="Prize" field="enableAfterCompletion" active="no" width="9" height="9"/></button></panel>)");
  On<AutoTweenTrigger>(panel, "Chest");
  UiInput::Click(panel->FindByName("Chest"));
  Step(5);
  EXPECT_EQ(WidgetOf(panel, "Lid").Alpha(), 1);
  EXPECT_LT(WidgetOf(panel, "Coin").Alpha(), 1);
  EXPECT_FALSE(panel->FindByName("Prize")->IsActive());
  Step(6);
  EXPECT_EQ(WidgetOf(panel, "Coin").Alpha(), 1);
  EXPECT_TRUE(panel->FindByName("Prize")->IsActive());
}
