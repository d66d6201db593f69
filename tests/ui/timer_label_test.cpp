/*
 * Checks the countdown label: how it writes the time left in its different formats, when it hides
 * itself, and whom it tells. TimerLabels tests a label on its own object, while TimersInTemplates
 * opens panels from markup, where icons and captions are tied to a timer and have to vanish with
 * it. Both set the clock by hand, so the time left doesn't depend on the moment of the run.
 */
#include "engine/ui/Label.h"
#include "ui/ScreenTest.h"
#include "ui/WidgetTest.h"
#include "ui/widgets/TimerLabel.h"

namespace {
struct TimerLabels : ScreenTest {
  Ref<GameObject> object = GameObject::Create("Time");
  Ref<Label> label = object->Add<Label>();
  Ref<TimerLabel> timer = object->Add<TimerLabel>();

  TimerLabels() { Clock::SetByHand(DateTime(2026, 5, 1).Ticks()); }
  std::string Shown(int hours, int minutes, int seconds) {
    // The end is given as a date relative to the clock set above, so the time left is exactly what
    // the caller passes.
    timer->Init(DateTime::UtcNow() + TimeSpan(hours, minutes, seconds));
    return timer->GetFormattedDisplayTime();
  }
};
}  // namespace

TEST_F(TimerLabels, ShowTheTwoLargestUnits) {
  timer->useTinyAbbreviations = true;
  // 53 hours are 2 days and 5 hours. The 3 minutes are dropped, as they would be a third unit.
  EXPECT_EQ(Shown(53, 3, 0), " 2d 5h ");
  EXPECT_EQ(Shown(1, 5, 9), " 1h 5m ");
  timer->paddedMinutesAndSeconds = true;
  // Padding applies to minutes after hours and to seconds. Minutes in front stay as they are, as
  // in " 3m 04s ".
  EXPECT_EQ(Shown(1, 5, 9), " 1h 05m ");
  EXPECT_EQ(Shown(0, 3, 4), " 3m 04s ");
  EXPECT_EQ(Shown(0, 0, 7), " 07s ");
  EXPECT_EQ(Shown(0, 0, 0), "");
}

TEST_F(TimerLabels, ShowAClockFormatWithColons) {
  timer->colons = true;
  EXPECT_EQ(Shown(1, 2, 3), "1:02:03");
  // Below one hour the minutes aren't padded in this format, but the seconds are.
  EXPECT_EQ(Shown(0, 5, 7), "0:5:07");
  // Hours go on beyond 24, since this format has no days.
  EXPECT_EQ(Shown(27, 10, 0), "27:10:00");
  timer->truncateLeadingZeroTime = true;
  EXPECT_EQ(Shown(0, 5, 7), "5:07");
  EXPECT_EQ(Shown(0, 0, 7), "7");
  EXPECT_EQ(Shown(26, 0, 9), "26:00:09");
  timer->paddedMinutesAndSeconds = true;
  timer->colonsWithZeroLeadingTime = true;
  EXPECT_EQ(Shown(0, 5, 7), "05:07");
  // With both flags a time below one minute keeps its colon, unlike the plain "7" above.
  EXPECT_EQ(Shown(0, 0, 42), ":42");
}

TEST_F(TimerLabels, TellOnceThatTheTimeIsUp) {
  int told = 0;
  timer->onTimerComplete.Add(timer, [&] { ++told; });
  timer->InitAndStartTimer(-5.0);
  Step();
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(told, 0);  // no event, because the time was over from the start
  // Starting again also shows the object that the expired timer had hidden.
  timer->InitAndStartTimer(0.5);
  Step(3);
  EXPECT_TRUE(object->IsActive());
  Step(10);
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(told, 1);
}

TEST_F(TimerLabels, IgnoreChangesOfTheDeviceClock) {
  timer->colons = true;
  timer->truncateLeadingZeroTime = true;
  timer->Init(30.5);
  Clock::SetByHand(DateTime(2026, 5, 2).Ticks());
  // The countdown goes on from the 30.5 seconds it was given, though the clock has jumped by a
  // day. The fraction is cut off.
  EXPECT_EQ(timer->GetFormattedDisplayTime(), "30");
}

struct TimersInTemplates : WidgetTest {
  TimersInTemplates() { Clock::SetByHand(DateTime(2026, 5, 1).Ticks()); }
};

TEST_F(TimersInTemplates, HideTheirIconsAndCaptionsWhenTheyEnd) {
  const auto panel = Open(R"(<panel><column>
    <row name="Pill" while="left"><icon icon="timer"/><caption>Ends in</caption><caption name="Left" field="left"/></row>
    <row name="Round">
      <caption>Round 2</caption><icon name="Clock" while="until" icon="timer"/><caption name="Until" field="until"/>
      <icon name="Hidden" while="until" icon="timer" active="no"/>
    </row>
  </column></panel>)");
  auto &left = On<TimerLabel>(panel, "Left"), &until = On<TimerLabel>(panel, "Until");
  const auto shown = [&](const char* name) { return panel->FindByName(name)->IsActiveInTree(); };
  // The second round shows that a restarted timer brings back what the first one hid.
  for (int time = 0; time < 2; ++time) {
    for (TimerLabel* timer : {&left, &until}) timer->InitAndStartTimer(0.5);
    EXPECT_TRUE(shown("Pill") && shown("Clock"));
    Step(10);
    EXPECT_FALSE(shown("Pill") || shown("Clock") || shown("Hidden"));
    // The row itself isn't tied to the timer, so "Round 2" stays after the clock and the time have
    // gone.
    EXPECT_TRUE(shown("Round"));
  }
  until.InitAndStartTimer(5.0);
  EXPECT_TRUE(shown("Clock"));
  EXPECT_FALSE(shown("Hidden"));  // the timer hadn't hidden this icon
  // Cancelling hides the tied icon at once, without a frame in between.
  until.CancelTimer();
  EXPECT_FALSE(shown("Clock"));
  EXPECT_THAT(faults, testing::IsEmpty());
}

// An icon that would outlast its timer is a fault, and fails every test that opens the template.
TEST_F(TimersInTemplates, ReportIconsThatWouldOutlastTheTimer) {
  On<TimerLabel>(Open(R"(<panel><pill icon="timer" text.field="left" text.name="Left"/></panel>)"), "Left");
  EXPECT_EQ(faults.size(), 1U);
  On<TimerLabel>(Open(R"(<panel><row><icon icon="timer"/><column><body>Ends in</body><body name="Left" field="left"/>
    </column></row></panel>)"),
                 "Left");
  // The list of faults goes on growing during a test, so 2 means one from each template. Here the
  // icon stands beside the column that holds the timer, not directly beside the timer.
  EXPECT_EQ(faults.size(), 2U);
}
