/*
 * Loads the layouts of a course and one page of notes, then handles clicks until the player closes
 * the notebook. A page is one hole of one layout and holds both the fairway and the green text.
 * Turning the page or changing the layout therefore needs a request, while changing the view only
 * shows the other text. All three first go through SaveChangesPrompt, and the selection changes
 * only once the move has succeeded. Saving depends on this, as it takes the layout and hole from
 * the current selection.
 */
#include "play/hud/notebook/NotebookCommand.h"

#include <algorithm>

#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "engine/data/Text.h"
#include "engine/object/WorldEnd.h"
#include "events/circle/WinnersCircleLogic.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/api/game/GetNotesRequest.h"
#include "net/api/game/SaveNotesRequest.h"
#include "net/records/WinnersCircleEvent.h"
#include "net/transport/Send.h"
#include "play/hud/ScreensInFront.h"
#include "play/hud/notebook/NotebookPanel.h"
#include "play/world/CourseConfig.h"
#include "play/world/HoleSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

// The server stores a line break as a backslash and an n. Quotes and backslashes are escaped later, with all request
// parameters.
static std::string EncodeNotes(const std::string& text) {
  // The pair \r\n has to go first: replacing \r alone before it would turn one line break into
  // two.
  return ReplaceAll(ReplaceAll(ReplaceAll(text, "\r\n", "\n"), "\r", "\n"), "\n", "\\n");
}
static std::string DecodeNotes(const std::string& text) { return ReplaceAll(text, "\\n", "\n"); }

// Returns a reference, so that TypedNotes can also write through it.
std::string& NotebookCommand::Notes::Of(NotebookViewType view) {
  return view == NotebookViewType::FairwayNotes ? fairway : green;
}

Routine NotebookCommand::RunInternal() {
  // Ending here leaves the panel null, which Destroyed checks.
  if (!PlayerLogic::CurrentPlayer()->ownsCourseNotebook || !co_await GetCourseInfo()) co_return;
  CreatePanel();
  if (!co_await GetNotes(courseInfo[currentSelection].id, courseInfo[currentSelection].currentHole)) co_return;
  ShowPage();
  co_await ClickLoop();
}

static int HoleBeingPlayed() {
  // Without a game, the notebook opens at hole 1 of the fixed layout in GetCourseInfo.
  if (!GameLogic::HasGameSession()) return 1;
  const WinnersCircleEvent* event =
      GameLogic::IsWinnerCircleGame() ? WinnersCircleLogic::CurrentWinnersCircleEvent() : nullptr;
  return event ? event->holeNumber : GameLogic::Game().ActiveHoleSession()->holeNumber;
}

// Lists the layouts of the course that the server knows, and selects the one that is being played.
RoutineOf<bool> NotebookCommand::GetCourseInfo() {
  const auto request = New<GetCourseListRequest>();
  if (!co_await Send(this, request, StringTable::GetString("Notebook.LoadingCourses"))) co_return false;
  // Refers into the response, so the request has to live as long as isValid is used.
  const auto& offers = request->response->courseData;
  const auto isValid = [&](const std::string& id) {
    return std::ranges::count(offers, id, &CourseOfferData::courseId) > 0;
  };

  const std::string playedId =
      GameLogic::HasGameSession() ? GameLogic::Game().ActiveHoleSession()->courseId : "OAK_09_SC";
  const CourseConfig::Course* course = CourseConfig::Instance().FindByCourseId(playedId);
  if (!course || !isValid(playedId)) co_return false;
  if (isValid(course->strokePlay.id)) courseInfo.push_back({course->strokePlay.id});
  int challengeCount = 0;
  for (const auto& challenge : course->challenges) {
    // Numbers only the challenges that the server offers: if the second of three is missing, the
    // third becomes challenge 2.
    if (isValid(challenge.id)) courseInfo.push_back({challenge.id, ++challengeCount});
  }

  const auto played = std::ranges::find(courseInfo, playedId, &CourseInfo::id);
  // The played id can be on offer and still be neither the stroke play nor a challenge of the
  // course found.
  if (played == courseInfo.end()) co_return false;
  // The other layouts open at hole 1.
  played->currentHole = HoleBeingPlayed();
  currentSelection = std::size_t(played - courseInfo.begin());
  courseLogo = course->courseLogo;
  co_return true;
}

void NotebookCommand::CreatePanel() {
  panel = Own(CreateNotebookPanel());
  panel->SetHoleNumber(courseInfo[currentSelection].currentHole);
  panel->SetCourseLogo(courseLogo);
  // Tabs follow the order of courseInfo, so one index serves for both. They have to exist before
  // SetGameType selects one.
  for (const CourseInfo& layout : courseInfo) panel->AddTab(layout.challengeNumber);
  panel->SetGameType(currentSelection);
  panel->EnableTopTabs(courseInfo[currentSelection].IsStrokePlay());

  if (!GameLogic::IsMultiplayer()) return;
  // Exit skips the question about unsaved text, so Destroyed saves it.
  panel->onTimerComplete.Add(this, [this] { Exit(); });
  panel->InitializeTimer(ScreensInFront::SecondsForPage());
}

// Discards what was typed, because SetNotesText also makes the new text the saved one. Call it
// only after the changes were saved or refused.
void NotebookCommand::ShowPage() {
  panel->SetHoleNumber(courseInfo[currentSelection].currentHole);
  panel->SetNotesText(notes.Of(currentNotebookView));
}

Routine NotebookCommand::ClickLoop() {
  // Covers only the tabs that exist by now, so CreatePanel has to come first.
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const std::string name = (co_await clicks->NextOrBack())->name;

    if (name == "Button_Close" || name == ApplicationEventManager::AndroidBackKeyName) {
      // Also true after a "no", which keeps Destroyed from saving what the player refused.
      hasDecided = co_await SaveChangesPrompt() == Outcome::Success;  // the page stays open if the save was cancelled
      if (hasDecided) co_return;
    } else if (name == "Button_Save") {
      // After a failure the text stays unsaved and the save button enabled, so the player can try
      // again.
      co_await SaveNotes();
    } else if (name == "Button_Hole_Previous") {
      co_await TurnPage(-1);
    } else if (name == "Button_Hole_Next") {
      co_await TurnPage(1);
    } else if (name == "1_TabButton_Fairway" || name == "2_TabButton_Green") {
      co_await ChangeView();
    } else if (name.find("Tab_GameType") != std::string::npos) {
      // The name only tells that some layout tab was clicked; the panel knows which one is on.
      co_await ChangeLayout();
    } else {
      DebugUtils::LogError("Unknown button id: " + name);
    }
  }
}

// ---- Other pages

RoutineOf<bool> NotebookCommand::LeavePageFor(std::string layoutId, int hole) {
  // Asks before loading, because GetNotes replaces the notes from which a save request is built.
  if (co_await SaveChangesPrompt() != Outcome::Success) co_return false;
  co_return co_await GetNotes(layoutId, hole);
}

Routine NotebookCommand::TurnPage(int step) {
  CourseInfo& layout = courseInfo[currentSelection];
  // The last hole depends on the layout: 18 for stroke play, 9 for a challenge.
  const int hole = MathHelper::WrapValue(layout.currentHole, layout.MaxHoles(), step);
  if (!co_await LeavePageFor(layout.id, hole)) co_return;
  // Changed only now, because a save within LeavePageFor still belongs to the old hole.
  layout.currentHole = hole;
  ShowPage();
}

Routine NotebookCommand::ChangeView() {
  const NotebookViewType view = panel->CurrentNotebookView();
  if (view == currentNotebookView) co_return;
  // The tab has already switched when its click arrives, so a cancelled question has to switch it
  // back.
  if (co_await SaveChangesPrompt() != Outcome::Success) co_return panel->SetNotebookView(currentNotebookView);
  currentNotebookView = view;
  ShowPage();
}

Routine NotebookCommand::ChangeLayout() {
  const std::size_t chosen = panel->GetGameType();
  if (chosen == currentSelection) co_return;
  // Throws if no tab is on, because GetGameType then returns the number of tabs.
  const CourseInfo& layout = courseInfo.at(chosen);
  if (!co_await LeavePageFor(layout.id, layout.currentHole)) co_return panel->SetGameType(currentSelection);
  currentSelection = chosen;
  panel->EnableTopTabs(layout.IsStrokePlay());  // selects the fairway tab, whose click is queued for ChangeView
  // Still shows the old view. Coming from green notes, ChangeView then finds no unsaved text and
  // switches to fairway without a question.
  ShowPage();
}

// ---- The server

RoutineOf<NotebookCommand::Outcome> NotebookCommand::SaveChangesPrompt() {
  // Success means that the page may be left: nothing was changed, the player said no, or the save
  // worked.
  if (!panel->AreNotesUpdated()) co_return Outcome::Success;
  const auto question = OwnPanel(this, CreateConfirmPanel());
  question->SetLabels(StringTable::GetString("Notebook.Unsaved"), StringTable::GetString("Notebook.SaveChanges"),
                      StringTable::GetString("No"), StringTable::GetString("Yes"));
  const auto answer = co_await question->CreateClickListener()->NextOrBack();
  question->Destroy();
  if (answer == ApplicationEventManager::AndroidBackKeyObject()) co_return Outcome::Failed;  // back to the page
  if (!question->IsConfirmButton(answer)) co_return Outcome::Success;
  co_return co_await SaveNotes();
}

RoutineOf<NotebookCommand::Outcome> NotebookCommand::SaveNotes() {
  // A copy from before the wait: text typed during the save differs from it and still counts as
  // unsaved.
  const Notes changed = TypedNotes();
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, CreateSaveRequest(changed), StringTable::GetString("Notebook.Saving")));
  if (runner->result == Outcome::Success) {
    notes = changed;
    panel->NotesSaved(notes.Of(currentNotebookView));
  }
  co_return runner->result;
}

NotebookCommand::Notes NotebookCommand::TypedNotes() const {
  // The request sends both texts, so the view that isn't on screen contributes its stored one.
  Notes typed = notes;
  typed.Of(currentNotebookView) = panel->GetNotesText();
  return typed;
}
Ref<SaveNotesRequest> NotebookCommand::CreateSaveRequest(Notes typed) const {
  const auto request = New<SaveNotesRequest>();
  request->courseId = courseInfo[currentSelection].id;
  request->holeNumber = courseInfo[currentSelection].currentHole;
  request->fairwayNotes = EncodeNotes(typed.fairway);
  request->greenNotes = EncodeNotes(typed.green);
  return request;
}

// Saves the changes if something other than the player closed the notebook, such as a match's countdown.
void NotebookCommand::Destroyed() {
  if (!panel || hasDecided || !panel->AreNotesUpdated() || IsWorldEnding()) return;
  // Has no parent and shows nothing, because this command is already being destroyed.
  SendInBackground(nullptr, CreateSaveRequest(TypedNotes()), {.showProgress = false, .showFailureMessage = false});
}

RoutineOf<bool> NotebookCommand::GetNotes(std::string layoutId, int hole) {
  const auto request = New<GetNotesRequest>();
  request->courseId = layoutId;
  request->holeNumber = hole;
  if (!co_await Send(this, request, StringTable::GetString("Notebook.Loading"))) co_return false;
  // Replaced only after a good answer, so a failed load leaves the open page as it was.
  notes = {DecodeNotes(request->response->fairwayNotes), DecodeNotes(request->response->greenNotes)};
  co_return true;
}
