/*
 * Plays the course notebook in a running round and checks which text the page shows and which is
 * sent to the server. The tests type into a page and then leave it by hole, tab, game type or
 * closing. They follow progress by counting "GetNotesFor" and "SaveNotesFor" calls since the test
 * began, so page loads have to be awaited in the order in which they happen.
 */
#include <gmock/gmock.h>

#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "net/LostLine.h"
#include "play/hud/HudTest.h"
#include "play/hud/notebook/NotebookCommand.h"
#include "state/player/PlayerLogic.h"

namespace {
struct Notebook : HudTest {
  void Open() {
    StartRound();
    Click("NotebookButton");
    AwaitPage(1, 1);
  }
  // The number of loads is the total for the test, not the increase since the last wait. It is
  // compared for equality, so one load too many leaves the wait unfulfilled just as one too few
  // does.
  void AwaitPage(int hole, int loads) {
    RunUntil([&] { return CallsOf("GetNotesFor") == loads && !Find<ExecuteRequestCommand>(); });
    Pass(0.4);
    EXPECT_EQ(TextOf("holeNumberLabel"), ToText(hole));
  }
  void Answer(const char* button) {
    Click(button);
    Pass(0.4);
    // A request that fails may still be there while its dialog waits for the player, so the
    // appearance of a dialog button ends the wait too.
    RunUntil([&] { return !Find<ExecuteRequestCommand>() || Seen("Button1") || Seen("Button2_2"); });
  }
  // A closed notebook gives a text of its own, so it can't pass for an empty page.
  std::string Page() { return Seen("notes") ? Seen("notes")->Find<TextInput>()->Value() : "(closed)"; }
  bool IsOn(const char* tab) { return Seen(tab) && Seen(tab)->Find<Toggle>()->Value(); }
};
}  // namespace

TEST_F(Notebook, KeepsWhatWasWrittenOnEachPage) {
  Open();
  const std::string note = "Aim at the \"old oak\"\nleft \\ right";
  Type("notes", note);
  // The quotes and the backslash count as one character each: 20 in the first line, the line break
  // and 12 in the second make 33.
  EXPECT_EQ(TextOf("Count"), "33/500");
  Look("notebook");
  Click("Button_Hole_Previous");
  Answer("ButtonConfirm");
  // Going back from hole 1 wraps round to hole 18.
  AwaitPage(18, 2);
  EXPECT_EQ(Page(), "");
  Click("Button_Hole_Next");
  AwaitPage(1, 3);
  EXPECT_EQ(Page(), note);

  Click("2_TabButton_Green");
  EXPECT_EQ(Page(), "");
  Type("notes", "Breaks left");
  Click("Button_Save");
  // The first save came from the confirmed dialog on leaving hole 1, the second from the button
  // here.
  RunUntil([&] { return CallsOf("SaveNotesFor") == 2 && !Find<ExecuteRequestCommand>(); });

  // A skill challenge has nine holes and no notes for the green.
  Click("1_Tab_GameType");
  AwaitPage(1, 4);
  EXPECT_FALSE(Seen("2_TabButton_Green"));
  Click("Button_Hole_Previous");
  // The same step back from hole 1 wraps to 9 here, as the challenge has nine holes.
  AwaitPage(9, 5);
  Click("0_Tab_GameType");
  AwaitPage(1, 6);
  EXPECT_EQ(Page(), note);
  Click("2_TabButton_Green");
  EXPECT_EQ(Page(), "Breaks left");

  Type("notes", "Never mind");
  Click("Button_Close");
  Answer("ButtonCancel");
  AwaitShotSetup();
  // The cancelled text was not sent, so the count is still that of the two saves above.
  EXPECT_EQ(CallsOf("SaveNotesFor"), 2);
}

TEST_F(Notebook, SavesUnfinishedNotesWhenClosedAutomatically) {
  Open();
  Type("notes", "Lay up");
  Find<NotebookCommand>()->Exit();  // as the countdown of a match does
  AwaitShotSetup();
  RunUntil([&] { return CallsOf("SaveNotesFor") == 1; });
  Click("NotebookButton");
  AwaitPage(1, 2);
  EXPECT_EQ(Page(), "Lay up");
}

TEST_F(Notebook, AFailedSaveLosesNothing) {
  Open();
  Type("notes", "Lay up");
  for (const char* away : {"2_TabButton_Green", "Button_Hole_Next", "1_Tab_GameType"}) {
    SCOPED_TRACE(away);
    Fail("SaveNotesFor");
    Click(away);
    Answer("ButtonConfirm");
    CloseDialog();
    // The load count stays at 1: after a failed save the page must not change, so no other notes
    // are fetched.
    AwaitPage(1, 1);
    EXPECT_EQ(Page(), "Lay up");
    EXPECT_TRUE(IsOn("1_TabButton_Fairway") && IsOn("0_Tab_GameType"));
  }

  // Text that the player discards must not come back as if it had been saved.
  Click("2_TabButton_Green");
  Answer("ButtonCancel");
  Click("1_TabButton_Fairway");
  EXPECT_EQ(Page(), "");
  PressBack();
  AwaitShotSetup();
}

TEST_F(Notebook, CancellingASaveKeepsTheText) {
  Open();
  Type("notes", "Lay up");
  // The optional lets the test end the outage early with reset(), while the save is still waiting
  // and has just been cancelled.
  std::optional<LostLine> cut(std::in_place);
  Click("Button_Close");
  Click("ButtonConfirm");
  Pass(1);
  EXPECT_TRUE(Reads("Saving"));
  PressBack();
  cut.reset();
  Pass(1);
  EXPECT_EQ(Page(), "Lay up");
  EXPECT_FALSE(Find<ExecuteRequestCommand>());
}

TEST_F(Notebook, ThePageGrowsWithItsTextAndKeepsTheCaretInSight) {
  Open();
  Type("notes", std::string(20, '\n') + "end");
  Pass(1.5);
  ASSERT_FALSE(HasFailure());
  // Twenty line breaks and "end" make 21 lines, and the grid has to reach at least one line
  // further.
  EXPECT_GE(Seen("notebookLineGrid")->Children().size(), 22U);
  EXPECT_TRUE(Seen("scrollView")->Find<ScrollView>()->IsInView(Seen("notes")->FindByName("Caret")));
  Look("notebook-long");
}

TEST_F(Notebook, IsOnlyForThoseWhoOwnIt) {
  GoHome();
  PlayerLogic::CurrentPlayer()->ownsCourseNotebook = false;
  StartRound();
  ASSERT_FALSE(HasFailure());
  EXPECT_FALSE(Seen("NotebookButton"));
  const int lists = CallsOf("GetCourseList");
  // Calls the HUD directly, since the button is hidden. An unchanged number of course list
  // requests shows that the notebook did not start loading.
  Hud().ShowNotebook();
  AwaitShotSetup();
  EXPECT_EQ(CallsOf("GetCourseList"), lists);
}
