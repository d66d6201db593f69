/*
 * Declares the form panel for a course's name and length.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

struct CountryClubCreateCourseData;

class CC_CourseEditPanel final : public BasePanel {
 public:
  // Reads the course data without keeping a reference to it.
  void Init(const CountryClubCreateCourseData& courseData, int numCoursesCreated);
  // Overwrites just the name and the hasBack9 choice; the rest of the course data stays as it was.
  void SaveInto(CountryClubCreateCourseData& courseData) const;

  // Enabled only while the name's length is allowed.
  Part<Button> continueButton{this, "continueButton"};

 private:
  void UpdateContinueButton();

  Part<Label> panelTitle{this, "panelTitle"};
  Part<TextInput> courseName{this, "courseName"};
  Part<Label> coursesCreatedLabel{this, "coursesCreatedLabel"};
  Part<Toggle> holeSelect{this, "holeSelect"};  // on: 9 holes
  Part<Toggle> fullToggle{this, "fullToggle"};
  Part<Widget> courseColor{this, "courseColor"};
};

Ref<CC_CourseEditPanel> CreateCC_CourseEditPanel();
