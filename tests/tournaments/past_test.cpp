#include "core/events/ApplicationEventManager.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/HomeTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/SampleTournaments.h"
#include "tournaments/brackets/BracketsCommand.h"
#include "tournaments/brackets/BracketsPanel.h"
#include "tournaments/past/PastResultsListPanel.h"
#include "tournaments/past/TournamentPastResultsCommand.h"

namespace {
struct PastResults : ::Home {
  using Command = TournamentPastResultsCommand;

  Ref<Command> Open(EventCalendarType kind) {
    const auto command = Command::Create(nullptr, kind);
    command->Run();
    Await<PastResultsListPanel>();
    return command;
  }
  std::vector<const TournamentResultEntry*> Rows() {
    std::vector<const TournamentResultEntry*> rows;
    for (const auto* row : Find<PastResultsListPanel>()->gameObject->FindAllInChildren<TournamentResultEntry>()) {
      if (row->tournament) rows.push_back(row);
    }
    return rows;
  }
  void Press(const GameObject* control) {
    UiInput::Click(const_cast<GameObject*>(control));
    for (int i = 0; i < 20; ++i) {
      world.Step(0.05);
      LetServerAnswer();
    }
  }
  void Press(const char* name) { Press(world.Root()->FindByName(name)); }
  // Clicks the control, then presses the back key before the server has answered.
  void PressAndGoBack(const GameObject* control) {
    server.Fault("kind=hold&times=0");
    UiInput::Click(const_cast<GameObject*>(control));
    for (int i = 0; i < 5; ++i) world.Step(0.05);
    ApplicationEventManager::PressBackKey();
    for (int i = 0; i < 5; ++i) world.Step(0.05);
    server.Post(server.Http() + "/control/release", "");
  }
};
}  // namespace

TEST_F(PastResults, OwnTournamentsAreFoundBehindManyLaterTournaments) {
  server.LetTimePass(17 * 86'400);  // The Hundred ends in the first two days

  constexpr const char* call = "GetTournamentsSortedBy";
  const int before = CallsOf(call);
  const auto command = Open(EventCalendarType::EventCalendar);
  EXPECT_FALSE(Rows().empty());
  Press("Checkbox");
  EXPECT_TRUE(Rows().empty()) << "Robin should have no tournaments in the last week";
  Press("3Days_Background");
  ASSERT_EQ(Rows().size(), 1u);
  EXPECT_EQ(Rows().front()->tournament->id, kHundred);
  EXPECT_EQ(CallsOf(call), before + 3);
  Press("3Days_Background");
  EXPECT_EQ(CallsOf(call), before + 3) << "choosing the same period again should not reload the list";
  command->Exit();
}

TEST_F(PastResults, ABracketOpensFromItsRowAndLeadsBack) {
  const auto command = Open(EventCalendarType::Bracket);
  Press("3Days_Background");  // Shortly after midnight, today's list is almost empty.
  const auto ofAll = Rows().size();
  Press("Checkbox");
  ASSERT_FALSE(Rows().empty());
  EXPECT_LT(Rows().size(), ofAll);
  Press(Rows().front()->gameObject);
  Await<BracketsPanel>();
  BaseCommand::FindCommand<BracketsCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return !Find<BracketsPanel>(); });
  Press("Checkbox");
  EXPECT_EQ(Rows().size(), ofAll) << "the filter should work again after the bracket closes";

  PressAndGoBack(Rows().front()->gameObject);
  EXPECT_FALSE(BaseCommand::FindCommand<BracketsCommand>(BaseCommand::Root()));
  EXPECT_TRUE(command->IsRunning());
  PressAndGoBack(world.Root()->FindByName("7Days_Background"));
  EXPECT_FALSE(command->IsRunning());
  command->Destroy();
}

TEST_F(PastResults, CloseWhenTheListFailsToLoad) {
  const auto command = Open(EventCalendarType::Bracket);
  server.Fault("operation=/tournaments/brackets/past&kind=status&value=500&times=0");
  Press("7Days_Background");
  Await<ErrorDialogPanel>();
  Click("Button2_2");
  RunUntil([&] { return !command->IsRunning(); });
}
