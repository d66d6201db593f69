#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/layout/Table.h"
#include "ui/ScreenTest.h"
#include "ui/widgets/TimerLabel.h"

namespace {
struct TimerLabels : ScreenTest {
  Ref<GameObject> object = GameObject::Create("Time");
  Ref<Label> label = object->Add<Label>();
  Ref<TimerLabel> timer = object->Add<TimerLabel>();

  TimerLabels() { Clock::SetByHand(DateTime(2026, 5, 1).Ticks()); }
  std::string Shown(int hours, int minutes, int seconds) {
    timer->Init(DateTime::UtcNow() + TimeSpan(hours, minutes, seconds));
    return timer->GetFormattedDisplayTime();
  }
};
}  // namespace

TEST_F(TimerLabels, ShowTheTwoLargestUnits) {
  timer->useTinyAbbreviations = true;
  EXPECT_EQ(Shown(53, 3, 0), " 2d 5h ");
  EXPECT_EQ(Shown(1, 5, 9), " 1h 5m ");
  timer->paddedMinutesAndSeconds = true;
  EXPECT_EQ(Shown(1, 5, 9), " 1h 05m ");
  EXPECT_EQ(Shown(0, 3, 4), " 3m 04s ");
  EXPECT_EQ(Shown(0, 0, 7), " 07s ");
  EXPECT_EQ(Shown(0, 0, 0), "");
}

TEST_F(TimerLabels, OrAClock) {
  timer->colons = true;
  EXPECT_EQ(Shown(1, 2, 3), "1:02:03");
  EXPECT_EQ(Shown(0, 5, 7), "0:5:07");
  EXPECT_EQ(Shown(27, 10, 0), "27:10:00");
  timer->truncateLeadingZeroTime = true;
  EXPECT_EQ(Shown(0, 5, 7), "5:07");
  EXPECT_EQ(Shown(0, 0, 7), "7");
  EXPECT_EQ(Shown(26, 0, 9), "26:00:09");
  timer->paddedMinutesAndSeconds = true;
  timer->colonsWithZeroLeadingTime = true;
  EXPECT_EQ(Shown(0, 5, 7), "05:07");
  EXPECT_EQ(Shown(0, 0, 42), ":42");
}

TEST_F(TimerLabels, TellOnceThatTheTimeIsUp) {
  int told = 0;
  timer->onTimerComplete.Add(timer, [&] { ++told; });
  timer->InitAndStartTimer(-5.0);
  Step();
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(told, 0);  // it was over before it began
  timer->InitAndStartTimer(0.5);
  Step(3);
  EXPECT_TRUE(object->IsActive());
  Step(10);
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(told, 1);
}

TEST_F(TimerLabels, LeaveNoIconAndNoWordsWithoutATime) {
  const auto row = GameObject::Create("Row");
  row->Add<Table>();
  object->SetParent(row);
  const auto words = GameObject::Create("Ends in", row);
  words->Add<Label>();
  timer->InitAndStartTimer(0.5);
  Step(10);
  EXPECT_FALSE(row->IsActive());
  timer->InitAndStartTimer(0.5);
  EXPECT_TRUE(row->IsActive());
  GameObject::Create("more", words);  // the row says something else, too
  Step(10);
  EXPECT_TRUE(row->IsActive());
}

TEST_F(TimerLabels, TakeTheirIconAlongWhenTheTimeIsUp) {
  const auto clock = GameObject::Create("Clock"), icon = GameObject::Create("Icon", clock);
  icon->Add<Sprite>();
  object->SetParent(clock);
  for (int time = 0; time < 2; ++time) {
    timer->InitAndStartTimer(0.5);
    EXPECT_TRUE(clock->IsActive());
    Step(10);
    EXPECT_FALSE(clock->IsActive());
  }
}
