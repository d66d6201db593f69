/*
 * Lists a club's custom courses as rows, switches the list in and out of delete mode, and words
 * the delete confirmation. Init rebuilds the rows; SetVisuals then derives the count, the limit
 * and the empty state from courseEntries, while SetDeleteMode changes the panel and its rows
 * together. A click on a row's button is traced back to its row by EntryOf.
 */
#include "clubs/courses/CC_CourseCreateHomePanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateCC_CourseCreateHomePanel, CC_CourseCreateHomePanel, "CountryClubs/CCCustomCourseCreationHomePanel",
      BaseWidth)
PANEL(CreateCC_CourseDeleteConfirmPanel, CC_CourseDeleteConfirmPanel, "CountryClubs/CCRemoveCustomCourseConfirmPanel",
      BaseWidth)

using StringTable::GetExpandedString;
using StringTable::GetFormattedString;

// ---- Course row
void CC_CourseEntry::Init(const CCVirtualCourse& shown) {
  course = shown;
  courseName->SetText(course.name);
  holesLabel->SetText(GetFormattedString("CC.CustomCourses.VariableHoles", ToText(int(course.holes.size()))));
  parLabel->SetText(GetFormattedString("CC.CustomCourses.VariablePar", ToText(course.par)));
  // The test for '#' serves as the start index, 0 or 1: "#FF8800" becomes "FF8800", and "FF8800"
  // stays whole.
  courseColor->SetColor(HexColorHelper::HexToRGB(course.hexColor.substr(course.hexColor.starts_with('#'))));
  whenInUseObject->SetActive(IsActive());
  // Needs the course stored above, because its status decides which buttons show.
  SetDeleteMode(false);
}
void CC_CourseEntry::SetDeleteMode(bool on) {
  // A course in use shows neither button, in either mode.
  editButton->gameObject->SetActive(!on && !IsActive());
  deleteButton->gameObject->SetActive(on && !IsActive());
  // Changing the mode in either direction drops the selection.
  SetSelected(false);
}
void CC_CourseEntry::SetSelected(bool on) { selectedMark->SetActive(on && !IsActive()); }

// ---- Course list
void CC_CourseCreateHomePanel::Init(const std::vector<CCVirtualCourse>& courses) {
  for (const auto& entry : courseEntries) entry->gameObject->Destroy();
  courseEntries.clear();
  for (const CCVirtualCourse& course : courses) {
    courseEntries.push_back(Instantiate(coursePrefab, entryGrid));
    courseEntries.back()->Init(course);
  }
  SetVisuals();
  // A rebuilt list starts outside delete mode, even if the panel was in it before.
  SetDeleteMode(false);
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

void CC_CourseCreateHomePanel::DeleteEntry(CC_CourseEntry* entry) {
  entry->gameObject->Destroy();
  // The row must leave the list before SetVisuals counts. With a limit of 10, going from 10 rows
  // to 9 makes the create button usable again.
  std::erase(courseEntries, entry);
  SetVisuals();
}

void CC_CourseCreateHomePanel::SetVisuals() {
  const int count = int(courseEntries.size());
  const char* key =
      count == 1 ? "CC.CustomCourses.VariableCoursesFound" : "CC.CustomCourses.VariableCoursesFoundPlural";
  // A count above the limit, for instance after the configured limit was lowered, also blocks
  // creation.
  const bool isFull = count >= MobileConfigRepository::Vars().maxCountryClubCustomCourses;
  coursesLabel->SetText(GetFormattedString(key, ToText(count)));
  limitMark->SetActive(isFull);
  createCourseButton->SetEnabled(!isFull);
  removeCoursesButton->SetEnabled(count > 0);
  noCourses->SetActive(count == 0);
}

void CC_CourseCreateHomePanel::SetDeleteMode(bool on) {
  coursesLabelParent->SetActive(!on);
  createCourseButton->gameObject->SetActive(!on);
  cancelDeleteCoursesButton->gameObject->SetActive(on);
  detailLabel->SetText(GetExpandedString(on ? "CC.CustomCourses.RemoveCourses" : "CC.CustomCourses.MyCourses"));
  for (const auto& entry : courseEntries) entry->SetDeleteMode(on);
}

CC_CourseEntry* CC_CourseCreateHomePanel::EntryOf(const GameObject* clicked) const {
  // Compares the buttons' objects, so a click on one of the panel's own buttons finds no row and
  // gives null.
  const auto found = std::ranges::find_if(courseEntries, [&](const auto& entry) {
    return clicked == entry->editButton->gameObject || clicked == entry->deleteButton->gameObject;
  });
  return found == courseEntries.end() ? nullptr : static_cast<CC_CourseEntry*>(*found);
}

Ref<ClickListener> CC_CourseCreateHomePanel::CreateClickListener() const {
  const auto clicks = ListenTo(createCourseButton, removeCoursesButton, cancelDeleteCoursesButton);
  // Only rows that exist now are attached; rows made by a later Init need a new listener.
  for (const auto& entry : courseEntries) {
    clicks->Attach(static_cast<Button*>(entry->editButton));
    clicks->Attach(static_cast<Button*>(entry->deleteButton));
  }
  return clicks;
}

// ---- Delete confirmation
void CC_CourseDeleteConfirmPanel::Init(int courses) {
  // Only exactly 1 takes the singular text; 0 uses the plural.
  const char* key = courses == 1 ? "CC.CustomCourses.VariableRemoveCustomCourses"
                                 : "CC.CustomCourses.VariableRemoveCustomCoursesPlural";
  coursesNumberLabel->SetText(GetFormattedString(key, ToText(courses)));
}
