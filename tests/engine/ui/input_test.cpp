#include <random>

#include "UiTest.h"
#include "engine/input/PressKey.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/DragItem.h"
#include "engine/ui/controls/PopupList.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiFocus.h"
#include "engine/ui/touch/UiInput.h"

namespace {
using Phase = Touch::Phase;

// Touches and keys, as a player gives them. One unit is one pixel here.
class Input_ : public UiTest {
 protected:
  Ref<GameObject> Open(const std::string& xml) {
    auto panel = UiTest::Open(xml);
    Wait();
    return panel;
  }
  void Wait() {  // until new controls take clicks
    for (double passed = 0; passed <= UiInput::moment; passed += 0.2) world.Step(0.2);
  }
  Vector2 PixelOf(GameObject* in, const char* name) const {
    return PlaceOf(in, name).Center() + Vector2(Screen::Width(), Screen::Height()) * 0.5f;
  }
  void Move(Phase phase, const Vector2& pixel) {
    Input::InjectTouch(1, phase, pixel);
    world.Step();
  }
  void Tap(const Vector2& pixel) {
    Move(Phase::Began, pixel);
    Move(Phase::Ended, pixel);
  }
  void Swipe(const Vector2& from, const Vector2& by, int frames = 5) {
    Move(Phase::Began, from);
    for (int i = 1; i <= frames; ++i) Move(Phase::Moved, from + by * (float(i) / float(frames)));
    Move(Phase::Ended, from + by);
  }
  void Record(GameObject* object, const std::string& name) {
    auto* events = PointerEvents::Of(object);
    events->onClick.Add(world.Root(), [this, name](GameObject*) { told.push_back(name + " clicked"); });
    events->onDoubleClick.Add(world.Root(), [this, name](GameObject*) { told.push_back(name + " twice"); });
  }
  std::vector<std::string> Told() { return std::exchange(told, {}); }

 private:
  std::vector<std::string> told;
};
using Strings = std::vector<std::string>;
}  // namespace

TEST_F(Input_, TapClicksOnlyTheFrontControl) {
  const auto panel = Open(R"(<panel>
      <button name="Back" width="400" height="200"/>
      <button name="Front" width="200" height="100"/>
    </panel>)");
  GameObject *const back = panel->FindByName("Back"), *const front = panel->FindByName("Front");
  Record(back, "back");
  Record(front, "front");
  const Vector2 middle = PixelOf(panel, "Front");

  Tap(middle);
  EXPECT_EQ(Told(), Strings{"front clicked"});
  Tap(middle);
  EXPECT_EQ(Told(), (Strings{"front clicked", "front twice"}));
  Swipe(middle, {8, 0});
  EXPECT_EQ(Told(), Strings{"front clicked"});
  Swipe(middle, {14, 0});
  EXPECT_EQ(Told(), Strings{});

  front->Find<Button>()->SetEnabled(false);  // a disabled button still blocks the one behind it
  Tap(middle);
  EXPECT_EQ(Told(), Strings{});
  front->Find<Collider>()->SetEnabled(false);  // without a collider, it blocks nothing
  Wait();
  Tap(middle);
  EXPECT_EQ(Told(), Strings{"back clicked"});
  panel->Find<UiPanel>()->SetAlpha(0);
  Tap(middle);
  EXPECT_EQ(Told(), Strings{});
  EXPECT_EQ(UiInput::At(middle), nullptr);
}

TEST_F(Input_, TouchMarginsEndAtNeighbouringControls) {
  const auto panel = Open(R"(<panel><column gap="4">
      <button name="Upper" width="200" height="48"/><button name="Lower" width="200" height="48"/>
      <button name="Row" width="400" height="90"><button name="Info" width="40" height="40"/></button>
    </column></panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  const auto below = [&](const char* name, float by) {
    const Vector2 place = PixelOf(panel, name) - Vector2(0, PlaceOf(panel, name).Height() / 2 + by);
    return UiInput::At(place)->name;
  };
  EXPECT_EQ(below("Upper", -2), "Upper");
  EXPECT_EQ(below("Upper", 3), "Lower");
  EXPECT_EQ(below("Info", 10), "Info") << "the touch margin of a button should cover the row behind it";
}

TEST_F(Input_, NewControlsIgnoreClicksForAMoment) {
  const auto panel = Open(R"(<panel>
      <button name="Buy" width="200" height="100"/>
      <button name="Pay" width="200" height="100" byReturn="no"/>
      <button name="Elsewhere" width="200" height="100" at="left"/>
    </panel>)");
  GameObject *const buy = panel->FindByName("Buy"), *const pay = panel->FindByName("Pay");
  pay->SetActive(false);
  Record(buy, "buy");
  Record(pay, "pay");
  Record(panel->FindByName("Elsewhere"), "elsewhere");
  const Vector2 place = PixelOf(panel, "Buy");

  Tap(place);
  pay->SetActive(true);
  for (int more = 0; more < 3; ++more) {  // taps again too soon
    Tap(place);
    world.Step(0.7 * UiInput::moment);
  }
  EXPECT_EQ(Told(), Strings{"buy clicked"});
  Wait();
  Tap(place);
  EXPECT_EQ(Told(), Strings{"pay clicked"});

  pay->SetActive(false);  // uncovers "Buy", which must not take a tap that was meant for "Pay"
  Tap(place);
  Tap(PixelOf(panel, "Elsewhere"));
  EXPECT_EQ(Told(), Strings{"elsewhere clicked"});
  Wait();
  Tap(place);
  EXPECT_EQ(Told(), Strings{"buy clicked"});

  GameObject* const elsewhere = panel->FindByName("Elsewhere");
  elsewhere->Find<Collider>()->SetEnabled(false);
  Wait();
  elsewhere->Find<Collider>()->SetEnabled(true);
  Tap(PixelOf(panel, "Elsewhere"));
  EXPECT_EQ(Told(), Strings{"elsewhere clicked"}) << "an unlocked control should take clicks at once";
  panel->Find<UiPanel>()->SetAlpha(0);
  Wait();
  panel->Find<UiPanel>()->SetAlpha(1);
  Tap(place);
  EXPECT_EQ(Told(), Strings{});
}

// Players who keep tapping get through screens such as a hole's card and the next hole's page.
TEST_F(Input_, HarmlessButtonsAcceptFastTaps) {
  const auto panel = Open(R"(<panel>
      <primary name="Card" width="200">Continue</primary>
      <primary name="Page" width="200" active="no">Tee off</primary>
    </panel>)");
  GameObject *const card = panel->FindByName("Card"), *const page = panel->FindByName("Page");
  int screens = 0;
  for (GameObject* screen : {card, page}) {
    screen->Find<Button>()->onClick.Add(world.Root(), [&, next = screen == card ? page : card](GameObject* closed) {
      ++screens;
      closed->SetActive(false);
      next->SetActive(true);
    });
  }
  const auto goOn = [&](auto&& press) {
    for (int presses = 0; presses < 8; ++presses) {
      press();
      for (int frames = 0; frames < 7; ++frames) world.Step(0.1 * UiInput::moment);
    }
    return std::exchange(screens, 0);
  };
  EXPECT_EQ(goOn([&] { Tap(PixelOf(panel, "Card")); }), 4);
  Wait();
  EXPECT_EQ(goOn([&] {
              UiInput::Select(card->IsActive() ? card : page);
              PressKey(KeyCode::Return);
            }),
            4);
}

// "Buy" and "Pay" overlap in shops. As with a real finger, the taps vary in place and time.
TEST_F(Input_, RepeatedTapsPressANewPayButtonOnlyAfterASecond) {
  const auto shop = Open(R"(<panel>
      <primary name="Buy" width="300" byReturn="no">Buy</primary>
      <primary name="Pay" width="260" y="20" active="no" byReturn="no">Pay</primary>
    </panel>)");
  GameObject *const buy = shop->FindByName("Buy"), *const pay = shop->FindByName("Pay");
  double askedAt = 0, soonest = 100;
  buy->Find<Button>()->onClick.Add(world.Root(), [&](GameObject*) {
    if (!pay->IsActive()) askedAt = Clock::UnscaledTime();
    pay->SetActive(true);
  });
  pay->Find<Button>()->onClick.Add(world.Root(), [&](GameObject*) {
    soonest = std::min(soonest, Clock::UnscaledTime() - askedAt);
    pay->SetActive(false);
  });
  std::mt19937 chance(7);
  const auto scatter = [&] { return std::normal_distribution(0.0, 20.0)(chance); };
  const Vector2 place = PixelOf(shop, "Buy");
  for (int series = 0; series < 60; ++series) {
    for (int taps = 0; taps < 12; ++taps) {
      Tap(place + Vector2(scatter(), scatter()));
      for (double pause = std::uniform_real_distribution(0.1, 0.5)(chance); pause > 0; pause -= 0.02) world.Step(0.02);
    }
    pay->SetActive(false);
    for (int second = 0; second < 10; ++second) world.Step(0.1);
  }
  EXPECT_GE(soonest, 1);
}

// Players press a paying button too early, and at once again. Only after a click at the same place do they have to
// wait, for a second.
TEST_F(Input_, PayButtonsDelayOnlyTapsAtTheSamePlace) {
  const auto shop = Open(R"(<panel>
      <box width="1300" height="700" touch="yes"/>
      <secondary name="Style" width="200" x="400">Style</secondary>
      <primary name="Buy" width="200" x="-300">Buy</primary>
      <primary name="Near" width="200" x="-250" active="no" byReturn="no">Pay</primary>
      <primary name="Far" width="200" x="100" active="no" byReturn="no">Pay</primary>
    </panel>)");
  const Vector2 buy = PixelOf(shop, "Buy"), far = PixelOf(shop, "Far"), style = PixelOf(shop, "Style");
  const auto pass = [&](double seconds) {
    for (; seconds > 0.01; seconds -= 0.05) world.Step(0.05);
  };
  enum Fingers { Wait, Slip, Choose, TapOn };
  for (const auto& [fingers, place, seconds, name, isSoon] : {std::tuple(Wait, buy, 0.1, "Far", true),
                                                              {Wait, buy, 5.0, "Far", true},
                                                              {Slip, buy, 0.1, "Far", true},
                                                              {Choose, buy, 0.1, "Near", true},
                                                              {TapOn, buy, 0.1, "Near", false},
                                                              {TapOn, buy, 5.0, "Near", false},
                                                              {TapOn, far, 5.0, "Far", false}}) {
    const auto tap = [&](const Vector2& at) {
      Tap(at);
      pass(0.3);
    };
    GameObject* const pay = shop->FindByName(name);
    Record(pay, "pay");
    Tap(buy);
    for (double waited = 0; waited < seconds; waited += 0.3) {
      if (fingers == TapOn) {
        tap(place);
      } else {
        pass(0.3);
      }
    }
    pay->SetActive(true);
    pass(0.2);
    if (fingers == Slip) Swipe(PixelOf(shop, name), {14, 0});
    if (fingers == Choose) tap(style);
    int presses = 0;
    for (; presses < 9 && Told().empty(); ++presses) tap(PixelOf(shop, name));
    EXPECT_TRUE(isSoon ? presses <= 2 : presses == 4)
        << "fingers " << fingers << ", " << name << " after " << seconds << " s: press " << presses;
    pay->SetActive(false);
    PointerEvents::Of(pay)->onClick.Clear();
    pass(4);
  }
}

// Closing the receipt uncovers "Rent", which repeated taps must not press, even if the finger slips in between.
TEST_F(Input_, UncoveredPayButtonIgnoresRepeatedTaps) {
  const auto shop = Open(R"(<panel>
      <primary name="Rent" width="260" y="20" byReturn="no">Rent</primary>
      <primary name="Close" width="300">Close</primary>
    </panel>)");
  GameObject *const rent = shop->FindByName("Rent"), *const close = shop->FindByName("Close");
  Record(rent, "rent");
  const Vector2 place = PixelOf(shop, "Close");
  for (const bool slips : {false, true}) {
    close->SetActive(true);
    Wait();
    Tap(place);
    if (slips) Swipe(place, {14, 0});
    close->SetActive(false);
    for (int frame = 0; frame < 4; ++frame) world.Step(0.05);
    if (slips) Swipe(place, {14, 0});
    for (int taps = 0; taps < 2; ++taps) {
      Tap(place);
      for (int frame = 0; frame < 4; ++frame) world.Step(0.05);
    }
    EXPECT_EQ(Told(), Strings{}) << "slips: " << slips;
    for (int frame = 0; frame < 10; ++frame) world.Step(0.05);
    Tap(place);
    EXPECT_EQ(Told(), Strings{"rent clicked"}) << "slips: " << slips;
  }
}

TEST_F(Input_, RepeatedReturnDoesNotPressNewButtons) {
  const auto panel = Open(R"(<panel><primary name="Buy">Buy</primary></panel>)");
  Weak<GameObject> question;
  panel->FindByName("Buy")->Find<Button>()->onClick.Add(world.Root(), [&](GameObject*) {
    question = UiTest::Open(R"(<confirm title="Buy?" cancel="No" confirm="Pay" byReturn="no">Really?</confirm>)");
    Record(question->FindByName("ButtonConfirm"), "pay");
  });
  PressKey(KeyCode::Tab);
  for (int presses = 0; presses < 3; ++presses) {
    PressKey(KeyCode::Return);
    world.Step(0.7 * UiInput::moment);
  }
  ASSERT_TRUE(question);
  UiInput::Select(question->FindByName("ButtonConfirm"));
  PressKey(KeyCode::Return);
  EXPECT_EQ(Told(), Strings{});
  Wait();
  PressKey(KeyCode::Return);
  EXPECT_EQ(Told(), Strings{"pay clicked"});

  question->Destroy();  // the focus returns to "Buy"
  for (int presses = 0; presses < 3; ++presses) PressKey(KeyCode::Return);
  EXPECT_FALSE(question);
  Wait();
  PressKey(KeyCode::Return);
  EXPECT_TRUE(question);
}

TEST_F(Input_, TapsOnNothingGoToTheFallThroughReceiver) {
  const auto receiver = GameObject::Create("Receiver");
  Record(receiver, "receiver");
  UiInput::SetFallThrough(receiver);
  Open("<panel/>");
  Tap({100, 100});
  EXPECT_EQ(Told(), Strings{"receiver clicked"});

  for (const bool isHidden : {true, false}) {
    const auto panel = Open(R"(<panel><button name="Close" width="200" height="100"/></panel>)");
    PointerEvents::Of(panel->FindByName("Close"))->onClick.Add(world.Root(), [isHidden](GameObject* closed) {
      if (isHidden) {
        closed->SetActive(false);
      } else {
        closed->Destroy();
      }
    });
    const Vector2 place = PixelOf(panel, "Close");
    for (int taps = 0; taps < 2; ++taps) Tap(place);
    EXPECT_EQ(Told(), Strings{}) << "taps meant for a closed button should not reach the receiver";
    Wait();
    Tap(place);
    EXPECT_EQ(Told(), Strings{"receiver clicked"});
  }
}

TEST_F(Input_, ButtonOverAnEmptyListCanBePressed) {
  const auto panel = Open(R"(<panel>
      <button name="Behind" width="200" height="100"/>
      <scroll name="List" width="400" height="300"/>
      <button name="Over" width="200" height="100"/>
    </panel>)");
  GameObject* const over = panel->FindByName("Over");
  EXPECT_EQ(UiInput::At(PixelOf(panel, "Over")), over);
  over->SetActive(false);
  EXPECT_EQ(UiInput::At(PixelOf(panel, "Behind")), panel->FindByName("List"));
}

TEST_F(Input_, ATapStopsTheListAroundAStripToo) {
  const auto panel = Open(R"(<panel>
      <list width="400" height="300">
        <strip cell="380 290" lines="1" width="fill" height="290"><button name="Card" width="380" height="290"/></strip>
        <rowButton title="2"/><rowButton title="3"/><rowButton title="4"/><rowButton title="5"/><rowButton title="6"/>
      </list>
    </panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const list = panel->FindInChildren<ScrollView>();
  Record(panel->FindByName("Card"), "card");
  const Vector2 place = PixelOf(panel, "Card");
  Swipe(place, {0, 60});
  ASSERT_EQ(UiInput::At(place), panel->FindByName("Card"));
  Tap(place);
  EXPECT_EQ(Told(), Strings{});
  EXPECT_EQ(list->Momentum(), Vector3(0));
}

TEST_F(Input_, ListScrollsByFingerWheelAndKeyboard) {
  const auto panel = Open(R"(<panel>
      <list width="400" height="300">
        <rowButton name="Row" title="1"/><rowButton title="2"/><rowButton title="3"/><rowButton title="4"/>
        <rowButton title="5"/><rowButton title="6"/><rowButton title="7"/><rowButton title="8"/>
      </list>
    </panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const scroll = panel->FindInChildren<ScrollView>();
  Record(panel->FindByName("Row"), "row");
  const Vector2 start = PixelOf(panel, "Row");
  const float top = PlaceOf(panel, "Row").max.y;

  Move(Phase::Began, start);
  for (int i = 1; i <= 10; ++i) Move(Phase::Moved, start + Vector2(0, i * 8));
  EXPECT_TRUE(scroll->IsDragging());
  EXPECT_NEAR(PlaceOf(panel, "Row").max.y, top + 75, 5);  // the list only moves once the touch counts as a drag
  Move(Phase::Ended, start + Vector2(0, 80));
  EXPECT_EQ(Told(), Strings{});
  for (int i = 0; i < 10; ++i) world.Step();
  EXPECT_GT(PlaceOf(panel, "Row").max.y, top + 100);  // the list rolls on
  Record(UiInput::At(start), "what rolls by");
  Tap(start);
  EXPECT_EQ(Told(), Strings{});  // the tap only stops the list
  EXPECT_EQ(scroll->Momentum(), Vector3(0));
  Swipe(start, {0, 80});
  panel->SetActive(false);
  panel->SetActive(true);
  EXPECT_EQ(scroll->Momentum(), Vector3(0));  // a list that was hidden has stopped

  scroll->SetDragAmount(0, 1);
  EXPECT_NEAR(scroll->DragAmount().y, 1, 0.01f);
  Swipe(start, {0, 120});
  for (int i = 0; i < 200; ++i) world.Step();
  EXPECT_NEAR(scroll->DragAmount().y, 1, 0.01f);  // pulled back to its end
  EXPECT_EQ(scroll->Momentum(), Vector3(0));
  scroll->ResetPosition();
  EXPECT_NEAR(PlaceOf(panel, "Row").max.y, top, 1);

  Input::InjectPointer(start);
  Input::InjectWheel(-2);
  for (int i = 0; i < 60; ++i) world.Step();
  EXPECT_NEAR(PlaceOf(panel, "Row").max.y, top + 200, 1);
  scroll->ResetPosition();
  for (int i = 0; i < 8; ++i) PressKey(KeyCode::Tab);  // the keyboard brings the last row into sight
  for (int i = 0; i < 90; ++i) world.Step();
  EXPECT_NEAR(scroll->DragAmount().y, 1, 0.01f);
}

TEST_F(Input_, AListThatIsFilledAnewStaysAtTheFinger) {
  const auto panel = Open(R"(<panel>
      <list width="400" height="300"><rowButton name="Row" title="1"/><group name="Rest" width="380" height="900"/></list>
    </panel>)");
  const Vector2 start = PixelOf(panel, "Row");
  Move(Phase::Began, start);
  Move(Phase::Moved, start + Vector2(0, 40));
  panel->FindByName("Row")->Destroy();
  world.Step();
  world.Step();
  const float before = PlaceOf(panel, "Rest").max.y;
  Move(Phase::Moved, start + Vector2(0, 70));
  EXPECT_NEAR(PlaceOf(panel, "Rest").max.y, before + 30, 1);
  Move(Phase::Ended, start + Vector2(0, 70));
}

TEST_F(Input_, TheWheelTurnsTheListAndNotAStripInIt) {
  std::string rows;
  for (int i = 0; i < 12; ++i) rows += R"(<group name="Row" width="200" height="120"/>)";
  const auto panel = Open(R"(<panel><list name="List" width="400" height="300">
      <strip name="Strip" cell="200 120" lines="1" width="400" height="120">)" +
                          rows + "</strip>" + rows + "</list></panel>");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const list = panel->FindByName("List")->FindInChildren<ScrollView>();
  auto* const strip = panel->FindByName("Strip")->FindInChildren<ScrollView>();
  ASSERT_NE(list, strip);
  Input::InjectPointer(PixelOf(panel, "Strip"));
  Input::InjectWheel(-1);
  for (int i = 0; i < 60; ++i) world.Step();
  EXPECT_GT(list->DragAmount().y, 0);
  EXPECT_NEAR(strip->DragAmount().x, 0, 0.001f);
}

TEST_F(Input_, ASliderAndAToggleFollowTheFinger) {
  const auto panel = Open(R"(<panel>
      <slider name="Slider" width="444" top="100"/>
      <switch name="Switch" bottom="100"/>
    </panel>)");
  auto* const slider = panel->FindByName("Slider")->Find<Slider>();
  int released = 0;
  slider->onThumbReleased.Add(world.Root(), [&](Slider*) { ++released; });
  Swipe(PixelOf(panel, "Slider"), {100, 0});
  EXPECT_NEAR(slider->Value(), 0.75f, 0.01f);
  EXPECT_EQ(released, 1);
  slider->SetValue(std::nanf(""));
  EXPECT_EQ(slider->Value(), 0);

  auto* const toggle = panel->FindByName("Switch")->Find<Toggle>();
  Tap(PixelOf(panel, "Switch"));
  EXPECT_TRUE(toggle->Value());
  toggle->SetEnabled(false);
  Tap(PixelOf(panel, "Switch"));
  EXPECT_TRUE(toggle->Value());
}

TEST_F(Input_, TextTypedInTheSameFrameAsTabIsKept) {
  const auto panel = Open(R"(<panel><column width="400"><input name="First"/><input name="Second"/></column></panel>)");
  PressKey(KeyCode::Tab);
  Input::InjectText("n");
  PressKey(KeyCode::Tab);
  EXPECT_EQ(panel->FindByName("First")->Find<TextInput>()->Value(), "n");
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("Second"));
}

TEST_F(Input_, TabAndArrowsMoveBetweenControls) {
  const auto panel = Open(R"(<panel>
      <row gap="20"><primary name="One">One</primary><primary name="Off" enabled="no">Off</primary><primary name="Two">Two</primary></row>
    </panel>)");
  Record(panel->FindByName("Two"), "two");
  PressKey(KeyCode::Tab);
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("One"));
  PressKey(KeyCode::RightArrow);
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("Two"));
  PressKey(KeyCode::Return);
  EXPECT_EQ(Told(), Strings{"two clicked"});
  Tap({5, 5});
  EXPECT_EQ(UiInput::Selected(), nullptr);
  PressKey(KeyCode::DownArrow);
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("One"))
      << "by default, the first arrow should select the first control";
  Tap({5, 5});
  UiFocus::SetFirstFocus(panel->FindByName("Two"));
  PressKey(KeyCode::DownArrow);
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("Two"));
}

TEST_F(Input_, ArrowSelectsAVisibleControlAfterAPageIsHidden) {
  const auto first = Open(R"(<panel><primary name="Play">Play</primary></panel>)");
  const auto second = Open(R"(<panel><primary name="Room" x="300">Room</primary></panel>)");
  UiInput::Select(first->FindByName("Play"));
  first->Find<UiPanel>()->SetAlpha(0);
  world.Step();
  PressKey(KeyCode::LeftArrow);
  EXPECT_EQ(UiInput::Selected(), second->FindByName("Room"));
}

TEST_F(Input_, AnArrowLeadsToTheNeighbour) {
  const auto panel = Open(R"(<panel>
      <primary name="Wide" width="900" height="80" top="40" left="20">Wide</primary>
      <primary name="Corner" width="80" height="80" top="40" right="20">X</primary>
      <primary name="High" width="200" height="300" top="140" left="20">High</primary>
      <primary name="Near" width="100" height="60" top="380" left="240">Near</primary>
      <primary name="Far" width="100" height="60" top="260" left="500">Far</primary>
      <primary name="Aslant" width="100" height="60" bottom="20" left="800">Aslant</primary>
    </panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  const struct {
    const char* from;
    KeyCode arrow;
    const char* to;
  } cases[] = {{"High", KeyCode::RightArrow, "Near"}, {"Near", KeyCode::LeftArrow, "High"},
               {"Far", KeyCode::LeftArrow, "High"},   {"Wide", KeyCode::RightArrow, "Corner"},
               {"Wide", KeyCode::DownArrow, "High"},  {"Near", KeyCode::UpArrow, "Wide"},
               {"Near", KeyCode::RightArrow, "Far"},  {"Corner", KeyCode::RightArrow, "Corner"}};
  for (const auto& [from, arrow, to] : cases) {
    UiInput::Select(panel->FindByName(from));
    PressKey(arrow);
    EXPECT_EQ(UiInput::Selected()->name, to) << from << ' ' << NameOf(arrow);
  }
}

// Rows that are scrolled out of sight overlap other controls.
TEST_F(Input_, ArrowsFromOutsideSkipHiddenListRows) {
  std::string rows;
  for (const char* name : {"A", "B", "C", "D", "E", "F"})
    rows += "<primary name=\"" + std::string(name) + "\" height=\"90\"/>";
  const auto panel = Open(R"(<panel>
      <primary name="Left" width="200" height="80" top="100" left="20">Left</primary>
      <primary name="Right" width="200" height="80" top="100" right="20">Right</primary>
      <scroll name="List" width="300" height="270" top="200"><column>)" +
                          rows + "</column></scroll></panel>");
  panel->FindInChildren<ScrollView>()->SetDragAmount(0, 1);
  const auto next = [&](const char* from, KeyCode arrow) {
    UiInput::Select(panel->FindByName(from));
    PressKey(arrow);
    return UiInput::Selected()->name;
  };
  EXPECT_EQ(next("Left", KeyCode::RightArrow), "Right");
  EXPECT_EQ(next("D", KeyCode::UpArrow), "C");
}

TEST_F(Input_, TheFirstArrowBeginsWhereTheMouseWas) {
  const auto panel = Open(R"(<panel>
      <row gap="20"><primary name="One">One</primary><primary name="Two">Two</primary><primary name="Three">Three</primary></row>
    </panel>)");
  const auto firstAfterClick = [&](const char* clicked) {
    Tap(PixelOf(panel, clicked));
    PressKey(KeyCode::RightArrow);
    return UiInput::Selected()->name;
  };
  UiFocus::SetFirstFocus(panel->FindByName("Three"));
  EXPECT_EQ(firstAfterClick("Two"), "Two");
  panel->FindByName("Two")->Find<Button>()->onClick.Add(
      world.Root(), [&](GameObject*) { panel->FindByName("Two")->SetActive(false); });
  EXPECT_EQ(firstAfterClick("Two"), "Three");
  Tap(PixelOf(panel, "One"));
  UiFocus::SetFirstFocus(panel->FindByName("Three"));
  PressKey(KeyCode::LeftArrow);
  EXPECT_EQ(UiInput::Selected()->name, "Three");
}

TEST_F(Input_, ReturnPressesThePrimaryButtonUnlessItSpends) {
  for (const std::string byReturn : {"no", "yes"}) {
    const auto panel =
        Open(R"(<confirm title="Buy?" cancel="No" confirm="Yes" byReturn=")" + byReturn + R"(">Really?</confirm>)");
    Record(panel->FindByName("ButtonConfirm"), "gold");
    PressKey(KeyCode::Return);
    EXPECT_EQ(Told(), byReturn == "yes" ? Strings{"gold clicked"} : Strings{});
    panel->Destroy();
  }
}

// The player believes that a text field has the focus, and ends the line with Return.
TEST_F(Input_, ReturnAfterTypingLettersPressesNoButton) {
  const auto panel = Open(R"(<confirm title="Leave?" cancel="No" confirm="Yes" byReturn="yes">Really?</confirm>)");
  Record(panel->FindByName("ButtonConfirm"), "gold");
  for (const bool hasFocus : {false, true}) {
    if (hasFocus) UiInput::Select(panel->FindByName("ButtonConfirm"));
    for (const KeyCode key : {KeyCode::G, KeyCode::G, KeyCode::Return}) PressKey(key);
    EXPECT_EQ(Told(), Strings{}) << hasFocus;
    for (double passed = 0; passed < 3; passed += 0.2) world.Step(0.2);
    PressKey(KeyCode::Return);
    EXPECT_EQ(Told(), Strings{"gold clicked"}) << hasFocus;
  }
  PressKey(KeyCode::G);
  PressKey(KeyCode::Tab);  // choosing a control ends the typing
  UiInput::Select(panel->FindByName("ButtonConfirm"));
  PressKey(KeyCode::Return);
  EXPECT_EQ(Told(), Strings{"gold clicked"});
  UiFocus::OnKey().Add(world.Root(), [](KeyCode key) { return key == KeyCode::G; });  // a shortcut
  for (const KeyCode key : {KeyCode::G, KeyCode::Return}) PressKey(key);
  EXPECT_EQ(Told(), Strings{"gold clicked"});
}

TEST_F(Input_, ReturnInAFieldPressesThePrimaryButtonIfAllowed) {
  const struct {
    std::string byReturn;
    bool isHeard;
    Strings told;
  } cases[] = {{"yes", false, {"gold clicked"}}, {"no", false, {}}, {"yes", true, {}}};
  for (const auto& one : cases) {
    const auto panel = Open(R"(<panel><dialog title="Who?"><input name="Field" width="300" focus="yes"/>
        <primary name="Gold" byReturn=")" +
                            one.byReturn + R"(">Go on</primary></dialog></panel>)");
    world.Step();
    Record(panel->FindByName("Gold"), "gold");
    if (one.isHeard) panel->FindByName("Field")->Find<TextInput>()->onSubmit.Add(world.Root(), [](TextInput*) {});
    Input::InjectText("Ann");
    PressKey(KeyCode::Return);
    EXPECT_EQ(Told(), one.told);
    panel->Destroy();
  }
}

TEST_F(Input_, FocusStaysInTheDialogAndReturnsAfterwards) {
  const auto page = Open(R"(<panel><column width="400">
      <primary name="Ask">Restore defaults</primary>
      <list width="400" height="300">
        <rowButton title="1"/><rowButton title="2"/><rowButton title="3"/><rowButton title="4"/>
        <rowButton title="5"/><rowButton title="6"/><rowButton title="7"/><rowButton title="8"/>
      </list>
    </column></panel>)");
  GameObject* const ask = page->FindByName("Ask");
  Record(ask, "ask");
  UiInput::Select(ask);
  PressKey(KeyCode::Space);
  const auto dialog = Open(R"(<confirm title="Restore?" cancel="No" danger="Yes">All settings.</confirm>)");
  Record(dialog->FindByName("ButtonCancel"), "no");
  PressKey(KeyCode::Space);
  EXPECT_EQ(Told(), (Strings{"ask clicked", "no clicked"}));
  for (int step = 0; step < 12; ++step) {
    PressKey(step < 9 ? KeyCode::Tab : KeyCode::DownArrow);
    ASSERT_TRUE(UiInput::Selected());
    EXPECT_TRUE(UiInput::Selected()->FindInParents<UiPanel>()->gameObject == dialog) << UiInput::Selected()->name;
  }
  dialog->Destroy();
  world.Step();
  world.Step();
  EXPECT_EQ(UiInput::Selected(), ask);

  Told();
  const auto sheet = Open(R"(<panel><group touch="yes" width="600" height="600"/></panel>)");
  sheet->SetParent(page, GameObject::Placing::KeepWorld);
  Wait();
  PressKey(KeyCode::Space);
  EXPECT_EQ(Told(), Strings{}) << "the keyboard should not press a covered button";
}

TEST_F(Input_, ADialogTakesReturnFromTheFieldBehindIt) {
  const auto form = Open(R"(<panel><input name="Field" width="300" focus="yes"/></panel>)");
  world.Step();
  ASSERT_TRUE(TextInput::Selected());
  const auto dialog = Open(R"(<confirm title="No connection" confirm="Try again">Sorry.</confirm>)");
  Record(dialog->FindByName("ButtonConfirm"), "gold");
  Input::InjectText("lost");
  PressKey(KeyCode::Return);
  EXPECT_EQ(Told(), Strings{"gold clicked"});
  dialog->Destroy();
  world.Step();
  world.Step();
  Input::InjectText("kept");
  world.Step();
  auto* const field = form->FindByName("Field")->Find<TextInput>();
  EXPECT_EQ(field->Value(), "kept");

  int lost = 0;
  field->onSelect.Add(world.Root(), [&](TextInput*, bool isSelected) { lost += !isSelected; });
  const auto again = Open(R"(<confirm title="No connection" confirm="Try again">Sorry.</confirm>)");
  EXPECT_EQ(lost, 0);
  Tap(PixelOf(again, "ButtonConfirm"));
  EXPECT_EQ(lost, 1) << "a tap on the dialog should deselect the field";
}

TEST_F(Input_, ChatKeepsItsFocusAfterANoticeCloses) {
  const auto chat = Open(R"(<panel><input name="Field" width="300" focus="yes"/></panel>)");
  UiFocus::StayIn(chat);
  Input::InjectText("Well ");
  world.Step();
  const auto notice = Open(R"(<confirm title="No connection" confirm="Try again">Sorry.</confirm>)");
  Tap(PixelOf(notice, "ButtonConfirm"));
  notice->Destroy();
  world.Step();
  world.Step();
  Input::InjectText("played");
  world.Step();
  EXPECT_EQ(chat->FindByName("Field")->Find<TextInput>()->Value(), "Well played");
}

TEST_F(Input_, TypingReplacesTheSelectedText) {
  const auto panel = Open(R"(<panel><input name="Field" width="300" focus="yes" value="old"/></panel>)");
  world.Step();
  Input::InjectKey(KeyCode::LeftControl, true);
  PressKey(KeyCode::A);
  Input::InjectKey(KeyCode::LeftControl, false);
  world.Step();
  Input::InjectText("[FF0000]new");
  world.Step();
  EXPECT_EQ(panel->FindByName("Text")->Find<Label>()->ProcessedText(), "[FF0000]new");
}

TEST_F(Input_, FieldAcceptsOnlyAllowedCharacters) {
  const auto panel =
      Open(R"(<panel><input name="Field" width="300" limit="6" allowed="username" hint="Name"/></panel>)");
  auto* const input = panel->FindByName("Field")->Find<TextInput>();
  int submitted = 0;
  input->onSubmit.Add(world.Root(), [&](TextInput*) { ++submitted; });
  Tap(PixelOf(panel, "Field"));
  ASSERT_TRUE(input->IsSelected());
  Input::InjectText("a b_é1");
  world.Step();
  EXPECT_EQ(input->Value(), "ab_1");
  PressKey(KeyCode::LeftArrow);
  PressKey(KeyCode::Backspace);
  Input::InjectText("cdefgh");
  world.Step();
  EXPECT_EQ(input->Value(), "abcde1");
  EXPECT_EQ(input->Caret(), 5);
  PressKey(KeyCode::Return);
  EXPECT_EQ(submitted, 1);
  input->SetMasked(true);
  EXPECT_EQ(input->Value(), "abcde1");
  EXPECT_EQ(panel->FindByName("Text")->Find<Label>()->Text(), "••••••");
}

TEST_F(Input_, TapClearsASearchFieldExceptWhileTyping) {
  const auto panel = Open(R"(<panel><input name="Field" width="300" value="old"/></panel>)");
  auto* const input = panel->FindByName("Field")->Find<TextInput>();
  input->onTap.Add(world.Root(), [](TextInput* tapped) { tapped->SetValue(""); });
  Tap(PixelOf(panel, "Field"));
  EXPECT_EQ(input->Value(), "");
  Input::InjectText("new");
  world.Step();
  Tap(PixelOf(panel, "Field"));
  EXPECT_EQ(input->Value(), "new") << "a tap while typing should keep the text, to correct it";
  PressKey(KeyCode::Return);
  Tap(PixelOf(panel, "Field"));
  EXPECT_EQ(input->Value(), "") << "a tap after the search should clear the field";
}

TEST_F(Input_, SingleLineFieldsTrimBlanksExceptPasswords) {
  const auto panel = Open(R"(<panel><column width="600">
      <input name="Name"/><input name="Word" masked="yes"/><inputPage input.name="Page" input.limit="20"/>
    </column></panel>)");
  for (const auto& [name, typed, read] : {std::tuple("Name", " Robin \t", "Robin"),
                                          {"Name", "  ", ""},
                                          {"Word", " green18 ", " green18 "},
                                          {"Page", "  a\n", "  a\n"},
                                          {"Page", " \n ", ""}}) {
    auto* const input = panel->FindByName(name)->Find<TextInput>();
    input->SetValue(typed);
    EXPECT_EQ(input->Value(), read) << name;
  }
  auto* const word = panel->FindByName("Word")->Find<TextInput>();
  word->SetMasked(false);
  EXPECT_EQ(word->Value(), " green18 ") << "a password should keep its blanks, even while it is visible";
  EXPECT_EQ(panel->FindByName("Count")->Find<Label>()->Text(), "0/20");
}

TEST_F(Input_, LongLineScrollsWithTheCaret) {
  const auto panel = Open(R"(<panel><column width="300"><input name="Field" focus="yes"/></column></panel>)");
  const auto placeOf = [&](const char* name) { return PlaceOf(panel, name); };
  const Rect field = placeOf("Field");
  const float start = placeOf("Text").min.x;
  Input::InjectText("The golfers of the northern harbour and lighthouse");
  Wait();
  EXPECT_NEAR(placeOf("Text").max.x, placeOf("Caret").Center().x, 2);
  EXPECT_TRUE(field.Contains(placeOf("Caret").Center()));
  for (int letter = 0; letter < 20; ++letter) PressKey(KeyCode::Backspace);
  EXPECT_NEAR(placeOf("Text").max.x, field.max.x - 18, 2) << "the remaining text should fill the field";
  PressKey(KeyCode::Home);
  Wait();
  EXPECT_EQ(placeOf("Text").min.x, start);
  PressKey(KeyCode::End);
  Wait();
  EXPECT_LT(placeOf("Text").min.x, start);
  Tap({5, 5});
  Wait();
  EXPECT_EQ(placeOf("Text").min.x, start);
}

TEST_F(Input_, TappingALongTextDoesNotScrollTheText) {
  const auto panel = Open(R"(<panel><column width="400" gap="20">
      <inputPage input.name="Page"/><input name="Line"/><input name="Other"/>
    </column></panel>)");
  std::string text;
  for (int line = 0; line < 30; ++line) text += "The green is fast\n";
  auto* const page = panel->FindByName("Page")->Find<TextInput>();
  auto* const line = panel->FindByName("Line")->Find<TextInput>();
  page->SetValue(text);
  line->SetValue("The golfers of the northern harbour and lighthouse");
  Wait();
  auto* const list = page->gameObject->FindInParents<ScrollView>();
  auto* const label = panel->FindByName("Text")->Find<Label>();
  const float lineHeight = label->PrintedSize().y / float(label->LineCount());
  const Rect shown = PlaceOf(panel, "Text");
  const Vector2 secondLine =
      Vector2(shown.min.x + 20, shown.max.y - lineHeight * 1.5f) + Vector2(Screen::Width(), Screen::Height()) * 0.5f;

  Swipe(secondLine, {0, 60});
  Wait();
  const float read = list->DragAmount().y;
  EXPECT_GT(read, 0);
  EXPECT_LT(read, 0.5f);
  EXPECT_FALSE(TextInput::Selected()) << "scrolling should not select the field";
  list->ResetPosition();
  Tap(secondLine);
  Wait();
  EXPECT_TRUE(page->IsSelected());
  const int caret = page->Caret();
  EXPECT_EQ(caret / 18, 1) << "the caret should be on the second line";
  EXPECT_NEAR(list->DragAmount().y, 0, 0.01f);
  PressKey(KeyCode::DownArrow);
  EXPECT_EQ(page->Caret(), caret + 18);
  for (int line = 0; line < 3; ++line) PressKey(KeyCode::UpArrow);
  EXPECT_EQ(page->Caret(), caret - 18) << "the caret should stop at the first line";

  const float start = PlaceOf(panel->FindByName("Line"), "Text").min.x;
  Tap(PixelOf(panel, "Line") - Vector2(150, 0));
  Wait();
  EXPECT_TRUE(line->IsSelected());
  EXPECT_LT(line->Caret(), 8);
  EXPECT_EQ(PlaceOf(panel->FindByName("Line"), "Text").min.x, start);

  Move(Phase::Began, PixelOf(panel, "Other"));
  EXPECT_TRUE(line->IsSelected()) << "the field should stay selected until the finger is lifted";
  Move(Phase::Ended, PixelOf(panel, "Other"));
  EXPECT_FALSE(line->IsSelected());
  EXPECT_EQ(UiInput::Selected(), panel->FindByName("Other"));
}

// The text has a number, since texts with numbers don't give way elsewhere.
TEST_F(Input_, ALongTextMakesNoButtonBesideItNarrower) {
  const auto panel = Open(R"(<panel>
      <row width="400" gap="8"><input name="Field"/><secondary name="Search">Search</secondary></row>
    </panel>)");
  const float width = PlaceOf(panel, "Search").Width();
  panel->FindByName("Field")->Find<TextInput>()->SetValue("The golfers of the northern harbour and lighthouse, 1888");
  world.Step();
  EXPECT_EQ(PlaceOf(panel, "Search").Width(), width);
  EXPECT_EQ(PlaceOf(panel, "Field").Width(), 400 - 8 - width);
}

TEST_F(Input_, APopupListOffersItsItems) {
  const auto panel = Open(R"(<panel><popup name="Popup" width="300" top="100" highest="130"/></panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const popup = panel->FindByName("Popup")->Find<PopupList>();
  int changes = 0;
  popup->onChange.Add(world.Root(), [&](PopupList*) { ++changes; });
  popup->SetItems({"Red", "Green", "Blue", "White", "Black"});
  popup->SetValue("Black");
  Tap(PixelOf(panel, "Popup"));
  Wait();
  ASSERT_TRUE(popup->IsOpen());
  Tap(PixelOf(panel, "White"));  // visible, since the list opens at the choice beside it
  EXPECT_EQ(popup->Value(), "White");
  EXPECT_FALSE(popup->IsOpen());
  EXPECT_EQ(changes, 2);
  Tap(PixelOf(panel, "Popup"));
  Tap({5, 5});  // anywhere else closes it
  EXPECT_FALSE(popup->IsOpen());
}

TEST_F(Input_, ARowSnapsToTheMiddle) {
  const auto panel = Open(R"(<panel>
      <scroll width="300" height="200" direction="across">
        <row name="Rows"><box name="A" width="300" height="200"/><box name="B" width="300" height="200"/><box name="C" width="300" height="200"/></row>
      </scroll>
    </panel>)");
  auto* const center = panel->FindByName("Rows")->Add<CenterOnChild>().operator->();
  world.Step();
  EXPECT_EQ(center->CenteredObject(), panel->FindByName("A"));
  Swipe({667, 375}, {-180, 0}, 20);
  for (int i = 0; i < 90; ++i) world.Step();
  EXPECT_EQ(center->CenteredObject(), panel->FindByName("B"));
  EXPECT_NEAR(PlaceOf(panel, "B").Center().x, 0, 1);

  panel->FindByName("B")->SetActive(false);
  Input::InjectPointer({667, 375});
  for (const auto& [notches, row] : {std::pair(1.0f, "A"), {-1.0f, "C"}, {-1.0f, "C"}}) {
    Input::InjectWheel(notches);
    world.Step();
    EXPECT_EQ(center->CenteredObject(), panel->FindByName(row));
  }
  panel->FindInChildren<ScrollView>()->Reveal(panel->FindByName("A"));  // as the keyboard does
  for (int i = 0; i < 90; ++i) world.Step();
  EXPECT_EQ(center->CenteredObject(), panel->FindByName("A"));
  EXPECT_NEAR(PlaceOf(panel, "A").Center().x, 0, 1);
}

TEST_F(Input_, OnlyArrowKeysTurnAPickerWheel) {
  const auto panel = Open(R"(<panel><column>
      <scroll width="200" height="250"><column name="Rows">
        <button name="A" width="200" height="100"/><button name="B" width="200" height="100"/>
        <button name="C" width="200" height="100"/><button name="D" width="200" height="100"/>
      </column></scroll>
      <button name="Next" width="200" height="100"/>
    </column></panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const wheel = panel->FindByName("Rows")->Add<CenterOnChild>().operator->();
  world.Step();
  wheel->CenterOn(panel->FindByName("B"));
  using enum KeyCode;
  for (const auto& [key, selected, chosen] : {std::tuple(Tab, "B", "B"),
                                              {Tab, "Next", "B"},
                                              {Tab, "B", "B"},
                                              {DownArrow, "C", "C"},
                                              {DownArrow, "D", "D"},
                                              {DownArrow, "Next", "D"},
                                              {UpArrow, "D", "D"},
                                              {UpArrow, "C", "C"},
                                              {Tab, "Next", "C"}}) {
    for (int i = 0; i < 90; ++i) world.Step();
    PressKey(key);
    EXPECT_EQ(UiInput::Selected(), panel->FindByName(selected));
    EXPECT_EQ(wheel->CenteredObject(), panel->FindByName(chosen));
  }

  PressKey(UpArrow);
  wheel->CenterOn(panel->FindByName("A"));  // as the mouse's wheel does
  for (int i = 0; i < 90; ++i) world.Step();
  PressKey(DownArrow);
  EXPECT_EQ(wheel->CenteredObject()->name, "B")
      << "the arrow should start at the current choice, not at the last selected row";
  Tap(PixelOf(panel, "B"));
  wheel->CenterOn(panel->FindByName("D"));
  for (int i = 0; i < 90; ++i) world.Step();
  PressKey(DownArrow);
  EXPECT_EQ(wheel->CenteredObject()->name, "D")
      << "the arrow should start at the current choice, not at the clicked row";
}

TEST_F(Input_, KeyboardReachesControlsAroundALockedChoice) {
  const auto panel = Open(R"(<panel><column>
      <scroll width="300" height="300" direction="across"><column>
        <button name="Head" width="100" height="50"/>
        <row name="Rows">
          <button name="A" width="300" height="200"><button name="Info" width="50" height="50" at="bottom"/></button><box name="Locked" width="300" height="200"/><button name="C" width="300" height="200"/>
        </row>
      </column></scroll>
      <button name="Below" width="200" height="100"/>
    </column></panel>)");
  auto* const strip = panel->FindByName("Rows")->Add<CenterOnChild>().operator->();
  world.Step();
  strip->CenterOn(panel->FindByName("Locked"));
  using enum KeyCode;
  for (const auto& [key, selected, chosen] : {std::tuple(Tab, "Head", "Locked"),
                                              {Tab, "Below", "Locked"},
                                              {UpArrow, "A", "A"},
                                              {RightArrow, "C", "C"},
                                              {Tab, "Below", "C"}}) {
    for (int i = 0; i < 90; ++i) world.Step();
    PressKey(key);
    EXPECT_EQ(UiInput::Selected(), panel->FindByName(selected));
    EXPECT_EQ(strip->CenteredObject(), panel->FindByName(chosen));
  }
}

TEST_F(Input_, CentringARowStopsAtTheEndOfTheList) {
  const auto panel = Open(R"(<panel><scroll width="700" height="200" direction="across"><row>
      <box width="300" height="200"/><box name="Middle" width="300" height="200"/><box width="300" height="200"/>
      <box width="300" height="200"/><box name="Last" width="300" height="200"/>
    </row></scroll></panel>)");
  float least = 10000;
  for (const auto& [row, x] : {std::pair("Last", 200), {"Middle", 0}}) {
    panel->FindInChildren<ScrollView>()->Center(panel->FindByName(row));
    for (int i = 0; i < 120; ++i) {
      world.Step();
      least = std::min(least, PlaceOf(panel, "Last").Center().x);
    }
    EXPECT_NEAR(PlaceOf(panel, row).Center().x, x, 1);
  }
  EXPECT_NEAR(least, 200, 1) << "the list should not scroll beyond its end and back";
}

TEST_F(Input_, TapStopsAGlidingListButClicksASlowRow) {
  std::string rows;
  for (char name = 'A'; name <= 'Z'; ++name) {
    rows += std::string("<button name=\"") + name + "\" width=\"60\" height=\"100\"/>";
  }
  const auto panel = Open("<panel><scroll width=\"600\" height=\"100\" direction=\"across\"><row name=\"Rows\">" +
                          rows + "</row></scroll></panel>");
  auto* const center = panel->FindByName("Rows")->Add<CenterOnChild>().operator->();
  int clicks = 0;
  for (const auto& row : panel->FindByName("Rows")->Children()) {
    row->Find<Button>()->onClick.Add(world.Root(), [&](GameObject* clicked) {
      ++clicks;
      center->CenterOn(clicked);
    });
  }
  const auto pass = [&](int frames) {
    while (frames-- > 0) world.Step();
  };
  const auto rest = [&] {
    pass(90);
    EXPECT_NEAR(PlaceOf(panel, center->CenteredObject()->name.c_str()).Center().x, 0, 1);
    return center->CenteredObject()->name;
  };
  const Vector2 middle(667, 375);
  center->CenterOn(panel->FindByName("E"));
  EXPECT_EQ(rest(), "E");

  Swipe(middle, {-120, 0});
  const std::string next = center->CenteredObject()->name;
  pass(6);
  Tap(middle);
  EXPECT_LT(rest(), next);
  EXPECT_EQ(clicks, 0);

  center->CenterOn(panel->FindByName("E"));
  rest();
  for (int taps = 0; taps < 3; ++taps) {  // as when choosing a year
    Tap(middle + Vector2(60, 0));
    pass(9);
  }
  EXPECT_EQ(rest(), "H");
  for (int taps = 0; taps < 2; ++taps) {
    Tap(middle + Vector2(120, 0));
    pass(5);
  }
  EXPECT_GT(rest(), "J") << "a quick second tap should turn the list further";
}

// Pressing a partly hidden row scrolls it into view, and the next one under the finger.
TEST_F(Input_, RowsIgnoreTapsOnlyAfterAutomaticScrolling) {
  const auto panel = Open(R"(<panel><list name="List" width="400" height="300">
      <button name="A" width="300" height="100" byReturn="no"/><button name="B" width="300" height="100" byReturn="no"/>
      <button name="C" width="300" height="100" byReturn="no"/><button name="D" width="300" height="100" byReturn="no"/>
      <button name="E" width="300" height="100" byReturn="no"/><button name="F" width="300" height="100" byReturn="no"/>
    </list></panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const list = panel->FindInChildren<ScrollView>();
  bool reveals = true;
  std::string pressed;
  for (const char* name : {"A", "B", "C", "D", "E", "F"}) {
    panel->FindByName(name)->Find<Button>()->onClick.Add(world.Root(), [&](GameObject* row) {
      pressed += row->name;
      if (reveals) list->Reveal(row);
    });
  }
  const auto pass = [&](int frames) {
    while (frames-- > 0) world.Step();
  };
  const Vector2 place = PixelOf(panel, "C") - Vector2(0, 20);
  pass(60);
  Tap(place);
  pass(12);
  Tap(place);
  EXPECT_EQ(std::exchange(pressed, ""), "C");

  reveals = false;
  const auto drag = [&] {
    const Vector2 from = PixelOf(panel, "List") - Vector2(0, 100), to = from + Vector2(0, 110);
    Move(Phase::Began, from);
    for (int frame = 0; frame < 12; ++frame) Move(Phase::Moved, to);
    Move(Phase::Ended, to);
  };
  const auto turn = [&] {
    Input::InjectPointer(place);
    Input::InjectWheel(-1);
  };
  const auto pull = [&] { Swipe(PixelOf(panel, "ScrollBar") + Vector2(0, 100), {0, -50}, 12); };
  for (const auto& scroll : std::vector<std::function<void()>>{drag, turn, pull}) {
    list->ResetPosition();
    pass(240);
    Tap(place);
    pass(12);
    scroll();
    pass(24);
    Tap(place);
    EXPECT_EQ(std::exchange(pressed, "").size(), 2);
  }
}

TEST_F(Input_, LockedListIgnoresThePlayersInput) {
  const auto panel = Open(R"(<panel><scroll width="300" height="100" direction="across"><row name="Rows">
      <button name="A" width="300" height="100"/><button name="B" width="300" height="100"/>
      <button name="C" width="300" height="100"/><button name="D" width="300" height="100"/>
    </row></scroll></panel>)");
  auto* const center = panel->FindByName("Rows")->Add<CenterOnChild>().operator->();
  world.Step();
  center->CenterOn(panel->FindByName("C"));
  panel->FindInChildren<ScrollView>()->movement = ScrollView::Movement::Custom;
  for (int frame = 0; frame < 5; ++frame) world.Step();
  Tap({667, 375});
  Input::InjectPointer({667, 375});
  Input::InjectWheel(-1);
  UiInput::Select(panel->FindByName("C"));
  PressKey(KeyCode::RightArrow);
  for (int frame = 0; frame < 90; ++frame) world.Step();
  EXPECT_EQ(center->CenteredObject()->name, "C");
  EXPECT_NEAR(PlaceOf(panel, "C").Center().x, 0, 1);
}

TEST_F(Input_, RowMovingIntoARemovedRowsPlaceIgnoresTaps) {
  std::string rows;
  for (const char* name : {"A", "B", "C", "D", "E", "F"}) {
    rows += std::string("<button name=\"") + name + "\" byReturn=\"no\" width=\"200\" height=\"100\"/>";
  }
  const auto panel = Open("<panel><scroll width=\"200\" height=\"300\"><column>" + rows + "</column></scroll></panel>");
  auto* const list = panel->FindInChildren<ScrollView>();
  std::string removed;
  for (const char* name : {"A", "B", "C", "D", "E", "F"}) {
    panel->FindByName(name)->Find<Button>()->onClick.Add(world.Root(), [&](GameObject* row) {
      removed += row->name;
      row->SetActive(false);
      Layout::Run();
      list->RestrictWithinBounds(false);
    });
  }
  list->SetDragAmount(0, 1);
  Wait();
  for (int taps = 0; taps < 3; ++taps) {
    Tap({667, 375});
    for (int frame = 0; frame < 20; ++frame) world.Step();
  }
  EXPECT_EQ(removed, "E");
}

TEST_F(Input_, TheWheelTurnsASnappingListButNotTheStripsInAList) {
  const auto rows = [](const char* names) {
    std::string xml;
    for (const char* name = names; *name; ++name) {
      xml += std::string("<box name=\"") + *name + "\" width=\"300\" height=\"200\"/>";
    }
    return xml;
  };
  const auto dates = Open("<panel><scroll width=\"300\" height=\"200\"><column name=\"Rows\">" + rows("ABC") +
                          "</column></scroll></panel>");
  auto* const date = dates->FindByName("Rows")->Add<CenterOnChild>().operator->();
  world.Step();
  int turns = 0;
  date->onCenter.Add(world.Root(), [&](GameObject*) { ++turns; });
  for (int part = 0; part < 4; ++part) dates->FindInChildren<ScrollView>()->Turn(-0.25f);  // as a touch pad does
  EXPECT_EQ(date->CenteredObject(), dates->FindByName("B"));
  EXPECT_EQ(turns, 1);

  const auto settings = Open(
      "<panel><scroll width=\"300\" height=\"200\"><column><scroll width=\"300\" height=\"200\" direction=\"across\">"
      "<row name=\"Strip\">" +
      rows("DE") + "</row></scroll>" + rows("FG") + "</column></scroll></panel>");
  auto* const strip = settings->FindByName("Strip")->Add<CenterOnChild>().operator->();
  world.Step();
  auto* const list = settings->FindInChildren<ScrollView>();
  list->Turn(-1);
  for (int frame = 0; frame < 60; ++frame) world.Step();
  EXPECT_EQ(strip->CenteredObject(), settings->FindByName("D"));
  EXPECT_GT(list->DragAmount().y, 0);
}

TEST_F(Input_, ADraggedCopyIsDroppedOnWhatLiesUnderTheFinger) {
  const auto panel = Open(R"(<panel>
      <button name="Item" drag="yes" width="80" height="80" at="left"/>
      <button name="Slot" width="200" height="200" at="right"/>
    </panel>)");
  auto* const item = panel->FindByName("Item")->Find<DragItem>();
  GameObject* dropped = nullptr;
  int copies = 0;
  item->onCopy.Add(world.Root(), [&](DragItem*, GameObject*) { ++copies; });
  item->onRelease.Add(world.Root(), [&](DragItem*, GameObject* under) { dropped = under; });
  const Vector2 from = PixelOf(panel, "Item"), to = PixelOf(panel, "Slot");
  Swipe(from, to - from);
  EXPECT_EQ(copies, 1);
  EXPECT_EQ(dropped, panel->FindByName("Slot"));
  EXPECT_FALSE(item->IsDragging());
}

TEST_F(Input_, LongPressStartsADragThatCanBeCancelled) {
  const auto panel = Open(R"(<panel>
      <list width="200" height="300" at="left">
        <group name="Item" drag="hold" width="180" height="120"/><group width="180" height="600"/>
      </list>
      <button name="Slot" width="200" height="200" at="right"/>
    </panel>)");
  ASSERT_TRUE(faults.empty()) << faults.front();
  auto* const item = panel->FindByName("Item")->Find<DragItem>();
  auto* const scroll = panel->FindInChildren<ScrollView>();
  std::vector<GameObject*> dropped;
  item->onRelease.Add(world.Root(), [&](DragItem*, GameObject* under) { dropped.push_back(under); });
  const Vector2 from = PixelOf(panel, "Item"), to = PixelOf(panel, "Slot");
  const auto hold = [&] {
    Move(Phase::Began, from);
    for (int i = 0; i < 40; ++i) world.Step();
  };

  Swipe(from, {0, 60});  // a quick swipe scrolls
  EXPECT_TRUE(dropped.empty());
  EXPECT_GT(scroll->DragAmount().y, 0);
  scroll->ResetPosition();

  hold();
  EXPECT_TRUE(item->IsDragging());
  Move(Phase::Moved, from + Vector2(0, 60));
  EXPECT_FALSE(scroll->IsDragging()) << "the list should not scroll while an item is dragged";
  Move(Phase::Moved, to);
  Move(Phase::Ended, to);
  EXPECT_EQ(dropped, std::vector{panel->FindByName("Slot")});

  hold();
  Move(Phase::Ended, from);
  EXPECT_FALSE(item->IsDragging()) << "lifting the finger should end the drag";

  hold();
  Move(Phase::Moved, to);
  Move(Phase::Canceled, to);  // as when a call comes in
  EXPECT_FALSE(item->IsDragging());
  EXPECT_EQ(dropped.back(), nullptr);
}
