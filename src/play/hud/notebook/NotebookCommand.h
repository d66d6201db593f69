#pragma once
#include <string>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

class NotebookPanel;
class SaveNotesRequest;
enum class NotebookViewType;

// Shows the player's notes on the course's holes, which are stored on the game server. Unsaved text is never dropped
// without a question.
class NotebookCommand final : public TypedBaseCommand<NotebookCommand> {
 private:
  using Outcome = ExecuteRequestCommand::Result;
  // A layout of the course: its round of stroke play, or one of its challenges.
  struct CourseInfo {
    std::string id;
    int challengeNumber = 0;  // from 1; 0 for stroke play
    int currentHole = 1;
    bool IsStrokePlay() const { return challengeNumber == 0; }
    int MaxHoles() const { return IsStrokePlay() ? 18 : 9; }
  };
  struct Notes {
    std::string fairway, green;
    std::string& Of(NotebookViewType view);
  };

  Routine RunInternal() override;
  void Destroyed() override;
  RoutineOf<bool> GetCourseInfo();
  void CreatePanel();
  void ShowPage();
  Routine ClickLoop();

  Routine TurnPage(int step);
  Routine ChangeView();
  Routine ChangeLayout();
  RoutineOf<bool> LeavePageFor(std::string layoutId, int hole);  // false: the player stays on the current page
  RoutineOf<Outcome> SaveChangesPrompt();
  RoutineOf<Outcome> SaveNotes();
  Notes TypedNotes() const;
  Ref<SaveNotesRequest> CreateSaveRequest(Notes typed) const;
  RoutineOf<bool> GetNotes(std::string layoutId, int hole);

  Ref<NotebookPanel> panel;
  std::string courseLogo;
  std::vector<CourseInfo> courseInfo;
  std::size_t currentSelection = 0;
  NotebookViewType currentNotebookView{};
  Notes notes;              // of the open page, as stored on the server
  bool hasDecided = false;  // the player has answered whether to save the changes
};
