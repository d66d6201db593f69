#pragma once
#include <string>
#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

enum class NotebookViewType { FairwayNotes, GreenNotes };

// The tab of one layout of the course.
class NotebookTabEntry final : public TemplateParts {
 public:
  Part<Label> tabLabel{this, "tabLabel"};
  Part<Toggle> tabToggle{this, "notebookTabEntry"};
};

// A ruled page for the notes on one hole, with buttons and tabs for the other holes and layouts of the course.
class NotebookPanel final : public BasePanel {
 public:
  void SetCourseLogo(const std::string& path);
  void InitializeTimer(double seconds);
  Event<void()> onTimerComplete;
  Ref<ClickListener> CreateClickListener() const;

  // A layout's index is that of its tab. `challengeNumber` is 0 for stroke play.
  void AddTab(int challengeNumber);
  std::size_t GetGameType() const;
  void SetGameType(std::size_t layout);  // without notification

  void EnableTopTabs(bool enable);  // also selects the fairway tab, with notification
  NotebookViewType CurrentNotebookView() const;
  void SetNotebookView(NotebookViewType view);  // without notification

  void SetHoleNumber(int hole);
  void SetNotesText(const std::string& text);
  const std::string& GetNotesText() const { return notes->Value(); }
  bool AreNotesUpdated() const { return notes->Value() != savedText; }
  void NotesSaved(const std::string& text);

 private:
  void Created() override;
  void OnNotesChanged(TextInput* input);
  void UpdateSaveButton() { saveButton->SetEnabled(AreNotesUpdated()); }
  Routine DrawPageLines();
  void AddLinesFor(int textLines);

  Part<Button> closeButton{this, "closeButton"}, saveButton{this, "saveButton"};
  Part<Button> previousHole{this, "previousHole"}, nextHole{this, "nextHole"};
  Part<Label> holeNumberLabel{this, "holeNumberLabel"};
  Part<GameObject> notebookTopTabs{this, "notebookTopTabs"};
  Part<Toggle> fairwayTab{this, "fairwayTab"}, greenTab{this, "greenTab"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<TextInput> notes{this, "notes"};
  Part<GameObject> notebookLineGrid{this, "notebookLineGrid"}, notebookLineEntry{this, "notebookLineEntry"};
  Part<GameObject> notebookTabGrid{this, "notebookTabGrid"};
  Part<NotebookTabEntry> notebookTabEntry{this, "notebookTabEntry"};
  Part<GameObject> multiPlayerTimeObject{this, "multiPlayerTimeObject"};
  Part<TimerLabel> timer{this, "timer"};
  Part<TextureWidget> courseLogoTexture{this, "courseLogoTexture"};

  std::vector<Ref<NotebookTabEntry>> tabs;
  std::string savedText;
};
Ref<NotebookPanel> CreateNotebookPanel();
