/*
 * Shows one page of notes and compares the typed text with savedText, which decides whether the
 * save button is enabled. Each reported change of the text updates that button and, at the end of
 * the frame, adds ruled lines if the text needs them. The layout tabs are copies of one template
 * entry, and their order of creation gives the index by which NotebookCommand selects a layout.
 */
#include "play/hud/notebook/NotebookPanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"

PANEL(CreateNotebookPanel, NotebookPanel, "NotebookPanel", BaseWidth)

void NotebookPanel::Created() {
  notes->onChange.Add(this, &NotebookPanel::OnNotesChanged);
  timer->onTimerComplete.Add(this, [this] { onTimerComplete.Raise(); });
  // Rules the empty page with the least number of lines.
  AddLinesFor(0);
}

void NotebookPanel::SetCourseLogo(const std::string& path) {
  if (!path.empty())
    ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(path), courseLogoTexture, ImageLoader::SetActive);
}

void NotebookPanel::InitializeTimer(double seconds) {
  multiPlayerTimeObject->SetActive(true);
  timer->InitAndStartTimer(seconds);
}

Ref<ClickListener> NotebookPanel::CreateClickListener() const {
  const auto clicks = ListenTo(saveButton, closeButton, fairwayTab, greenTab, previousHole, nextHole);
  // Tabs added after this call would not be listened to.
  for (const auto& tab : tabs) clicks->Attach(tab->tabToggle);
  return clicks;
}

// ---- Tabs

void NotebookPanel::AddTab(int challengeNumber) {
  const auto& tab = tabs.emplace_back(Instantiate(notebookTabEntry, notebookTabGrid));
  // NotebookCommand looks for "Tab_GameType" in the name, as in "2_Tab_GameType" for challenge 2.
  tab->gameObject->name = Format("{0}_Tab_GameType", {challengeNumber});
  tab->tabLabel->SetText(challengeNumber == 0
                             ? StringTable::GetString("Notebook.Stroke")
                             : StringTable::GetFormattedString("Notebook.Challenge", ToText(challengeNumber)));
}

std::size_t NotebookPanel::GetGameType() const {
  return std::size_t(std::ranges::find_if(tabs, [](const auto& tab) { return tab->tabToggle->Value(); }) -
                     tabs.begin());
}

void NotebookPanel::SetGameType(std::size_t layout) { tabs.at(layout)->tabToggle->Set(true, Toggle::Notify::No); }

void NotebookPanel::EnableTopTabs(bool enable) {
  notebookTopTabs->SetActive(enable);
  // Also done when the tabs get hidden, so a challenge shows its fairway text.
  fairwayTab->Set(true);
}

NotebookViewType NotebookPanel::CurrentNotebookView() const {
  return fairwayTab->Value() ? NotebookViewType::FairwayNotes : NotebookViewType::GreenNotes;
}

void NotebookPanel::SetNotebookView(NotebookViewType view) {
  (view == NotebookViewType::FairwayNotes ? fairwayTab : greenTab)->Set(true, Toggle::Notify::No);
}

// ---- The page

void NotebookPanel::SetHoleNumber(int hole) { holeNumberLabel->SetText(ToText(hole)); }

void NotebookPanel::SetNotesText(const std::string& text) {
  notes->Deselect();
  notes->SetValue(text);
  // Reads the text back from the input, so that an adjustment made by the input doesn't count as a
  // change by the player.
  NotesSaved(notes->Value());
  scrollView->ResetPosition();
}

void NotebookPanel::NotesSaved(const std::string& text) {
  // After a save this can be older than the input's text; the button then stays enabled.
  savedText = text;
  UpdateSaveButton();
}

void NotebookPanel::OnNotesChanged(TextInput*) {
  UpdateSaveButton();
  StartRoutine(DrawPageLines());
}

Routine NotebookPanel::DrawPageLines() {
  co_await EndOfFrame();  // the text has to be laid out before its lines can be counted
  AddLinesFor(notes->gameObject->FindByName("Text")->Find<Label>()->LineCount());
}

void NotebookPanel::AddLinesFor(int textLines) {
  static constexpr int leastLines = 11, spareLines = 2;
  // Lines are only added, so a shorter text keeps those already there. For 5 lines of text the
  // page has max(11, 7) = 11, for 12 it has 14.
  const int wanted = std::max(leastLines, textLines + spareLines);
  while (int(notebookLineGrid->Children().size()) < wanted) Instantiate(notebookLineEntry, notebookLineGrid);
}
