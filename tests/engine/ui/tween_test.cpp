/*
 * Runs tweens declared in XML or started from code and checks values at chosen moments. A
 * PlayTween starts the tweens whose group equals its own and reports through onFinished once they
 * have ended; the fixture counts these reports in finished. Time passes only through Wait, which
 * steps the world, so what changes without a Wait has happened within the call itself.
 */
#include "UiTest.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/tweens/PlayTweenHelper.h"

namespace {
class Tweens : public UiTest {
 protected:
  // Advances in whole steps of 0.05 s and so can overshoot: Wait(0.12) makes three steps, 0.15 s.
  // Checks in the middle of a motion need a tolerance for this.
  void Wait(double seconds) {
    for (; seconds > 0; seconds -= 0.05) world.Step(0.05);
  }
  Ref<PlayTween> Player(GameObject* object) {
    const auto player = object->Add<PlayTween>();
    player->onFinished.Add(world.Root(), [this] { ++finished; });
    return player;
  }
  int finished = 0;
};
}  // namespace

TEST_F(Tweens, AGroupPlaysTogetherAndReportsOnce) {
  // Group 1 has an alpha tween of 0.2 s and a size tween of 0.6 s. After 0.4 s the first has ended
  // but nothing may be reported yet; after 0.8 s there is one report for both.
  const auto panel = Open(R"(<panel>
      <box name="A" width="100"><tween group="1" kind="alpha" from="0" to="1" time=".2" ease="linear"/></box>
      <box name="B"><tween group="1" kind="size" from="10 10" to="50 20" time=".6"/><tween group="-1" kind="scale" to="2" time=".1"/></box>
    </panel>)");
  const auto player = Player(panel);
  player->group = 1;
  player->Play();
  Wait(0.1);
  EXPECT_NEAR(WidgetOf(panel, "A").Alpha(), 0.5f, 0.3f);
  Wait(0.3);
  EXPECT_EQ(finished, 0);
  Wait(0.4);
  EXPECT_EQ(finished, 1);
  EXPECT_EQ(WidgetOf(panel, "B").Width(), 50);
  // The scale tween belongs to group -1 and must not have started.
  EXPECT_EQ(panel->FindByName("B")->transform.LocalScale().x, 1);

  // With nothing left to move, Play reports the end at once, without a step of the world.
  player->Play();  // already at its end
  EXPECT_EQ(finished, 2);
  // Now Play first puts the tweens back to their start, so alpha is 0 again and no end is reported
  // yet.
  player->resetOnPlay = true;
  player->Play();
  EXPECT_EQ(finished, 2);
  EXPECT_EQ(WidgetOf(panel, "A").Alpha(), 0);
  // An empty group also ends at once, so nobody waits for it forever.
  player->group = 99;  // a group without tweens
  player->Play();
  EXPECT_EQ(finished, 3);
}

// The home screen hides its offers while it fades out. Waiting for them would leave it in front, invisible but
// clickable.
TEST_F(Tweens, HiddenOrRemovedObjectsDoNotDelayTheEnd) {
  // Serves only as a component on which the routine can be started.
  struct Screen final : Component {};
  const auto panel = Open(R"(<panel>
      <box name="All" width="100"><tween group="-10" kind="alpha" from="1" to="0" time=".2"/></box>
      <box name="Hidden" width="100"><tween group="-10" kind="alpha" from="1" to="0" time=".2"/></box>
      <box name="Removed" width="100"><tween group="-10" kind="alpha" from="1" to="0" time=".2"/></box>
    </panel>)");
  const auto run = panel->Add<Screen>()->StartRoutine(
      PlayTweenHelper::PlayTweenAndWaitForFinish(Player(panel), -10, PlayTween::Direction::Forward, true));
  Wait(0.1);
  // Halfway through the 0.2 s two of the three tweens drop out. The routine has to go on waiting
  // for the one that is left and end with it.
  panel->FindByName("Hidden")->SetActive(false);
  panel->FindByName("Removed")->Destroy();
  EXPECT_FALSE(run->HasEnded());
  Wait(0.3);
  EXPECT_TRUE(run->HasEnded());
  EXPECT_EQ(WidgetOf(panel, "All").Alpha(), 0);
}

TEST_F(Tweens, LastOfTwoOppositeTweensWins) {
  const auto panel = Open(R"(<panel><box name="A" width="100">
      <tween group="22" kind="alpha" from="1" to=".5" time=".2"/><tween group="-22" kind="alpha" from=".5" to="1" time=".2"/>
    </box></panel>)");
  GameObject* const row = panel->FindByName("A");
  const auto player = Player(panel);
  const auto play = [&](int group) {
    player->group = group;
    player->Play();
  };
  // Both groups move the same alpha in opposite directions. The one played last must win: 22 ends
  // at 0.5 and -22 at 1.
  for (const int last : {22, -22, 22}) {  // in the same frame
    play(-last);
    play(last);
    Wait(0.5);
    EXPECT_EQ(WidgetOf(panel, "A").Alpha(), last > 0 ? 0.5f : 1) << last;
  }
  // Repeats the contest while the object is inactive. What was played in that time must not
  // overrule the -22 that follows the activation.
  row->SetActive(false);
  play(-22);
  play(22);
  row->SetActive(true);
  play(-22);
  Wait(0.5);
  EXPECT_EQ(WidgetOf(panel, "A").Alpha(), 1);
  TweenAlpha::Begin(row, 0.2f, 0.25f);  // reuses the overruled tween
  Wait(0.5);
  EXPECT_EQ(WidgetOf(panel, "A").Alpha(), 0.25f);
}

TEST_F(Tweens, BeginStartsFromTheCurrentValue) {
  const auto panel = Open(R"(<panel><box name="A" width="100"/></panel>)");
  GameObject* const box = panel->FindByName("A");
  // A duration of 0 sets the value within the call, without a Wait.
  TweenAlpha::Begin(box, 0, 0.25f);
  EXPECT_EQ(WidgetOf(panel, "A").Alpha(), 0.25f);
  auto* tween = TweenPosition::Begin(box, 1, {100, 0, 0});
  int told = 0;
  tween->OnceFinished(world.Root(), [&] { ++told; });
  Wait(0.5);
  // An even step of 0.05 s in a one-second move by 100 covers 5, so the tolerance of 6 allows for
  // one step more or less.
  EXPECT_NEAR(box->transform.LocalPosition().x, 50, 6);
  Wait(0.6);
  EXPECT_EQ(box->transform.LocalPosition().x, 100);
  EXPECT_EQ(told, 1);
  // Goes back from 100 to 0. The OnceFinished listener was used up by the first end, so told stays
  // at 1.
  tween->PlayReverse();
  Wait(1.1);
  EXPECT_EQ(box->transform.LocalPosition().x, 0);
  EXPECT_EQ(told, 1);
}

TEST_F(Tweens, MotionEndsWhereTheLayoutPutsThings) {
  const auto panel =
      Open(R"(<panel><box name="A" width="100" height="50" at="top left" motion="panel from-left"/></panel>)");
  // The box starts further left than its place in the layout, whose left edge is at about -667,
  // and has to arrive there fully opaque.
  EXPECT_LT(PlaceOf(panel, "A").min.x, -680);
  Wait(0.5);
  EXPECT_NEAR(PlaceOf(panel, "A").min.x, -667, 0.5f);
  EXPECT_EQ(WidgetOf(panel, "A").Alpha(), 1);
}

TEST_F(Tweens, ACopyIsOfTheSameKindWithTheSameFields) {
  const auto panel = Open(R"(<panel><box name="A" width="100"/><box name="B" width="100"/></panel>)");
  auto* original = TweenPosition::Begin(panel->FindByName("A"), 2, {100, 0, 0});
  original->group = 7;
  original->relative = true;
  GameObject* const other = panel->FindByName("B");
  // Copies through the base class, where the static type no longer says which tween it is. The
  // other box must get a TweenPosition all the same.
  static_cast<Tween*>(original)->CopyTo(other);
  const auto* copy = other->Find<TweenPosition>();
  ASSERT_TRUE(copy);
  EXPECT_EQ(copy->to, original->to);
  EXPECT_EQ(copy->duration, 2);
  EXPECT_EQ(copy->group, 7);
  EXPECT_TRUE(copy->relative);
}
