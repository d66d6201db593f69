/*
 * Declares the course row, the list panel that owns the rows, and the panel that confirms
 * deletion. Their public buttons are there for the caller to listen to, while the list's rows are
 * private and are reached through EntryOf.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A row for one of the club's courses. A course can't be edited or deleted while a tournament uses it.
class CC_CourseEntry final : public TemplateParts {
 public:
  // Call this before the mode and selection methods, which depend on the course's status.
  void Init(const CCVirtualCourse& shown);
  void SetDeleteMode(bool on);
  // Has no visible effect for a course in use, whose mark stays hidden.
  void SetSelected(bool on);

  // The row's own copy, independent of the list given to the panel.
  CCVirtualCourse course;
  Part<Button> editButton{this, "editButton"};
  Part<Button> deleteButton{this, "deleteButton"};

 private:
  // The match is exact, including case; any other status leaves the course editable.
  bool IsActive() const { return course.status == "Active"; }

  Part<Label> courseName{this, "courseName"};
  Part<Label> holesLabel{this, "holesLabel"};
  Part<Label> parLabel{this, "parLabel"};
  Part<Widget> courseColor{this, "courseColor"};
  Part<GameObject> selectedMark{this, "selectedMark"};
  Part<GameObject> whenInUseObject{this, "whenInUseObject"};
};

class CC_CourseCreateHomePanel final : public BasePanel {
 public:
  // Replaces all rows, so pointers from EntryOf and earlier click listeners no longer fit the
  // list.
  void Init(const std::vector<CCVirtualCourse>& courses);
  void SetDeleteMode(bool on);
  // Don't use the pointer after this call, as the row is destroyed.
  void DeleteEntry(CC_CourseEntry* entry);
  CC_CourseEntry* EntryOf(const GameObject* clicked) const;  // by its edit or delete button
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> createCourseButton{this, "createCourseButton"};
  Part<Button> removeCoursesButton{this, "removeCoursesButton"};
  Part<Button> cancelDeleteCoursesButton{this, "cancelDeleteCoursesButton"};

 private:
  // Has to run after each change to the number of rows.
  void SetVisuals();

  Part<CC_CourseEntry> coursePrefab{this, "coursePrefab"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> noCourses{this, "noCourses"};
  Part<GameObject> coursesLabelParent{this, "coursesLabelParent"};
  Part<Label> coursesLabel{this, "coursesLabel"};
  Part<GameObject> limitMark{this, "limitMark"};
  Part<Label> detailLabel{this, "detailLabel"};
  std::vector<Ref<CC_CourseEntry>> courseEntries;
};

class CC_CourseDeleteConfirmPanel final : public BasePanel {
 public:
  void Init(int courses);

  Part<Button> cancel{this, "cancel"};
  Part<Button> confirm{this, "confirm"};
  Part<Button> close{this, "close"};

 private:
  Part<Label> coursesNumberLabel{this, "coursesNumberLabel"};
};

Ref<CC_CourseCreateHomePanel> CreateCC_CourseCreateHomePanel();
Ref<CC_CourseDeleteConfirmPanel> CreateCC_CourseDeleteConfirmPanel();
