/*
 * Shows the form for a course's name and length, filled from the course data. Each change of the
 * name checks again whether the player may continue. The data itself stays untouched until
 * SaveInto copies the choices back.
 */
#include "clubs/courses/CC_CourseEditPanel.h"

#include "clubs/courses/CountryClubCreateCourseData.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"

PANEL(CreateCC_CourseEditPanel, CC_CourseEditPanel, "CountryClubs/CCCustomCourseCreationDetailsPanel", BaseWidth)

using StringTable::GetExpandedString;

void CC_CourseEditPanel::Init(const CountryClubCreateCourseData& courseData, int numCoursesCreated) {
  panelTitle->SetText(GetExpandedString("CC.CustomCourses.CreateNewCourse"));
  courseName->SetPlaceholder(GetExpandedString("CC.CustomCourses.NameInputStartValue"));
  courseName->SetValue(courseData.course.name);
  courseName->onChange.Add(this, [this](TextInput*) { UpdateContinueButton(); });
  // The check is also run here so that the button is right before the first edit: a name already
  // present enables it, an empty one disables it.
  UpdateContinueButton();
  // The wording follows the number created, not the limit: 1 of 10 gives "1/10" with the singular
  // text.
  const char* key = numCoursesCreated == 1 ? "CC.CustomCourses.VariableCoursesCreated"
                                           : "CC.CustomCourses.VariableCoursesCreatedPlural";
  const std::string share =
      Format("{0}/{1}", {numCoursesCreated, MobileConfigRepository::Vars().maxCountryClubCustomCourses});
  coursesCreatedLabel->SetText(StringTable::GetFormattedString(key, share));
  (courseData.hasBack9 ? fullToggle : holeSelect)->Set(true, Toggle::Notify::No);
  const std::string& color = courseData.course.hexColor;
  courseColor->SetColor(HexColorHelper::HexToRGB(color.substr(color.starts_with('#'))));
}

void CC_CourseEditPanel::UpdateContinueButton() {
  constexpr std::size_t longest = 40;
  const std::size_t length = CharacterCount(courseName->Value());
  // Both ends are included: lengths 1 and 40 pass, 0 and 41 don't.
  continueButton->SetEnabled(length > 0 && length <= longest);
}

void CC_CourseEditPanel::SaveInto(CountryClubCreateCourseData& courseData) const {
  courseData.course.name = courseName->Value();
  // Only this toggle is read; fullToggle has to be its opposite.
  courseData.hasBack9 = !holeSelect->Value();
}
